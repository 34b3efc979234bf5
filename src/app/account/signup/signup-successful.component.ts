import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { SignUpService } from '../../booking/sign-up/sign-up.service';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** Greets a new member, who still has to confirm their e-mail address. */
@Component({
  selector: 'app-signup-successful',
  imports: [DialogComponent, IconComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="'SIGNUP_SUCCESS.HEADER' | translate" (closed)="onCloseModal()">
      <div>
        <corvenna-icon name="corvenna-success" />
        <h3>{{ 'SIGNUP_SUCCESS.TITLE' | translate: { name: username } }}</h3>
        <p>{{ 'SIGNUP_SUCCESS.TEXT_1' | translate }}</p>
        <p class="quiet">{{ 'SIGNUP_SUCCESS.TEXT_2' | translate: { email } }}</p>
      </div>
      <button actions type="button" class="button" (click)="onCloseModal()">
        {{ 'COMMON.BUTTONS.UNDERSTAND' | translate }}
      </button>
    </corvenna-dialog>
  `,
  styles: `
    /* Its address shows it as a page. */
    :host(.ion-page) {
      padding: calc(16px + var(--safe-top)) var(--edge) calc(16px + var(--safe-bottom));
    }

    div {
      display: grid;
      gap: 12px;
      justify-items: center;
      text-align: center;
      overflow-wrap: anywhere;
    }

    corvenna-icon {
      inline-size: 64px;
      block-size: 64px;
      color: var(--ok);
    }
  `,
})
export class SignupSuccessfulComponent extends ModalBase<object> {
  private readonly signUp = inject(SignUpService);

  protected readonly username = this.signUp.getName();
  protected readonly email = this.signUp.getEmail();

  protected onCloseModal(): void {
    this.close({});
  }
}
