import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';

/** The member wanted to sign in by biometrics, but the phone can't. */
@Component({
  selector: 'corvenna-no-device-compatible',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog
      icon="corvenna-biometrics"
      [heading]="'BIOMETRIC.NO_COMPATIBLE.TITLE' | translate"
      [closable]="false"
    >
      <button actions type="button" class="button" (click)="close({})">
        {{ 'COMMON.BUTTONS.UNDERSTAND' | translate }}
      </button>
    </corvenna-dialog>
  `,
})
export class NoDeviceCompatibleComponent extends ModalBase<object> {
  /** The way to the home tab goes on from here. */
  override onBackKey(): boolean {
    this.close({});
    return true;
  }
}
