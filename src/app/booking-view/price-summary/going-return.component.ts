import { Component, computed, inject, input, signal } from '@angular/core';
import { Router } from '@angular/router';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { NewReservationPersService } from '../../booking/bookings/new-reservation-pers.service';
import { CheckinStoreService } from '../../booking/check-in/checkin-store.service';
import { TravelDirection } from '../../booking/codes/trip-codes';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { getPortDescription } from '../../booking/rules/port-names';
import { isOpenTicket } from '../../booking/rules/trip-times';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { ReservationSummaryService } from '../../booking/summary/reservation-summary.service';
import { DateUtils } from '../../core/utilities/date-utils';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { RenderPricePipe } from '../../ui-kit/price/render-price.pipe';
import { MarkedPipe } from '../../ui-kit/punctuation/marked.pipe';
import { BreakdownComponent } from './breakdown.component';

/** One leg of a booking: where, when, who, and its price, which opens to show what it is made of. */
@Component({
  selector: 'corvenna-going-return',
  imports: [BreakdownComponent, IconComponent, MarkedPipe, RenderPricePipe, TranslatePipe],
  templateUrl: './going-return.component.html',
  styleUrl: './going-return.component.scss',
})
export class GoingReturnComponent {
  private readonly summary = inject(ReservationSummaryService);
  private readonly translate = inject(TranslateService);
  private readonly reservations = inject(ReservationPersService);
  private readonly search = inject(NextTripPersService).search;
  private readonly reservation = this.reservations.reservation;

  readonly type = input.required<TravelDirection>();
  readonly viewMode = input.required<boolean>();

  protected readonly isCheckin = inject(CheckinStoreService).isCheckinView(inject(Router).url);
  private readonly change = this.reservations.getModifyinbReservation();
  private readonly isStored =
    (this.change.isModification && !this.change.joined) || this.summary.isConfirmationBooking();
  /** The partner operator doesn't tell how its prices split. */
  protected readonly isPartnerTrip = inject(NewReservationPersService).isVeldrun;

  protected readonly isGoing = computed(() => this.type() === TravelDirection.go);
  /** It was paid with the way out, and has no day yet. */
  protected readonly isOpenReturn = computed(() => this.type() === TravelDirection.openedReturn);
  protected readonly leg = computed(() =>
    this.isGoing() ? this.reservation().ida : this.reservation().vuelta,
  );
  protected readonly isChosen = computed(
    () => this.isCheckin || (!!this.leg().departureHour && !!this.leg().arrivalsHour),
  );
  protected readonly isDetailShown = signal(false);

  protected readonly place = computed(() => {
    const { codigoOrigen, codigoDestino } = this.search().planning;
    const { from, to } = this.leg();
    const ends = [from || this.nameOf(codigoOrigen), to || this.nameOf(codigoDestino)];
    if (!this.isGoing() && !from) ends.reverse();
    return ends.join(` ${this.translate.instant('CONECTORS.TO')} `);
  });
  protected readonly date = computed(() => {
    const { nextTrip, planning } = this.search();
    const day = nextTrip.dates?.[this.isGoing() ? 0 : 1];
    const text = this.isGoing() ? planning.fechaIda : planning.fechaVuelta;
    return this.leg().departureDate || (day && DateUtils.toFormat(day, 'DD/MM/YYYY')) || text;
  });
  /** A ticket for any ship of the day has none. */
  protected readonly hasHours = computed(() => {
    const { originPort, destinationPort, departureHour } = this.leg();
    const isOpen = this.reservations.getIsOpen()[this.isGoing() ? 'ida' : 'vuelta'];
    return !isOpen && !isOpenTicket(originPort, destinationPort, departureHour);
  });
  protected readonly details = computed(() => {
    const { passenger = '' } = this.search().nextTrip;
    const { nameAccommodation } = this.leg();
    return [passenger, nameAccommodation]
      .filter(Boolean)
      .join(` ${this.translate.instant('COMMON.IN')} `);
  });
  /** None before the company has told how the price of a stored booking splits. */
  protected readonly price = computed((): number | undefined => {
    const { summary } = this;
    if (this.isCheckin) {
      return this.isGoing() ? summary.getTotalCheckinGo() : summary.getTotalCheckinReturn();
    }
    if (this.change.joined) return this.leg().rates[0]?.importeTarifa;
    if (this.isStored) {
      const booked = summary.breakdownInfo();
      if (!booked) return undefined;
      if (this.viewMode())
        return this.isGoing() ? booked.importeTotalIda : booked.importeTotalVuelta;
    }
    return this.isGoing() ? summary.getCurrentGoTotal() : summary.getCurrentReturnTotal();
  });

  private nameOf(port: string): string {
    return getPortDescription(port, (key) => this.translate.instant(key));
  }
}
