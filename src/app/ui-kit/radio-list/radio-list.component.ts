import { Component, ElementRef, input, output, viewChildren } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

let lists = 0;

export interface RadioOption<Value extends string = string> {
  readonly value: Value;
  /** A translation key. */
  readonly text: string;
  /** Of its radio button. */
  readonly id?: string;
}

/** One choice out of a few. */
@Component({
  selector: 'corvenna-radio-list',
  imports: [TranslatePipe],
  template: `
    @for (option of options(); track option.text) {
      <label class="option">
        <input
          #radio
          type="radio"
          [attr.id]="option.id"
          [name]="name"
          [checked]="option.value === value()"
          (click)="valueChange.emit(option.value)"
        />
        {{ option.text | translate }}
      </label>
    }
  `,
  host: {
    role: 'radiogroup',
    '[attr.aria-label]': 'label()',
    '(keydown.arrowdown)': 'moveOn($event, 1)',
    '(keydown.arrowright)': 'moveOn($event, 1)',
    '(keydown.arrowup)': 'moveOn($event, -1)',
    '(keydown.arrowleft)': 'moveOn($event, -1)',
  },
})
export class RadioListComponent<Value extends string> {
  /** What is chosen, for screen readers. */
  readonly label = input.required<string>();
  readonly options = input.required<readonly RadioOption<Value>[]>();
  readonly value = input<Value>();
  /** Also for a tap on what is chosen: it confirms the choice, and many a dialog closes on it. */
  readonly valueChange = output<Value>();

  protected readonly name = `radio-list-${++lists}`;
  private readonly radios = viewChildren<ElementRef<HTMLInputElement>>('radio');

  /** Arrow keys would also choose, and close such a dialog: space chooses. */
  protected moveOn(key: Event, step: 1 | -1): void {
    key.preventDefault();
    const radios = this.radios().map(({ nativeElement }) => nativeElement);
    const next = radios.findIndex((radio) => radio === key.target) + step;
    radios.at(next % radios.length)?.focus();
  }
}
