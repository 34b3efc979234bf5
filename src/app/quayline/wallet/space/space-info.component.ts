/*
 * Shows a dialog on how to be sure of a place for a vehicle, and closes with a boolean: true from
 * its button, false when the dialog is closed otherwise. The checkbox writes straight to the
 * signal in `SpaceHintService`, so its choice holds whichever way the dialog ends.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { CardHelpCenterComponent } from '../../cards/help-center.component';
import { SpaceHintService } from './space-hint.service';

/** Only a booking keeps a place for a vehicle. Answers whether that was understood. */
@Component({
  selector: 'corvenna-info-dispo',
  imports: [CardHelpCenterComponent, DialogComponent, IconComponent, TranslatePipe],
  template: `
    <corvenna-dialog
      onCard
      [heading]="texts + 'GUARANTEE_VEHICLE' | translate"
      (closed)="close(false)"
    >
      <ul class="points">
        @for (point of points; track point) {
          <li>
            <corvenna-icon name="corvenna-check-circle" />
            <div>
              <strong>{{ texts + point | translate }}</strong>
              <p class="quiet">{{ texts + point + '_DESC' | translate }}</p>
            </div>
          </li>
        }
      </ul>
      <label class="option">
        <input
          type="checkbox"
          [checked]="!hint.isWanted()"
          (change)="hint.isWanted.set(!hint.isWanted())"
        />
        {{ texts + 'NO_SHOW_MESSAGE' | translate }}
      </label>
      <app-card-help-center />
      <button actions type="button" class="button" (click)="close(true)">
        {{ 'COMMON.BUTTONS.UNDERSTAND' | translate }}
      </button>
    </corvenna-dialog>
  `,
})
export class SpaceInfoComponent extends ModalBase<boolean> {
  /**
   * Shared with whoever injects the service. The box shows the reverse of `isWanted`: ticked means
   * false.
   */
  protected readonly hint = inject(SpaceHintService);

  protected readonly texts = 'DISPO_VEHICLE.';
  /**
   * Each entry yields two texts, such as `DISPO_VEHICLE.SEND_YOUR_CARD` and the same key with
   * `_DESC`. It is the track key as well, so none may stand here twice.
   */
  protected readonly points = ['MAKE_YOUR_RESERVE', 'SEND_YOUR_CARD', 'SHIPMENT_WHITOUT_QUAY_LINE'];
}
