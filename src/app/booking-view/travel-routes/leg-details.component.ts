import { TitleCasePipe } from '@angular/common';
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ConsultReservation } from '../../booking/bookings/consult-reservation';
import type { TripLeg } from '../../booking/codes/trip-codes';
import type { Reservation } from '../../booking/reservation/reservation';
import { fareToPay } from '../../booking/reservation/reservation-totals';
import { isAgencyBooking, isPartnerBooking } from '../../booking/rules/booking-kinds';
import { fareNameKey } from '../../booking/rules/fares';
import { isCancelled } from '../../booking/rules/rescheduling';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { CancelledCrossingComponent } from '../crossing-times/cancelled-crossing.component';
import { CrossingTimesComponent } from '../crossing-times/crossing-times.component';
import { partnerFareName } from '../fare-conditions/fare-terms';
import { bookedCrossing, isSeat } from './leg-display';

/** One leg of a booking. Answers whether the conditions of its fare are wanted too. */
@Component({
  selector: 'app-notification-phonee',
  imports: [
    CancelledCrossingComponent,
    CrossingTimesComponent,
    DialogComponent,
    IconComponent,
    TitleCasePipe,
    TranslatePipe,
  ],
  template: `
    <corvenna-dialog
      [heading]="(texts + 'TITLE' | translate) + title()"
      (closed)="close({ open: false })"
    >
      <p class="strong">{{ date() }}</p>
      @if (isCancelled()) {
        <app-cancelled-crossing />
      } @else {
        <div class="card box"><corvenna-crossing-times [crossing]="crossing()" /></div>
      }
      <div class="card">
        <div class="row">
          <corvenna-icon [name]="isSeat() ? 'corvenna-seat' : 'corvenna-bed'" />
          <div class="grow">
            <p>{{ booked().nameAccommodation | titlecase }}</p>
            @if (lounge(); as lounge) {
              <p class="small quiet">{{ texts + 'LOUNGE' | translate }} {{ lounge | titlecase }}</p>
            }
          </div>
        </div>
        @if (isCheckin()) {
          <div class="row">
            <corvenna-icon name="corvenna-checkmark-circle" />
            <p class="grow">{{ texts + 'CHECKED_IN' | translate }}</p>
          </div>
        } @else {
          @if (!isAgency()) {
            <button type="button" class="row" (click)="close({ open: true })">
              <corvenna-icon name="corvenna-paper-invoice" />
              <span class="grow">
                @if (fareName(); as name) {
                  <span class="strong">{{ name | translate }}</span>
                }
                @if (changes(); as changes) {
                  <span class="changes small">
                    <corvenna-icon name="corvenna-check-bold-green" />{{ changes | translate }}
                  </span>
                }
              </span>
              <corvenna-icon name="corvenna-info-primary-light" />
            </button>
          }
          <div class="row">
            <corvenna-icon name="corvenna-boat-m" />
            <div class="grow">
              <p class="small quiet">{{ texts + 'LABEL_BOAT' | translate }}</p>
              <p>{{ booked().boat | titlecase }}</p>
            </div>
          </div>
        }
      </div>
    </corvenna-dialog>
  `,
  styles: `
    .box {
      padding: 16px;
    }

    .changes {
      display: flex;
      align-items: center;
      gap: 6px;
    }

    .changes > corvenna-icon {
      inline-size: 16px;
      block-size: 16px;
    }
  `,
})
export class LegDetailsComponent extends ModalBase<{ readonly open: boolean }> {
  readonly booking = input.required<ConsultReservation>();
  readonly reservation = input.required<Reservation>();
  readonly leg = input.required<TripLeg>();
  /** "Outward" */
  readonly title = input.required<string>();
  readonly date = input.required<string>();
  readonly isCheckin = input(false);

  protected readonly texts = 'COMMON.MODALS.MODAL_DETAIL_RESERVATION.';

  protected readonly booked = computed(() => this.reservation()[this.leg()]);
  protected readonly crossing = computed(() => bookedCrossing(this.booked()));
  protected readonly isCancelled = computed(() => isCancelled(this.booking(), this.leg()));
  protected readonly isSeat = computed(() => isSeat(this.booked().nameAccommodation));
  protected readonly isAgency = computed(() => isAgencyBooking(this.booking()));
  protected readonly lounge = computed(
    () => this.isCheckin() && this.booking().pasajero[0].salon[this.leg()],
  );

  private readonly flexibility = computed(() =>
    fareNameKey(fareToPay(this.booked())?.codFlexibilidad),
  );
  protected readonly fareName = computed(() =>
    isPartnerBooking(this.booking())
      ? partnerFareName(this.booked().accommodation)
      : this.flexibility(),
  );
  protected readonly changes = computed(() => this.flexibility() && `${this.flexibility()}_CHANGE`);
}
