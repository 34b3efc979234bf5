import { Directive, input } from '@angular/core';
import { type AbstractControl, NG_VALIDATORS, type Validator, Validators } from '@angular/forms';

/**
 * The most letters that a field may have: `<input [appLongest]="30" />`. What is longer is refused,
 * while `maxlength` would cut a name or an address that is pasted or filled in to another one.
 */
@Directive({
  selector: 'input[appLongest]',
  providers: [{ provide: NG_VALIDATORS, useExisting: LongestDirective, multi: true }],
})
export class LongestDirective implements Validator {
  readonly appLongest = input.required<number>();

  validate(control: AbstractControl) {
    return Validators.maxLength(this.appLongest())(control);
  }
}
