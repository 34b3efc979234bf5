/*
 * Explains a refused password from two numbers that the caller passes in: the failed attempts and
 * the limit. Below the limit it shows what is left, otherwise that the account is locked. Every
 * way of closing gives the same empty object.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';

/** The password was refused: how many attempts are left, or that the account is locked. */
@Component({
  selector: 'app-error-login-modal',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog
      icon="corvenna-exclamacion"
      [heading]="'LOGIN_EMAIL.LOG_IN' | translate"
      (closed)="close({})"
    >
      @if (isLocked()) {
        <p class="strong">{{ 'LOGIN.ERRORS.ERROR_9' | translate }}</p>
        <p class="quiet">{{ 'LOGIN.ERRORS.ERROR_10' | translate }}</p>
      } @else {
        <p class="quiet">{{ 'LOGIN.ERRORS.ERROR_7' | translate }}</p>
        <p class="strong">
          {{
            'LOGIN.ERRORS.ATTEMPTS'
              | translate: { attempts: maxAttempts() - attempt(), maxAttempts: maxAttempts() }
          }}
        </p>
      }
      <button actions type="button" class="button" (click)="close({})">
        {{ 'COMMON.MODALS.MODAL_NO_VALID.ACCEPT' | translate }}
      </button>
    </corvenna-dialog>
  `,
})
export class ErrorLoginModalComponent extends ModalBase<object> {
  /** How often the password has been wrong by now. */
  readonly attempt = input.required<number>();
  readonly maxAttempts = input.required<number>();

  /**
   * Reaching the limit already locks. With a limit of 5, attempt 3 leaves 5 - 3 = 2 tries, and
   * attempt 5 is locked. Comparing with >= also keeps a count beyond the limit from showing a
   * negative number.
   */
  protected readonly isLocked = computed(() => this.attempt() >= this.maxAttempts());
}
