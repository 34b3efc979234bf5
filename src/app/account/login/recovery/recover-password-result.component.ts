/*
 * Tells in one dialog how the request for a new password ended. The required input picks one of
 * two constant records, and the template reads icon, texts and button from it, so both outcomes
 * share one layout. Closing the dialog and pressing its button both give the same empty object.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { IconComponent } from '../../../ui-kit/icon/icon.component';

/** The e-mail is on its way, or the document can't be one. */
@Component({
  selector: 'app-recover-password-result',
  imports: [DialogComponent, IconComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="texts + 'TITLE' | translate" (closed)="close({})">
      <corvenna-icon [name]="result().icon" />
      <h3>{{ texts + result().title | translate }}</h3>
      <p class="quiet">{{ texts + result().text | translate }}</p>
      <button actions type="button" [attr.id]="result().id" class="button" (click)="close({})">
        {{ texts + result().button | translate }}
      </button>
    </corvenna-dialog>
  `,
  styles: `
    corvenna-icon {
      inline-size: 64px;
      block-size: 64px;
    }

    corvenna-icon,
    h3,
    p {
      justify-self: center;
      text-align: center;
    }
  `,
})
export class RecoverPasswordResultComponent extends ModalBase<object> {
  readonly isSent = input.required<boolean>();

  protected readonly texts = 'LOGIN_PAGE.RECOVER_PASSWORD.';
  /**
   * The two records are declared below the class. That works because this function runs when the
   * result is first read, after the module has been evaluated.
   */
  protected readonly result = computed(() => (this.isSent() ? sent : invalid));
}

const sent = {
  id: 'success',
  icon: 'corvenna-success',
  title: 'SUCCESS.PASSWORD',
  text: 'SUCCESS.EMAIL',
  button: 'SUCCESS.BOTTOM',
};

/**
 * Angular leaves out an attribute bound to null, so this button has no id in the page.
 */
const invalid = {
  id: null,
  icon: 'corvenna-exclamacion',
  title: 'ERROR.TITLE',
  text: 'ERROR.DESCRIPCION',
  button: 'ERROR.BOTTOM',
};
