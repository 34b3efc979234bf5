import { ChangeDetectionStrategy, Component, input, model } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

let lists = 0;

/** One choice out of a few. */
@Component({
  selector: 'corvenna-radio-list',
  imports: [TranslatePipe],
  template: `
    @for (option of options(); track option.text) {
      <label class="option">
        <input
          type="radio"
          [name]="name"
          [checked]="option.value === value()"
          (change)="value.set(option.value)"
        />
        {{ option.text | translate }}
      </label>
    }
  `,
  host: { role: 'radiogroup', '[attr.aria-label]': 'label()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RadioListComponent<Value extends string> {
  /** What is chosen, for screen readers. */
  readonly label = input.required<string>();
  /** Each `text` is a translation key. */
  readonly options = input.required<readonly { readonly value: Value; readonly text: string }[]>();
  readonly value = model<Value>();

  protected readonly name = `radio-list-${++lists}`;
}
