import {
  type AbstractControl,
  FormControl,
  type FormControlOptions,
  type ValidationErrors,
} from '@angular/forms';
import { distinctUntilChanged, skip, startWith } from 'rxjs';
import { PassengerTypeCode, SpecialAssistanceType } from '../../booking/codes/traveller-codes';
import type { CheckoutPassenger } from '../../booking/reservation/reservation';

/** Whether a traveller needs help on board, and which. */
export interface AssistanceControls {
  readonly isSpecialAssistance: FormControl<boolean>;
  readonly specialAssistance: FormControl<string>;
  readonly specialAssitancesPregnant: FormControl<string>;
  readonly affiliationNumber: FormControl<string>;
}

type AssistanceData = Pick<
  CheckoutPassenger,
  'isSpecialAssistance' | 'specialAssistance' | 'specialAssitancesPregnant' | 'affiliationNumber'
>;

export const isPregnancy = (assistance: string) => assistance === SpecialAssistanceType.pregnant;

export const isDisability = (assistance: string) =>
  assistance.includes(PassengerTypeCode.discapacitado);

/** Each asks only for what the one before calls for; a new answer there forgets what followed. */
export function assistanceControls(data: AssistanceData = {}): AssistanceControls {
  const isSpecialAssistance = new FormControl(data.isSpecialAssistance ?? false, text());
  const specialAssistance = new FormControl(
    data.specialAssistance ?? '',
    text((value) => isSpecialAssistance.value && value === ''),
  );
  const specialAssitancesPregnant = new FormControl(
    data.specialAssitancesPregnant ?? '',
    text((value) => isPregnancy(specialAssistance.value) && value === ''),
  );
  const affiliationNumber = new FormControl(
    data.affiliationNumber ?? '',
    text((value) => isDisability(specialAssistance.value) && value.trim().length < 3),
  );

  isSpecialAssistance.valueChanges.subscribe((isNeeded) => {
    specialAssistance.setValue(isNeeded ? specialAssistance.value : '');
  });
  // A control that is only checked again tells its value too.
  specialAssistance.valueChanges
    .pipe(startWith(specialAssistance.value), distinctUntilChanged(), skip(1))
    .subscribe(() => {
      specialAssitancesPregnant.setValue('');
      affiliationNumber.setValue('');
    });
  return { isSpecialAssistance, specialAssistance, specialAssitancesPregnant, affiliationNumber };
}

function text(isMissing: (value: string) => boolean = () => false) {
  return {
    nonNullable: true,
    validators: ({ value }: AbstractControl): ValidationErrors | null =>
      isMissing(value) ? { required: true } : null,
  } satisfies FormControlOptions;
}
