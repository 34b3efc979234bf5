import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { NewReservationPersService } from '../../../booking/bookings/new-reservation-pers.service';
import { ageBenefitCode } from '../../../booking/codes/benefit-codes';
import { PlaceName } from '../../../booking/codes/port-codes';
import { TripLeg } from '../../../booking/codes/trip-codes';
import type { Sailing } from '../../../booking/planning/planning-day';
import type { Rate } from '../../../booking/reservation/rate';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { isPromotionalFare } from '../../../booking/rules/fares';
import { isIbizaFormentera, isSubsidizedCrossing } from '../../../booking/rules/routes';
import { shownDuration } from '../../../booking/rules/trip-times';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { StringUtils } from '../../../core/utilities/string-utils';
import {
  crossingName,
  CrossingTimesComponent,
} from '../../../booking-view/crossing-times/crossing-times.component';
import { IconComponent, type IconName } from '../../../ui-kit/icon/icon.component';
import type { CrossingChoice, SeatCabinRequest } from '../choice/crossing-choice';
import { ConditionsLinkComponent } from '../../../booking-view/fare-conditions/conditions-link.component';
import { StopoverLinkComponent } from '../../../booking-view/stopovers/stopover-link.component';
import { crossingOffer, hasPrivateRoom, isSoldDirectly } from './crossing-offer';
import { type KindOnSale, PriceCardComponent } from './price-card.component';

/** One crossing of the timetable with its hours, its marks and what it costs to travel on it. */
@Component({
  selector: 'app-booking-hour-price',
  imports: [
    ConditionsLinkComponent,
    CrossingTimesComponent,
    IconComponent,
    PriceCardComponent,
    StopoverLinkComponent,
    TranslatePipe,
  ],
  templateUrl: './crossing-card.component.html',
  styleUrl: './crossing-card.component.scss',
  host: { class: 'card', role: 'group', '[attr.aria-label]': 'crossingName(times())' },
})
export class CrossingCardComponent {
  readonly planning = input.required<Sailing>();
  /** Its place in the list. */
  readonly index = input.required<number>();
  /** Names of the places between which this leg was searched. */
  readonly nameFrom = input.required<string>();
  readonly nameTo = input.required<string>();
  /** Stands for the ticket that holds at every hour of the day. */
  readonly isOpen = input(false);

  readonly openSelectCabin = output<SeatCabinRequest>();
  readonly simpleProduct = output<CrossingChoice>();
  /** The traveller wants to know what an open ticket is. */
  readonly openOpenSchedule = output<void>();

  private readonly change = inject(ReservationPersService).getModifyinbReservation;
  protected readonly isPartnerTrip = inject(NewReservationPersService).isVeldrun;
  private readonly searches = inject(NextTripPersService);
  private readonly search = this.searches.nextTripPlanningActual;
  private readonly isAgeDiscount = this.search.bonus === ageBenefitCode;

  protected readonly crossingName = crossingName;
  protected readonly offer = computed(() => crossingOffer(this.planning()));
  protected readonly times = computed(() => {
    const sailing = this.planning();
    return {
      from: sailing.puertoOrigenCompleto,
      to: sailing.puertoDestinoCompleto,
      departureHour: this.isOpen() ? '' : sailing.horaSalida,
      arrivalsHour: this.isOpen() ? '' : sailing.horaLlegada,
      duration: shownDuration(sailing.duracion),
      // The last ticket of a day isn't told to arrive on the next one.
      ...(!this.isSoldDirectly() && {
        departureDate: sailing.fechaSalida,
        arrivalsDate: sailing.fechaLlegada,
      }),
    };
  });
  protected readonly isSoldDirectly = computed(() => isSoldDirectly(this.planning()));
  protected readonly kinds = computed(() => this.kindsOnSale());

  protected readonly marks = computed(() => {
    const { puertoOrigen, puertoDestino, codigoBuque } = this.planning();
    return [
      ...(isSubsidizedCrossing(puertoOrigen, puertoDestino, codigoBuque) ? [subsidized] : []),
      ...(this.isBooked() ? [booked] : []),
    ];
  });

  /** What is out of the ordinary about the way. Most crossings have nothing of it. */
  protected readonly notes = computed(() => {
    const alternative = this.alternativeEnd();
    return alternative || this.planning().escala ? { alternative } : undefined;
  });

  protected choose({ typeAccommodation }: KindOnSale): void {
    const planning = this.planning();
    const leg = { planning, directionTravel: planning.vuelta ? TripLeg.vuelta : TripLeg.ida };
    const { onlySeat } = this.offer();
    if (onlySeat) {
      this.simpleProduct.emit({ ...leg, selected: onlySeat, isOpen: this.isOpen() });
    } else {
      this.openSelectCabin.emit({ ...leg, typeAccommodation });
    }
  }

