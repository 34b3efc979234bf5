/*
 * Shows the member's document number as a QR code and keeps the screen bright for as long as the
 * component lives. The heading's close event, the button and the back key all end in close({}), so
 * whoever opened it gets the same empty result from each.
 */
import { Component, DestroyRef, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ScreenLight } from '../../core/device/screen-light';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { QrCodeComponent } from '../../ui-kit/qr-code/qr-code.component';

/** The code of the club card, as large and as bright as can be. */
@Component({
  selector: 'app-qr-club-card',
  imports: [DialogComponent, IconComponent, QrCodeComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="'MY_ACCOUNT.UR_CARD' | translate" (closed)="close({})">
      <div class="card">
        <app-qr-code
          [text]="members.userData.userData.numDoc"
          [label]="'MY_ACCOUNT.CLUB_CARD.CODE' | translate"
        />
        <button type="button" class="button text" (click)="close({})">
          <corvenna-icon name="corvenna-qr-minimizar" />
          {{ 'BOARDING_CARD.LABEL_10' | translate }}
        </button>
      </div>
    </corvenna-dialog>
  `,
  styles: `
    .card {
      padding: 16px;
    }
  `,
})
export class QrClubCardComponent extends ModalBase {
  protected readonly members = inject(UserDataPersService);

  constructor() {
    super();
    const light = inject(ScreenLight);
    // Nothing waits for the light, so the code appears without delay.
    void light.brighten();
    // Tied to the component's destruction and not to close(), so the screen's light is restored
    // however the dialog goes away.
    inject(DestroyRef).onDestroy(() => void light.restore());
  }

  /** It makes the code small again, like every other way out. */
  override onBackKey(): boolean {
    this.close({});
    return true;
  }
}
