import { Component, computed, inject, input } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { TranslateService } from '@ngx-translate/core';
import { ModalService } from '../dialog/modal.service';
import { IconComponent } from '../icon/icon.component';
import { ChoiceComponent } from './choice.component';
import { PickedValue } from './picked-value';

export interface SelectOption {
  readonly value: string;
  /** A translation key, or a name as it is. */
  readonly text: string;
  /** What a narrow field shows of it. */
  readonly short?: string;
  /** Of a name that stands in one language, whatever the app's is. */
  readonly lang?: 'es';
}

/**
 * One choice out of a list, which opens in a dialog; a long list can be searched there.
 *
 *     <app-field [label]="'PETS.KIND' | translate">
 *       <app-select formControlName="kind" selectId="pet-kind" [options]="kinds()" />
 *     </app-field>
 */
@Component({
  selector: 'app-select',
  imports: [IconComponent],
  template: `
    <button
      type="button"
      aria-haspopup="dialog"
      [attr.id]="selectId()"
      [attr.aria-label]="field.label() + ': ' + text()"
      [attr.aria-describedby]="field.description()"
      [disabled]="isDisabled() || !canChoose()"
      (click)="open()"
    >
      <span [class.empty]="!text()" [attr.lang]="option()?.lang">{{
        (option()?.short ?? text()) || placeholder()
      }}</span>
      <corvenna-icon name="corvenna-more" />
    </button>
  `,
  styleUrl: './picked-value.scss',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: SelectComponent, multi: true }],
})
export class SelectComponent extends PickedValue {
  private readonly modals = inject(ModalService);
  private readonly translate = inject(TranslateService);

  readonly selectId = input<string>();
  readonly options = input.required<readonly SelectOption[]>();
  readonly placeholder = input('');
  /** What the identifiers of the options in the dialog begin with; their number follows. */
  readonly optionId = input<string>();
  /** Of the button that confirms the choice. */
  readonly acceptId = input('accept');

  protected readonly option = computed(() =>
    this.options().find(({ value }) => value === this.value()),
  );
  protected readonly text = computed(() => {
    const option = this.option();
    return option ? this.nameOf(option) : '';
  });

  /** There is something else than what is chosen. */
  protected readonly canChoose = computed(() =>
    this.options().some(({ value }) => value !== this.value()),
  );

  protected open(): void {
    this.take(
      this.modals.show('internalWhite', {
        childComponent: ChoiceComponent,
        parameters: {
          heading: this.field.label(),
          options: this.options().map((one) => ({ ...one, text: this.nameOf(one) })),
          chosen: this.value(),
          optionId: this.optionId(),
          acceptId: this.acceptId(),
        },
        enableCloseOut: true,
      }),
    );
  }

  private nameOf({ text }: SelectOption): string {
    return this.translate.instant(text);
  }
}
