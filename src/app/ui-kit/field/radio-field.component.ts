import { Component, input } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import type { RadioOption } from '../radio-list/radio-list.component';
import { type FieldMessages, followState } from './field-state';

let fields = 0;

/** One choice out of two or three, side by side in a form. */
@Component({
  selector: 'app-radio-field',
  imports: [ReactiveFormsModule, TranslatePipe],
  template: `
    <div
      class="options"
      role="radiogroup"
      [attr.aria-label]="label()"
      [attr.aria-invalid]="state().isWrong"
      [attr.aria-describedby]="state().messages.length ? messageId : null"
    >
      @for (option of options(); track option.value) {
        <label class="option boxed">
          <input
            type="radio"
            [attr.id]="option.id"
            [name]="name"
            [value]="option.value"
            [formControl]="control()"
          />
          {{ option.text | translate }}
        </label>
      }
    </div>
    <div aria-live="polite" [id]="messageId">
      @if (state().messages[0]; as message) {
        <p class="field-error">{{ message.key | translate: message.details }}</p>
      }
    </div>
  `,
  styles: `
    .options {
      display: flex;
      flex-wrap: wrap;
      gap: 10px;
    }

    .option {
      flex: 1 1 0;
      min-inline-size: max-content;
    }
  `,
})
export class RadioFieldComponent {
  /** What is chosen, for screen readers. */
  readonly label = input.required<string>();
  readonly control = input.required<FormControl<string>>();
  readonly options = input.required<readonly RadioOption[]>();
  readonly messages = input<FieldMessages>({});

  protected readonly state = followState(this.control, this.messages);
  protected readonly name = `radio-field-${++fields}`;
  protected readonly messageId = `${this.name}-error`;
}