  /** The crossing that a stored booking holds, while it is changed. */
  private isBooked(): boolean {
    const { isModification, planningIda, planningVta } = this.change();
    const sailing = this.planning();
    const booked = sailing.vuelta ? planningVta : planningIda;
    return (
      isModification &&
      booked !== undefined &&
      bookedFields.every((field) => booked[field] === sailing[field])
    );
  }

  private kindsOnSale(): readonly KindOnSale[] {
    const { seats, cabins, onlySeat } = this.offer();
    const isSoldDirectly = this.isSoldDirectly();
    const hasChoice = cabins !== undefined && !isSoldDirectly;
    // As the company's tools know the prices.
    const idOf = (icon: IconName, rate: Rate | undefined) => {
      if (hasChoice) return `${rate ? 'normal' : 'finish-cabin'}${this.index()}${icon}`;
      if (!rate) return `simple-select${this.index()}`;
      return `simple-${isSoldDirectly ? 'no-select2' : 'select2'}-${this.index()}`;
    };
    const priceOf = (icon: IconName, rate: Rate | undefined) => ({
      id: idOf(icon, rate),
      icon,
      rate,
      isOffer: rate !== undefined && isPromotionalFare(rate) && !(hasChoice && this.isPartnerTrip),
      isLowest: !isSoldDirectly,
      soldOut: this.reasonWithoutPrice(hasChoice),
    });
    const seat: KindOnSale = {
      typeAccommodation: 'seat',
      title: 'ACCOMMODATION.MODAL.SEAT',
      ...priceOf('corvenna-seat', (onlySeat ?? seats[0])?.tarifas[0]),
    };
    if (!hasChoice || this.isShortTripOnFoot()) return [seat];
    const room = hasPrivateRoom(this.planning()) ? 'PRIVATE' : 'CABIN';
    const cabin: KindOnSale = {
      typeAccommodation: 'cabin',
      title: `ACCOMMODATION.MODAL.${room}`,
      ...priceOf('corvenna-bed', cabins[0]?.tarifas[0]),
    };
    return [seat, cabin];
  }

  private reasonWithoutPrice(hasChoice: boolean): string {
    return hasChoice && this.isAgeDiscount
      ? 'ACCOMMODATION.CARD_PRICE.DISCOUNT_NOT_APPLY'
      : 'ACCOMMODATION.CARD_PRICE.FINISHED_CABIN';
  }

  /** People on foot are shown no cabins for the half hour between Ibiza and Formentera. */
  private isShortTripOnFoot(): boolean {
    const { puertoOrigen, puertoDestino } = this.planning();
    return isIbizaFormentera(puertoOrigen, puertoDestino) && !this.searches.vehicle().counter;
  }

  /** A ship may sail from or to another port than the searched one. The nearer end is told. */
  private alternativeEnd(): 'departure' | 'arrival' | undefined {
    if (this.isPartnerTrip) return undefined;
    const { puertoOrigen, puertoOrigenCompleto, puertoDestino, puertoDestinoCompleto } =
      this.planning();
    if (this.isElsewhere(this.nameFrom(), puertoOrigenCompleto, puertoOrigen)) return 'departure';
    if (this.isElsewhere(this.nameTo(), puertoDestinoCompleto, puertoDestino)) return 'arrival';
    return undefined;
  }

  private isElsewhere(searched: string, name: string, code: string): boolean {
    const { codigoOrigen, codigoDestino, puertoOrigen, puertoDestino } = this.search;
    return (
      // The name that was searched may be another one for the same port, or in another language.
      ![codigoOrigen, codigoDestino, puertoOrigen, puertoDestino].includes(code) &&
      ![name, ...islands].some((place) => StringUtils.isSameName(place, searched))
    );
  }
}

const subsidized = {
  icon: 'corvenna-badge-percent',
  text: 'ACCOMMODATION.SUBSIDIZED_ROUTE.TITLE',
};
const booked = {
  icon: 'corvenna-checkmark-circle',
  text: 'CHANGE_MY_TRIP.HOUR.ACCOMMODATION_SELECTED',
};

const bookedFields = [
  'buque',
  'fechaSalida',
  'horaLlegada',
  'horaSalida',
  'puertoDestino',
  'puertoOrigen',
] as const;

/** Whoever searches for a whole island is at home in all its ports. */
const islands = [PlaceName.mallorca, PlaceName.menorca];
