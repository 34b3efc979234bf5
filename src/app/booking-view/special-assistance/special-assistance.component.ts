import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { startWith, switchMap } from 'rxjs';
import {
  type CodeOption,
  PregnancyWeeksOptions,
  SpecialAssistanceOptions,
} from '../../booking/codes/traveller-codes';
import { FieldComponent } from '../../ui-kit/field/field.component';
import { SelectComponent } from '../../ui-kit/field/select.component';
import { type AssistanceControls, isDisability, isPregnancy } from './assistance-controls';

/** Which help a traveller needs who has said that they need some. */
@Component({
  selector: 'app-special-assistance',
  imports: [FieldComponent, ReactiveFormsModule, SelectComponent, TranslatePipe],
  template: `
    <app-field
      [label]="'CHECKOUT.PASSENGER.LABELS.LABEL_14' | translate"
      [messages]="{ required: 'QUAYLINE_ERROR.REQUIRED' }"
    >
      <app-select
        [formControl]="controls().specialAssistance"
        [selectId]="'special-assistant' + index()"
        [options]="options()"
      />
    </app-field>
    @let kind = assistance() ?? '';
    @if (isPregnancy(kind)) {
      <app-field
        [label]="'CHECKOUT.PASSENGER.LABELS.LABEL_15' | translate"
        [messages]="{ required: 'QUAYLINE_ERROR.REQUIRED' }"
      >
        <app-select
          [formControl]="controls().specialAssitancesPregnant"
          [selectId]="'pregnant' + index()"
          [options]="weeks"
        />
      </app-field>
    }
    @if (isDisability(kind)) {
      <app-field
        [label]="'CHECKOUT.PASSENGER.LABELS.LABEL_16' | translate"
        [messages]="{ required: 'CHECKOUT.PASSENGER.VALIDATORS.VALIDATOR_16' }"
      >
        <input
          maxlength="30"
          autocomplete="off"
          [formControl]="controls().affiliationNumber"
          [id]="'affiliation-number' + index()"
        />
      </app-field>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 12px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SpecialAssistanceComponent {
  readonly controls = input.required<AssistanceControls>();
  /** The traveller's place in the list, for the identifiers. */
  readonly index = input.required<number>();
  readonly options = input<readonly CodeOption[]>(SpecialAssistanceOptions);

  protected readonly weeks = PregnancyWeeksOptions;
  protected readonly isPregnancy = isPregnancy;
  protected readonly isDisability = isDisability;
  protected readonly assistance = toSignal(
    toObservable(this.controls).pipe(
      switchMap(({ specialAssistance }) =>
        specialAssistance.valueChanges.pipe(startWith(specialAssistance.value)),
      ),
    ),
  );
}
