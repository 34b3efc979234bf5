import { Component, computed, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { followState } from '../field/field-state';
import { PasswordFieldComponent } from './password-field.component';

/** The password that somebody chooses who joins the club; see `clubPasswordRule`. */
@Component({
  selector: 'app-new-password',
  imports: [PasswordFieldComponent, TranslatePipe],
  template: `
    <corvenna-password-field
      autocomplete="new-password"
      [label]="'SIGNUP.PASSWORD' | translate"
      [control]="control()"
      [error]="state().messages[0]"
    />
    <p class="quiet small">{{ rule() | translate }}</p>
  `,
  styles: `
    :host {
      display: grid;
      gap: 3px;
    }
  `,
})
export class NewPasswordComponent {
  readonly control = input.required<FormControl<string>>();
  /** Keys of the texts that tell what a password has to be, and that this is none. */
  readonly rule = input.required<string>();
  readonly mistake = input.required<string>();

  protected readonly state = followState(
    this.control,
    computed(() => ({
      required: 'LOGIN.ERRORS.ERROR_4',
      unsendable: 'LOGIN.ERRORS.CHARACTER',
      pattern: this.mistake(),
    })),
  );
}
