import { AsyncPipe } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { defer } from 'rxjs';
import { bookedContribution } from '../../booking/bookings/booked-leg';
import { CheckinStoreService } from '../../booking/check-in/checkin-store.service';
import { DiscountOptionCode } from '../../booking/codes/residence-codes';
import { TravelDirection, TripType } from '../../booking/codes/trip-codes';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { emissionCharge } from '../../booking/reservation/reservation-totals';
import { residentOption } from '../../booking/rules/residence';
import { hasEmissionsTrading, isPartnerTrip } from '../../booking/rules/routes';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { ReservationSummaryService } from '../../booking/summary/reservation-summary.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { StorageService } from '../../core/storage/storage.service';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { RenderPricePipe } from '../../ui-kit/price/render-price.pipe';
import { LegalLineComponent } from '../legal-line/legal-line.component';
import { EtsChargeComponent } from './ets-charge.component';
import { GoingReturnComponent } from './going-return.component';

/** Before the contribution to cleaner fuel. */
interface Totals {
  /** What the stored booking came to. */
  readonly actual: number;
  /** What it comes to as it is changed. */
  readonly current: number;
  readonly toPay: number;
}

/** The emissions trading of the European Union takes in ships from this day on. */
const EMISSIONS_TRADING_SINCE = '2024-01-01';

@Component({
  selector: 'corvenna-detail-reservation',
  imports: [
    AsyncPipe,
    GoingReturnComponent,
    IconComponent,
    LegalLineComponent,
    RenderPricePipe,
    TranslatePipe,
  ],
  templateUrl: './detail-reservation.component.html',
  styleUrl: './detail-reservation.component.scss',
})
export class DetailReservationComponent {
  private readonly summary = inject(ReservationSummaryService);
  private readonly modals = inject(ModalService);
  private readonly members = inject(UserDataPersService);
  private readonly reservations = inject(ReservationPersService);
  private readonly search = inject(NextTripPersService).search;
  private readonly reservation = this.reservations.reservation;

  readonly viewMode = input.required<boolean>();

  protected readonly isCheckin = inject(CheckinStoreService).isCheckinView(inject(Router).url);
  /** Also one that was made a moment ago. */
  private readonly isStored =
    this.reservations.getModifyinbReservation().isModification ||
    this.summary.isConfirmationBooking();
  /** Only those who come to a stored booking are told of. */
  private readonly joined = this.reservations.getModifyinbReservation().joined;
  protected readonly isChange = computed(
    () => this.isStored && !this.isCheckin && !this.viewMode() && !this.joined,
  );

  protected readonly legs = computed((): readonly TravelDirection[] => {
    const { go, return: back, openedReturn } = TravelDirection;
    const { tripType } = this.search();
    if (tripType === TripType.idaVuelta) return [go, back];
    return tripType === TripType.vueltaAbierta ? [go, openedReturn] : [go];
  });

  private readonly chosenContribution = inject(StorageService).getColaborateGNLSync() ?? 0;
  /** For cleaner fuel. A check-in asks for none. */
  protected readonly contribution = computed(() => {
    if (this.isCheckin) return 0;
    return this.viewMode()
      ? bookedContribution(this.summary.actualReservationResponse())
      : this.chosenContribution;
  });
  /** None before the company has told how the price of a stored booking splits. */
  protected readonly totals = computed((): Totals | undefined => {
    if (this.isCheckin) return sameForAll(this.summary.getTotalCheckin());
    if (this.joined) return sameForAll(this.joined.price);
    if (!this.isStored) return sameForAll(this.summary.getReservationTotal() - this.contribution());
    const actual = this.summary.breakdownInfo()?.importeTotalReserva;
    if (actual === undefined) return undefined;
    const current = this.summary.getCurrentBookingTotal();
    return { actual, current, toPay: this.summary.getTotalToPay() };
  });
  protected readonly total = computed(() => {
    const { actual, toPay } = this.totals() ?? sameForAll(0);
    // What a stored booking gives for cleaner fuel is paid.
    return this.isChange() ? toPay : (this.viewMode() ? actual : toPay) + this.contribution();
  });
  protected readonly isResident = computed(() => {
    const { residencia, codigoOrigen, codigoDestino } = this.search().planning;
    return residentOption(residencia, codigoOrigen, codigoDestino) !== DiscountOptionCode.none;
  });

  protected readonly charges = computed(() => {
    const { ida, vuelta } = this.reservation();
    const insurance = ida.extra.travelInsurance + vuelta.extra.travelInsurance;
    const emissions = { text: 'EMISSION_CHARGE', amount: emissionCharge(this.reservation()) };
    if (this.joined) return [emissions];
    return [
      emissions,
      {
        text: 'TRAVEL_ASSURANCE',
        amount: this.isStored ? this.summary.insuranceCharge() : insurance,
      },
      { text: 'OTHER_CHARGES', amount: this.isStored ? this.summary.otherCharges() : 0 },
    ].filter(({ amount }) => amount !== 0);
  });

  protected readonly discount = this.summary.getDiscountData();
  protected readonly earnsPoints = computed(() => {
    const { originPort, destinationPort } = this.reservation().ida;
    return (
      !this.isCheckin &&
      this.members.isLogged &&
      originPort !== '' &&
      !isPartnerTrip(originPort, destinationPort)
    );
  });
  protected readonly points$ = defer(() => this.summary.getPoints());

  protected readonly hasEmissionsTrading = computed(() => {
    const { ida, vuelta } = this.reservation();
    const days = this.search().nextTrip.dates ?? [];
    return [ida, vuelta].some(
      ({ originPort, destinationPort }, leg) =>
        (days[leg] ?? '') > EMISSIONS_TRADING_SINCE &&
        hasEmissionsTrading(originPort, destinationPort),
    );
  });

  protected showEtsModal(): void {
    this.modals.show('white', { childComponent: EtsChargeComponent });
  }
}

const sameForAll = (amount: number): Totals => ({ actual: amount, current: amount, toPay: amount });
