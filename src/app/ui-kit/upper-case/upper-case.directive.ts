import { Directive, ElementRef, inject } from '@angular/core';
import { NgControl } from '@angular/forms';

/** Turns what is typed into capitals at once, as documents and number plates are written. */
@Directive({
  selector: 'input[corvennaUpperCase]',
  host: { autocapitalize: 'characters', '(input)': 'toUpperCase()' },
})
export class UpperCaseDirective {
  private readonly input = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly field = inject(NgControl);

  protected toUpperCase(): void {
    const { value, selectionStart, selectionEnd } = this.input;
    if (value === value.toUpperCase()) return;
    this.field.control?.setValue(value.toUpperCase());
    // A new value sends the cursor to the end, away from a letter that is being corrected.
    this.input.setSelectionRange(selectionStart, selectionEnd);
  }
}
