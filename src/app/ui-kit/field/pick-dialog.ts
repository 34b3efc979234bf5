import { DestroyRef, Directive, inject } from '@angular/core';
import { ModalBase } from '../dialog/modal-base';

/** Gives what was picked, and null however else the dialog goes: its field may then tell what it misses. */
@Directive()
export abstract class PickDialog extends ModalBase<string | null> {
  constructor() {
    super();
    inject(DestroyRef).onDestroy(() => this.close(null));
  }
}
