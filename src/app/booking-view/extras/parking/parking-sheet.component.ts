import { Component, input, model, output } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { CounterComponent } from '../../../ui-kit/counter/counter.component';
import { FieldComponent } from '../../../ui-kit/field/field.component';
import { SheetComponent } from '../../../ui-kit/sheet/sheet.component';

/** Asks which car is parked, and for how long. */
@Component({
  selector: 'corvenna-modal-parking',
  imports: [CounterComponent, FieldComponent, ReactiveFormsModule, SheetComponent, TranslatePipe],
  template: `
    <corvenna-sheet
      [isOpen]="isOpen()"
      [heading]="texts + 'TEXTS.TEXT_10' | translate"
      [height]="0.55"
      (closed)="closed.emit()"
    >
      @let name = texts + 'TEXTS.TEXT_7' | translate;
      <p>{{ texts + 'TEXTS.TEXT_11' | translate }}</p>
      <app-field
        [label]="texts + 'TEXTS.TEXT_13' | translate"
        [messages]="{ required: texts + 'TEXTS.TEXT_12' }"
      >
        <input
          id="vehicleRegistration"
          autocomplete="off"
          autocapitalize="characters"
          [formControl]="registration()"
        />
      </app-field>
      <div class="days">
        <strong>{{ name }}</strong>
        <app-counter
          [name]="name"
          [value]="days()"
          [canRemove]="days() > fewestDays()"
          [canAdd]="days() < mostDays"
          (added)="days.set(days() + 1)"
          (removed)="days.set(days() - 1)"
        />
      </div>
      <button
        type="button"
        class="button"
        [disabled]="registration().invalid || days() === 0"
        (click)="saved.emit()"
      >
        {{ texts + 'BUTTONS.MODAL_BUTTON' | translate }}
      </button>
    </corvenna-sheet>
  `,
  styles: `
    .days {
      display: flex;
      align-items: center;
      justify-content: space-between;
    }
  `,
})
export class ParkingSheetComponent {
  readonly isOpen = input.required<boolean>();
  /** What is booked already can't be taken back. */
  readonly fewestDays = input.required<number>();
  readonly days = model.required<number>();
  readonly registration = input.required<FormControl<string>>();
  readonly saved = output<void>();
  readonly closed = output<void>();

  protected readonly texts = 'IMPROVE_EXPERIENCE.PARKING.';
  protected readonly mostDays = 99;
}
