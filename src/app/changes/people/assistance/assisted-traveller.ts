import { FormGroup } from '@angular/forms';
import type { CheckoutPassenger } from '../../../booking/reservation/reservation';
import {
  type AssistanceControls,
  assistanceControls,
  isDisability,
  isPregnancy,
} from '../../../booking-view/special-assistance/assistance-controls';

/** A booked traveller, and the help that they need now. */
export class AssistedTraveller {
  readonly form: FormGroup<AssistanceControls>;

  /** Chosen last while the box was ticked. */
  private lastKind: string;

  constructor(readonly booked: CheckoutPassenger) {
    this.form = new FormGroup(assistanceControls(booked));
    this.lastKind = booked.specialAssistance ?? '';
    this.form.valueChanges.subscribe(({ isSpecialAssistance, specialAssistance = '' }) => {
      if (isSpecialAssistance) this.lastKind = specialAssistance;
    });
  }

  get isAssisted(): boolean {
    return this.form.controls.isSpecialAssistance.value;
  }

  /** A number that the company has taken before may be shorter than a new one should be. */
  get isComplete(): boolean {
    const { specialAssistance, specialAssitancesPregnant, affiliationNumber } =
      this.form.getRawValue();
    if (!this.isAssisted) return true;
    if (isPregnancy(specialAssistance)) return specialAssitancesPregnant !== '';
    if (isDisability(specialAssistance)) return affiliationNumber.trim() !== '';
    return specialAssistance !== '';
  }

  /** The help that was chosen has been taken back. */
  get isCleared(): boolean {
    return !this.isAssisted && this.lastKind !== '';
  }

  /** All else stays as it is booked. */
  get described(): CheckoutPassenger {
    return { ...this.booked, ...this.form.getRawValue() };
  }
}
