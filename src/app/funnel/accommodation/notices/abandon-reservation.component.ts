import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { NavigateReserDataService } from '../../../booking/bookings/navigate-reser-data.service';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';

/** Asks before a booking is given up. Gives true when a new one is to be dropped. */
@Component({
  selector: 'app-abandon-reservation',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog
      [heading]="'COMMON.MODALS.MODAL_ABANDON_RESERVATION.TITLE' | translate"
      [closable]="false"
    >
      <p class="quiet">
        {{
          (change().isModification
            ? 'COMMON.MODALS.MODAL_ABANDON_RESERVATION.TEXT_CHANGE'
            : 'COMMON.MODALS.MODAL_ABANDON_RESERVATION.TEXT'
          ) | translate
        }}
      </p>
      <ng-container actions>
        <button type="button" class="button second" (click)="abandon()">
          {{ 'COMMON.MODALS.MODAL_ABANDON_RESERVATION.BUTTON_1' | translate }}
        </button>
        <button type="button" class="button" (click)="close(false)">
          {{
            (change().isModification
              ? 'COMMON.MODALS.MODAL_ABANDON_RESERVATION.BUTTON_3'
              : 'COMMON.MODALS.MODAL_ABANDON_RESERVATION.BUTTON_2'
            ) | translate
          }}
        </button>
      </ng-container>
    </corvenna-dialog>
  `,
})
export class AbandonReservationComponent extends ModalBase<boolean> {
  private readonly bookingDetail = inject(NavigateReserDataService);

  protected readonly change = inject(ReservationPersService).getModifyinbReservation;

  /** A stored booking stays as it is: the traveller goes back to it. */
  protected abandon(): void {
    const { isModification } = this.change();
    this.close(!isModification);
    if (isModification) this.bookingDetail.returnToBooking();
  }
}
