import { Component, input, type Signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { map, startWith, switchMap } from 'rxjs';
import {
  type CodeOption,
  PregnancyWeeksOptions,
  SpecialAssistanceOptions,
} from '../../booking/codes/traveller-codes';
import { FieldComponent } from '../../ui-kit/field/field.component';
import { LongestDirective } from '../../ui-kit/field/longest.directive';
import { SelectComponent } from '../../ui-kit/field/select.component';
import { type AssistanceControls, isDisability, isPregnancy } from './assistance-controls';

/** Which help a traveller needs, once they have said that they need some. */
@Component({
  selector: 'app-special-assistance',
  imports: [FieldComponent, LongestDirective, ReactiveFormsModule, SelectComponent, TranslatePipe],
  template: `
    @if (isNeeded()) {
      <app-field
        [label]="'CHECKOUT.PASSENGER.LABELS.LABEL_14' | translate"
        [messages]="{ required: 'QUAYLINE_ERROR.REQUIRED' }"
      >
        <app-select
          [formControl]="controls().specialAssistance"
          [selectId]="'special-assistance-type' + index()"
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
            [appLongest]="30"
            autocomplete="off"
            [formControl]="controls().affiliationNumber"
            [id]="'affiliation-number' + index()"
          />
        </app-field>
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 12px;

      &:empty {
        display: none;
      }
    }
  `,
})
export class SpecialAssistanceComponent {
  readonly controls = input.required<AssistanceControls>();
  /** The traveller's place in the list, for the identifiers. */
  readonly index = input.required<number>();
  readonly options = input<readonly CodeOption[]>(SpecialAssistanceOptions);

  protected readonly weeks = PregnancyWeeksOptions;
  protected readonly isPregnancy = isPregnancy;
  protected readonly isDisability = isDisability;
  protected readonly isNeeded = this.follow((controls) => controls.isSpecialAssistance);
  protected readonly assistance = this.follow((controls) => controls.specialAssistance);

  private follow<T>(pick: (controls: AssistanceControls) => FormControl<T>): Signal<T | undefined> {
    return toSignal(
      toObservable(this.controls).pipe(
        map(pick),
        switchMap((control) => control.valueChanges.pipe(startWith(control.value))),
      ),
    );
  }
}
