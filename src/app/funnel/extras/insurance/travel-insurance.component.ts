import { Component, computed, DestroyRef, effect, inject, untracked } from '@angular/core';
import { Router } from '@angular/router';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ExtraBlockComponent } from '../../../booking-view/extras/extra-block.component';
import { FlexibilityCode } from '../../../booking/codes/accommodation-codes';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { fareToPay, insurancePrice } from '../../../booking/reservation/reservation-totals';
import { isInternationalForInsurance } from '../../../booking/rules/routes';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { BrowserService } from '../../../core/device/browser.service';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { RenderPricePipe } from '../../../ui-kit/price/render-price.pipe';

/** Insurance against having to cancel, for whoever travels at fares that can't be given back. */
@Component({
  selector: 'corvenna-travel-insurance',
  imports: [ExtraBlockComponent, IconComponent, RenderPricePipe, TranslatePipe],
  templateUrl: './travel-insurance.component.html',
  styleUrl: './travel-insurance.component.scss',
})
export class TravelInsuranceComponent {
  private readonly reservations = inject(ReservationPersService);
  private readonly browser = inject(BrowserService);
  private readonly translate = inject(TranslateService);
  private readonly reservation = this.reservations.reservation;
  private readonly search = inject(NextTripPersService).nextTripPlanningActual;
  private readonly change = this.reservations.getModifyinbReservation;

  protected readonly texts = 'IMPROVE_EXPERIENCE.ASSURENCE.';
  protected readonly reasons = computed(
    () => this.translate.instant(this.texts + 'CONDITIONS') as unknown as readonly string[],
  );
  protected readonly price = computed(() => insurancePrice(this.reservation()));
  protected readonly isWanted = computed(() => this.change().isAssuranceRequested);
  protected readonly isAccepted = computed(() => !!this.change().isAssuranceConditionsAccepted);

  protected readonly isOffered = computed(() => {
    const { ida, vuelta } = this.reservation();
    const { codigoOrigen, codigoDestino } = this.search;
    return (
      !this.change().isModification &&
      !isInternationalForInsurance(codigoOrigen, codigoDestino) &&
      [ida, vuelta]
        .filter((leg) => leg.enableJourney || leg === ida)
        .every((leg) => fareToPay(leg)?.codFlexibilidad === FlexibilityCode.f2)
    );
  });

  constructor() {
    // What is insured are the fares: whenever they change, so does the price. A fare that can be
    // given back needs no insurance, and nobody pays for one that isn't on the screen any more.
    effect(() => {
      if (!this.isWanted()) return;
      const price = this.isOffered() ? this.price() : undefined;
      untracked(() => (price === undefined ? this.refuse() : this.pay(price)));
    });
    // Who goes back to the crossings is asked again. Who has paid stays insured.
    const router = inject(Router);
    inject(DestroyRef).onDestroy(() => {
      if (this.isWanted() && router.url.startsWith('/accommodations')) this.refuse();
    });
  }

  protected accept(isAccepted: boolean): void {
    this.reservations.setAssuranceStatus(true, isAccepted);
  }

  protected refuse(): void {
    if (this.change().isModification) return;
    this.reservations.setAssuranceStatus(false, false);
    this.pay(0);
  }

  protected goToConditions(address: string): void {
    this.browser.open(address);
  }

  private pay(price: number): void {
    if (price !== this.reservation().ida.extra.travelInsurance) {
      this.reservations.setTravelInsurance(price);
    }
  }
}
