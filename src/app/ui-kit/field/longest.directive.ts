import { Directive, input, type OnChanges, type SimpleChanges } from '@angular/core';
import { type AbstractControl, NG_VALIDATORS, type Validator, Validators } from '@angular/forms';

/**
 * The most letters that a field may have: `<input [appLongest]="30" />`. What is longer is refused,
 * while `maxlength` would cut a name or an address that is pasted or filled in to another one.
 */
@Directive({
  selector: 'input[appLongest]',
  providers: [{ provide: NG_VALIDATORS, useExisting: LongestDirective, multi: true }],
})
export class LongestDirective implements OnChanges, Validator {
  readonly appLongest = input.required<number>();
  private checkAgain = () => {};

  /** Postcodes have their length by the country, which may be chosen later. */
  ngOnChanges({ appLongest }: SimpleChanges<LongestDirective>): void {
    if (!appLongest?.firstChange) this.checkAgain();
  }

  registerOnValidatorChange(checkAgain: () => void): void {
    this.checkAgain = checkAgain;
  }

  validate(control: AbstractControl) {
    return Validators.maxLength(this.appLongest())(control);
  }
}
