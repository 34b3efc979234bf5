/*
 * Turns one accommodation offer into the values a card shows: a tier text key, a picture name, the
 * first fare, whether that fare is an advertised offer, and a normal fare to set against it. All
 * of these but the partner flag are computed from the product input, so a new offer refreshes them
 * together. The card keeps no choice of its own; it can only pass an accommodation to its parent
 * through the output.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { NewReservationPersService } from '../../../booking/bookings/new-reservation-pers.service';
import type { AccommodationOffer } from '../../../booking/planning/planning-day';
import { isAdvertisedOffer, isNormalFare } from '../../../booking/rules/fares';
import type { AccommodationProductContent } from '../../../core/content/accommodation-product-content';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { FormerPriceComponent } from '../../../ui-kit/price/former-price.component';
import { RenderPricePipe } from '../../../ui-kit/price/render-price.pipe';
import { ConditionsLinkComponent } from '../../../booking-view/fare-conditions/conditions-link.component';
import { AccommodationDescriptionComponent } from './accommodation-description.component';
import { AboutPipe } from '../../../ui-kit/spoken/about.pipe';

/** What the partner operator calls its accommodations. */
const partnerTiers: Readonly<Record<string, string | undefined>> = {
  CALMIRA: 'COMMON.MODALS.MODAL_CONDITIONS.BASIC2',
  ORBELLE: 'COMMON.MODALS.MODAL_CONDITIONS.OPTIM2',
  C2: 'COMMON.MODALS.MODAL_CONDITIONS.COMFORT2',
  C4: 'COMMON.MODALS.MODAL_CONDITIONS.COMFORT2',
  C4E: 'COMMON.MODALS.MODAL_CONDITIONS.COMFORT2',
};

/** Its ships have pictures of their own for these cabins. */
const partnerPictures: Readonly<Record<string, string | undefined>> = {
  C2: 'DOBLE',
  C4: 'CUADRUPLE',
  C4E: 'CUADRUPLEX',
};

/** A seat or cabin on offer, with its price for one leg. */
@Component({
  selector: 'app-booking-item-card',
  imports: [
    AboutPipe,
    AccommodationDescriptionComponent,
    ConditionsLinkComponent,
    FormerPriceComponent,
    IconComponent,
    RenderPricePipe,
    TranslatePipe,
  ],
  templateUrl: './accommodation-card.component.html',
  styleUrl: './accommodation-card.component.scss',
  host: { class: 'card' },
})
export class AccommodationCardComponent {
  readonly product = input.required<AccommodationOffer>();
  /** Code of the ship. */
  readonly buque = input.required<string>();
  readonly dataProductsLr = input<AccommodationProductContent>();
  readonly selectedAccommodation = output<AccommodationOffer>();

  /**
   * Read once, when the card is created. A card that is already on screen doesn't follow a later
   * change, so the flag has to be set before the cards appear.
   */
  protected readonly isPartnerTrip = inject(NewReservationPersService).isVeldrun;
  protected readonly tier = computed(() => partnerTiers[this.product().codAcomodacion]);
  /**
   * On a partner trip C4E gives CUADRUPLEX. Undefined makes the description component fall back to
   * the accommodation's own code.
   */
  protected readonly pictureName = computed(() =>
    this.isPartnerTrip ? partnerPictures[this.product().codAcomodacion] : undefined,
  );
  /**
   * Undefined when the offer has no fares, which isOffer has to allow for.
   */
  protected readonly rate = computed(() => this.product().tarifas.at(0));
  protected readonly isOffer = computed(() => {
    const rate = this.rate();
    return !this.isPartnerTrip && rate !== undefined && isAdvertisedOffer(rate);
  });
  /**
   * The first match in list order, not the cheapest: of WEB 30, RTN 40 and NOR 50 it is the 40.
   */
  protected readonly normalRate = computed(() => this.product().tarifas.find(isNormalFare));
}
