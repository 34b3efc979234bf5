import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';

/** Asks whether the phone may sign the member in from now on. True for yes. */
@Component({
  selector: 'corvenna-biometric-remember',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog
      icon="corvenna-biometrics"
      [heading]="'BIOMETRIC.TITLE' | translate"
      [closable]="false"
    >
      <p class="quiet">{{ 'BIOMETRIC.DESCRIPTION' | translate }}</p>
      <ng-container actions>
        <button type="button" class="button" (click)="close(true)">
          {{ 'BIOMETRIC.BUTTON_YES' | translate }}
        </button>
        <button type="button" class="button second" (click)="close(false)">
          {{ 'BIOMETRIC.BUTTON_NO' | translate }}
        </button>
      </ng-container>
    </corvenna-dialog>
  `,
})
export class BiometricRememberComponent extends ModalBase<boolean> {
  /** The way to the home tab goes on from the answer, so there has to be one. */
  override onBackKey(): boolean {
    this.close(false);
    return true;
  }
}
