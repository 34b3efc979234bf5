import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { RegistrationStatus } from '../../booking/sign-up/sign-up';

/** Why the club hasn't taken a new member. */
@Component({
  selector: 'app-sign-up-refusal',
  imports: [TranslatePipe],
  template: `
    @if (answer(); as answer) {
      <div class="notice bad">
        <p>{{ 'SIGNUP_NEXT.ERRORS.ERROR_22' | translate }} {{ answer }}</p>
        @if (isPhoneKnown()) {
          <p>{{ 'PERSONAL_DATA.ERRORS.ERROR_32' | translate }}</p>
        }
      </div>
    }
  `,
  host: { 'aria-live': 'polite' },
})
export class SignUpRefusalComponent {
  /** As it came; empty while there is none. */
  readonly answer = input.required<string>();

  protected readonly isPhoneKnown = computed(
    () => this.answer() === RegistrationStatus.phoneExists,
  );
}
