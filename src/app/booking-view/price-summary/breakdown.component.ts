import { Component, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { bookedServices } from '../../booking/bookings/booked-leg';
import { CheckinStoreService } from '../../booking/check-in/checkin-store.service';
import { SeatTypeName } from '../../booking/codes/seat-types';
import { TravelDirection } from '../../booking/codes/trip-codes';
import { ExtraUnitsService } from '../../booking/extras/extra-units.service';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { fareToPay } from '../../booking/reservation/reservation-totals';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { bookedLines, changedLines, chosenLines } from '../../booking/summary/leg-lines';
import { ReservationSummaryService } from '../../booking/summary/reservation-summary.service';
import { StringUtils } from '../../core/utilities/string-utils';
import { RenderPricePipe } from '../../ui-kit/price/render-price.pipe';

const texts = 'RESERVATION_SUMMARY.';

/** What the price of one leg is made of, line by line. */
@Component({
  selector: 'corvenna-breakdown',
  imports: [RenderPricePipe, TranslatePipe],
  template: `
    @for (line of party(); track $index) {
      <p class="price-row">
        <span> {{ line.text | translate }}{{ line.note }} </span>
        <span>{{ line.count }} x {{ line.price | renderPrice }}</span>
      </p>
    }
    @for (place of places(); track $index) {
      <p class="price-row">
        <span>{{ seatName(place.type) | translate }} · {{ place.selectedSeat }}</span>
        <span>{{ place.amount | renderPrice }}</span>
      </p>
    }
    @for (extra of lines()?.extras; track $index) {
      <p class="price-row">
        <span>{{ titleOf(extra.description) }}</span>
        <span>{{ extra.count }} x {{ extra.price | renderPrice }}</span>
      </p>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 6px;
      font-size: 0.9375rem;
    }
  `,
})
export class BreakdownComponent {
  private readonly summary = inject(ReservationSummaryService);
  private readonly checkin = inject(CheckinStoreService);
  private readonly units = inject(ExtraUnitsService);
  private readonly translate = inject(TranslateService);
  private readonly search = inject(NextTripPersService).planning;
  private readonly reservations = inject(ReservationPersService);
  private readonly reservation = this.reservations.reservation;
  private readonly isCheckin = this.checkin.isCheckinView(inject(Router).url);
  private readonly isChange = this.reservations.getModifyinbReservation().isModification;
  private readonly isStored = this.isChange || this.summary.isConfirmationBooking();

  readonly type = input.required<TravelDirection>();
  readonly viewMode = input.required<boolean>();

  private readonly leg = computed(() => (this.type() === TravelDirection.go ? 'ida' : 'vuelta'));

  /** Chosen on the seat map of an online check-in. */
  protected readonly places = computed(() => {
    if (!this.isCheckin) return [];
    return this.checkin.breakdownCheckinStore()[this.leg()]?.passengers ?? [];
  });
  protected readonly lines = computed(() => {
    const leg = this.reservation()[this.leg()];
    if (this.reservations.getModifyinbReservation().joined) {
      const alone = { numVehiculos: 0, mascotasPequenas: '', mascotasGrandes: '' };
      return chosenLines(leg.rates[0], [], { ...this.search(), ...alone });
    }
    const fare = this.isChange ? leg.rates[0] : fareToPay(leg);
    const extras = this.isCheckin
      ? this.summary.checkinExtras(this.leg())
      : this.units.standing(this.leg());
    const chosen = chosenLines(fare, extras, this.search());
    if (!this.isStored || this.isCheckin) return chosen;
    const bill = this.summary.breakdownInfo();
    const breakdown = bill?.[this.leg()];
    // A way back that comes to a booking isn't on its bill yet.
    if (!breakdown) return bill && this.isChange ? chosen : undefined;
    const booked = bookedLines(breakdown, (clase) => this.nameOf(clase));
    if (this.viewMode()) return booked;
    return changedLines(booked, chosen, this.isChange && this.summary.keepsFare(this.leg()));
  });
  protected readonly party = computed(() => {
    const lines = this.lines();
    if (!lines || this.isCheckin) return [];
    const fare = this.isStored ? '' : ` , ${this.summary.getExtraRateDescription(this.leg())}`;
    const kinds = [
      { text: texts + 'ADULT_TEXT', note: fare, quantities: lines.adults },
      { text: texts + 'CHILD_TEXT', note: '', quantities: lines.children },
      { text: texts + 'BABY_TEXT', note: '', quantities: lines.babies },
      { text: texts + 'VEHICLE_TEXT', note: '', quantities: lines.vehicles },
      { text: texts + 'TRAILER', note: '', quantities: lines.trailers },
      { text: 'RESERVATION_DATA.TEXTS.TEXT_3', note: '', quantities: lines.pets },
    ];
    return kinds.flatMap(({ quantities, ...kind }) =>
      quantities.filter(({ count }) => count > 0).map((quantity) => ({ ...kind, ...quantity })),
    );
  });

  protected readonly titleOf = StringUtils.everyWordToCapitalizeCase;

  protected seatName(type: string): string {
    return SeatTypeName[type] ?? '';
  }

  /** The company has named what it booked; the app knows the names of a few by itself. */
  private nameOf(clase: string): string {
    const key = `EXTRAS_SERVICIOS.${clase}`;
    const name = this.translate.instant(key);
    if (name !== key) return name;
    const booked = bookedServices(this.summary.actualReservationResponse(), this.leg());
    return booked.find((one) => one.clase === clase)?.descripcion ?? '';
  }
}
