import { Component, input, signal } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import type { FieldMessage } from '../field/field-state';
import { IconComponent } from '../icon/icon.component';

/** A password of the club, hidden until the member wants to read it. */
@Component({
  selector: 'corvenna-password-field',
  imports: [IconComponent, ReactiveFormsModule, TranslatePipe],
  template: `
    <label class="field" [class.invalid]="error()">
      <span>{{ label() }}</span>
      <input
        id="password"
        [type]="isShown() ? 'text' : 'password'"
        [formControl]="control()"
        [attr.autocomplete]="autocomplete()"
        [attr.aria-invalid]="!!error()"
        aria-describedby="password-error"
        [attr.enterkeyhint]="autocomplete() === 'current-password' ? 'go' : null"
        autocapitalize="none"
        spellcheck="false"
      />
    </label>
    <button
      type="button"
      class="icon-button"
      [attr.aria-label]="'LOGIN_PAGE.SHOW_PASSWORD' | translate"
      [attr.aria-pressed]="isShown()"
      (mousedown)="$event.preventDefault()"
      (click)="isShown.set(!isShown())"
    >
      <corvenna-icon [name]="isShown() ? 'corvenna-eye' : 'corvenna-eye-off'" />
    </button>
    <p class="field-error" id="password-error" aria-live="polite">
      {{ error()?.key ?? '' | translate: error()?.details }}
    </p>
  `,
  styles: `
    :host {
      display: block;
      position: relative;
    }

    .field {
      padding-inline-end: 54px;
    }

    /* Its place is kept, so that nothing jumps. */
    .field-error {
      min-block-size: 1.45em;
    }

    .icon-button {
      position: absolute;
      inset: 7px 6px auto auto;
      color: var(--ink-2);
    }
  `,
})
export class PasswordFieldComponent {
  readonly control = input.required<FormControl<string>>();
  readonly label = input.required<string>();
  /** Tells password managers whether to fill in a password or to make one up. */
  readonly autocomplete = input.required<'current-password' | 'new-password'>();
  readonly error = input<FieldMessage>();

  protected readonly isShown = signal(false);
}
