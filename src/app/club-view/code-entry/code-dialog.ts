import { DestroyRef, Directive, inject, input } from '@angular/core';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { ModalBase } from '../../ui-kit/dialog/modal-base';

/** Gives true for the right code, and false however else the dialog goes: somebody waits for an answer. */
@Directive()
export abstract class CodeDialog extends ModalBase<boolean> {
  /** What the code is for, see `OtpReference`. */
  readonly reference = input.required<string>();
  /** In full, for a code by SMS. */
  readonly phone = input('');

  protected readonly email = inject(UserDataPersService).userData.userData.email;

  constructor() {
    super();
    inject(DestroyRef).onDestroy(() => this.close(false));
  }
}
