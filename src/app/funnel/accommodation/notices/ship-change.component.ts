import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';

/** Between Barcelona and Formentera the traveller changes ships, and docks, on Ibiza. */
@Component({
  selector: 'corvenna-info-change-ship-modal',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog
      [heading]="'COMMON.MODALS.MODAL_INFO_CHANGE_SHIP.TITLE' | translate"
      [closable]="false"
    >
      <p class="quiet">
        {{ 'COMMON.MODALS.MODAL_INFO_CHANGE_SHIP.TEXT_1' | translate }} {{ trip.from }}
        {{ 'COMMON.MODALS.MODAL_INFO_CHANGE_SHIP.AND' | translate }} {{ trip.to }},
        {{ 'COMMON.MODALS.MODAL_INFO_CHANGE_SHIP.TEXT_2' | translate }}
      </p>
      <p class="quiet">{{ 'COMMON.MODALS.MODAL_INFO_CHANGE_SHIP.TEXT_3' | translate }}</p>
      <button actions type="button" class="button" (click)="close({})">
        {{ 'COMMON.MODALS.MODAL_INFO_CHANGE_SHIP.BTN' | translate }}
      </button>
    </corvenna-dialog>
  `,
})
export class ShipChangeComponent extends ModalBase<object> {
  protected readonly trip = inject(NextTripPersService).nextTripActual;
}
