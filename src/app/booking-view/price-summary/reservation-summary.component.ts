import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import type { ModalShowOptions } from '../../ui-kit/dialog/modal.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { DetailReservationComponent } from './detail-reservation.component';

/** "Your booking": what each leg is made of, and what it all costs. Changes nothing. */
@Component({
  selector: 'corvenna-reservation-summary',
  imports: [DetailReservationComponent, DialogComponent, IconComponent, TranslatePipe],
  template: `
    <corvenna-dialog [heading]="'RESERVATION_SUMMARY.TITLE' | translate" (closed)="close({})">
      @if (isActive()) {
        <corvenna-detail-reservation [viewMode]="viewMode()" />
      } @else {
        <div class="empty">
          <corvenna-icon name="corvenna-boat-w" />
          <h3>{{ 'RESERVATION_SUMMARY.TITLE_NOTDATA' | translate }}</h3>
          <p class="quiet">{{ 'RESERVATION_SUMMARY.DESCRIPTION_NODATA' | translate }}</p>
        </div>
      }
    </corvenna-dialog>
  `,
  styles: `
    .empty {
      display: grid;
      gap: 10px;
      justify-items: center;
      padding: 48px 12px;
      text-align: center;
    }

    corvenna-icon {
      inline-size: 64px;
      block-size: 64px;
      color: var(--sea);
    }
  `,
})
export class ReservationSummaryComponent extends ModalBase<object> {
  private readonly reservation = inject(ReservationPersService).reservation;

  /** A stored booking as it was booked, in place of the one being built or changed. */
  readonly viewMode = input(false);

  protected readonly isActive = computed(() => {
    const { ida, vuelta } = this.reservation();
    return ida.enableJourney || ida.from !== '' || vuelta.from !== '';
  });
}

/** To be shown with the theme "white". */
export const priceSummary = (viewMode = false): ModalShowOptions<ReservationSummaryComponent> => ({
  childComponent: ReservationSummaryComponent,
  cssClass: 'modal-100',
  parameters: { viewMode },
});
