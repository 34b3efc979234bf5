import { Component, inject, input } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { ModalService } from '../dialog/modal.service';
import { IconComponent } from '../icon/icon.component';
import { DatePickerComponent } from './date-picker.component';
import { PickedValue } from './picked-value';

/**
 * A day, which is picked in a dialog. It is `DD/MM/YYYY` everywhere, its limits too, and never a
 * moment that another time zone would move to the day before.
 *
 *     <app-field [label]="'PROFILE.BIRTHDAY' | translate">
 *       <app-date formControlName="birthDate" min="01/01/1913" [max]="today" />
 *     </app-field>
 */
@Component({
  selector: 'app-date',
  imports: [IconComponent],
  template: `
    <button
      type="button"
      aria-haspopup="dialog"
      [attr.id]="dateId()"
      [attr.aria-label]="field.label() + ': ' + value()"
      [attr.aria-describedby]="field.description()"
      [disabled]="isDisabled()"
      (click)="open()"
    >
      <span>{{ value() }}</span>
      <corvenna-icon name="corvenna-calendar" />
    </button>
  `,
  styleUrl: './picked-value.scss',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: DateComponent, multi: true }],
})
export class DateComponent extends PickedValue {
  private readonly modals = inject(ModalService);

  readonly dateId = input<string>();
  /** The first and the last day that can be picked. */
  readonly min = input.required<string>();
  readonly max = input.required<string>();

  protected open(): void {
    this.take(
      this.modals.show('internalWhite', {
        childComponent: DatePickerComponent,
        parameters: {
          heading: this.field.label(),
          min: this.min(),
          max: this.max(),
          chosen: this.value(),
        },
        enableCloseOut: true,
      }),
    );
  }
}
