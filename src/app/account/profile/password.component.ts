/*
 * Shows a row of asterisks in place of the password and lets the member ask for an e-mail to set a
 * new one. The asterisks are fixed text, so they don't even give away a length. A click sends the
 * document number of the current user, and the answer either turns on the notice or opens the
 * general error.
 */
import { Component, inject, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ApiService } from '../../core/http/api.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { LoadingService } from '../../core/messages/loading.service';
import { GeneralErrorService } from '../../ui-kit/errors/general-error.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { MarkedPipe } from '../../ui-kit/punctuation/marked.pipe';

/** Nobody sees a password; the company's e-mail leads to a new one. */
@Component({
  selector: 'app-personal-data-user-password',
  imports: [IconComponent, MarkedPipe, TranslatePipe],
  template: `
    <header>
      <p>
        {{ 'PERSONAL_DATA.TEXTS.TEXT_24' | translate | marked: ':' }}
        <strong aria-hidden="true">**************</strong>
      </p>
      <button type="button" class="button text small" (click)="resetPassword()">
        <corvenna-icon name="corvenna-update-pencil" />
        {{ 'PERSONAL_DATA.BUTTONS.FORGOT_PASS' | translate }}
      </button>
    </header>
    <div aria-live="polite">
      @if (isSent()) {
        <p class="notice">{{ 'PERSONAL_DATA.TEXTS.TEXT_35' | translate }}</p>
      }
    </div>
  `,
  styleUrl: './data-card.scss',
  styles: `
    :host {
      gap: 0;
    }

    .notice {
      margin-block-start: 10px;
    }
  `,
})
export class PasswordComponent {
  private readonly api = inject(ApiService);
  private readonly users = inject(UserDataPersService);
  private readonly loading = inject(LoadingService);
  private readonly generalError = inject(GeneralErrorService);

  protected readonly isSent = signal(false);

  protected resetPassword(): void {
    // Read at each click, not when the component is created, so the request carries the user's
    // data as they are by then.
    const documento = this.users.userData.userData.numDoc;
    // Takes the notice of an earlier request away first. It is then put into the live region anew
    // on success, so a screen reader can announce it again, and it does not stand beside a later
    // error.
    this.isSent.set(false);
    this.loading.during(this.api.recoverPassword({ documento })).subscribe((answer) => {
      // Only this exact answer counts as sent; every other one leads to the error.
      if (answer === 'OK') this.isSent.set(true);
      else void this.generalError.show();
    });
  }
}
