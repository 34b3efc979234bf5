import { TitleCasePipe } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { NewReservationPersService } from '../../booking/bookings/new-reservation-pers.service';
import { FlexibilityCode } from '../../booking/codes/accommodation-codes';
import { YesNo } from '../../booking/codes/booking-codes';
import { TripType } from '../../booking/codes/trip-codes';
import type { AccommodationOffer } from '../../booking/planning/planning-day';
import type { Rate } from '../../booking/reservation/rate';
import { isPromotionalFare } from '../../booking/rules/fares';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { AboutPipe } from '../../ui-kit/spoken/about.pipe';
import { companyTerms, partnerFareName, partnerTerms } from './fare-terms';

const tripNames: Readonly<Record<TripType, string>> = {
  [TripType.ida]: 'GO',
  [TripType.vuelta]: 'GO',
  [TripType.idaVuelta]: 'ROUND_TRIP',
  [TripType.vueltaAbierta]: 'OPEN_BACK',
};

const fareNames: Readonly<Record<string, string | undefined>> = {
  [FlexibilityCode.f0]: 'TARIFAS.COMPLETA',
  [FlexibilityCode.f1]: 'TARIFAS.REDUCIDA',
  [FlexibilityCode.f2]: 'TARIFAS.MINI',
};

/** What can be done with a ticket once it is bought, and what the accommodation includes. */
@Component({
  selector: 'app-conditions-code-modal',
  imports: [AboutPipe, DialogComponent, IconComponent, TitleCasePipe, TranslatePipe],
  templateUrl: './fare-conditions.component.html',
  styleUrl: './fare-conditions.component.scss',
})
export class FareConditionsComponent extends ModalBase<object> {
  readonly dataModalConditions =
    input.required<
      Pick<AccommodationOffer, 'codAcomodacion' | 'tipoNombre' | 'butaca' | 'camarote'>
    >();
  /** An upgrade of the accommodation is described without one. */
  readonly rate = input<Rate>();
  readonly isBooked = input(false);

  protected readonly texts = 'COMMON.MODALS.MODAL_CONDITIONS.';
  protected readonly isPartnerTrip = inject(NewReservationPersService).isVeldrun;
  private readonly tripType = inject(NextTripPersService).nextTripPlanningActual.tipoViaje;
  protected readonly tripName = tripNames[this.tripType];

  private readonly codFlex = computed(() => this.rate()?.codFlexibilidad);
  protected readonly fareName = computed(() => {
    // An open way back is always sold at the full fare.
    const isOpen = this.tripType === TripType.vueltaAbierta;
    return fareNames[isOpen ? FlexibilityCode.f0 : (this.codFlex() ?? '')];
  });
  protected readonly partnerFareName = computed(() =>
    partnerFareName(this.dataModalConditions().codAcomodacion),
  );
  protected readonly terms = computed(() =>
    this.isPartnerTrip
      ? partnerTerms(this.dataModalConditions().codAcomodacion)
      : companyTerms(this.codFlex()),
  );
  protected readonly isSeat = computed(() => this.dataModalConditions().butaca === YesNo.si);
  protected readonly isCabin = computed(() => this.dataModalConditions().camarote === YesNo.si);
  /** A better fare is on sale among the extras, as long as none is bought. */
  protected readonly canImprove = computed(
    () => !this.isBooked() && !this.isPartnerTrip && this.codFlex() === FlexibilityCode.f2,
  );
  protected readonly offer = computed(() => {
    const rate = this.rate();
    return rate && !this.isPartnerTrip && isPromotionalFare(rate) ? rate : undefined;
  });
}
