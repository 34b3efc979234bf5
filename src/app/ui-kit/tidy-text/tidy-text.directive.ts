import { Directive, effect, ElementRef, inject, input, untracked } from '@angular/core';
import { NgControl } from '@angular/forms';

export type Tidy = (text: string) => string;

/** Keyboards put a blank behind what they suggest. */
export const trimmed: Tidy = (text) => text.trim();

/** For the number of a document. */
export const inCapitals: Tidy = (text) => trimmed(text).toUpperCase();

/**
 * Puts what is typed or pasted into order at once: `<input [corvennaTidy]="inCapitals" />`.
 */
@Directive({ selector: 'input[corvennaTidy]', host: { '(input)': 'tidy()' } })
export class TidyTextDirective {
  private readonly input = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly field = inject(NgControl);

  readonly corvennaTidy = input.required<Tidy>();
  private last = { typed: '', tidied: '' };

  constructor() {
    effect(() => {
      const tidy = this.corvennaTidy();
      const { typed, tidied: before } = this.last;
      const tidied = tidy(typed);
      // The rule may follow from what is chosen later. What was filled in meanwhile isn't typed.
      if (tidied === before || this.field.value !== before) return;
      this.last = { typed, tidied };
      untracked(() => this.field.control?.setValue(tidied));
    });
  }

  protected tidy(): void {
    const { value, selectionStart } = this.input;
    const tidied = this.corvennaTidy()(value);
    this.last = { typed: value, tidied };
    if (value === tidied) return;
    this.field.control?.setValue(tidied);
    // A new value sends the cursor to the end, away from a letter that is being corrected.
    const cursor = this.corvennaTidy()(value.slice(0, selectionStart ?? value.length)).length;
    this.input.setSelectionRange(cursor, cursor);
  }
}
