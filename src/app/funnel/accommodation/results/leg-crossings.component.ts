import {
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  linkedSignal,
  output,
} from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { distinctUntilChanged, map } from 'rxjs';
import { AccommodationCode } from '../../../booking/codes/accommodation-codes';
import { ageBenefitCode } from '../../../booking/codes/benefit-codes';
import type { TripLeg } from '../../../booking/codes/trip-codes';
import { daysOf } from '../../../booking/planning/planning-answer';
import type { Sailing } from '../../../booking/planning/planning-day';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { fareToPay } from '../../../booking/reservation/reservation-totals';
import { isSoldTo } from '../../../booking/rules/residence';
import { shownDuration } from '../../../booking/rules/trip-times';
import { NewBookingSearchService } from '../../../booking/search/new-booking-search.service';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { currentLanguage } from '../../../core/language/current-language';
import { DateUtils } from '../../../core/utilities/date-utils';
import { drawnInTurn } from '../../../core/utilities/drawn-in-turn';
import { ignoreHastyTaps } from '../../../core/utilities/hasty-taps';
import { CrossingChoiceService } from '../choice/crossing-choice.service';
import { PaidLegsService } from '../choice/paid-legs.service';
import { ChosenCrossingComponent } from '../chosen-crossing/chosen-crossing.component';
import { CrossingCardComponent } from '../crossing-card/crossing-card.component';
import { isSoldDirectly, listedCrossings } from '../crossing-card/crossing-offer';
import { PricesDateComponent, type PriceDay } from '../day-slider/prices-date.component';
import { TripSummaryComponent } from '../../../booking-view/trip-summary/trip-summary.component';
import { NoRouteWarningComponent } from '../warnings/no-route-warning.component';
import { PlaceholderComponent } from '../../../ui-kit/placeholder/placeholder.component';
import { LoadFailureComponent } from '../../../ui-kit/warning/load-failure.component';
import { AgeDiscountWarningComponent } from './age-discount-warning.component';
import { CrossingSearchService } from './crossing-search.service';
import { askedDay, isRangeOfDays, overnightFirst } from './found-crossings';

/** Is drawn while the answer is awaited. */
const awaited: Sailing = {
  buque: '',
  codigoBuque: '',
  tipoBuque: '',
  fechaSalida: '',
  fechaLlegada: '',
  horaSalida: '--:--',
  horaLlegada: '--:--',
  duracion: '',
  puertoOrigen: '',
  puertoDestino: '',
  puertoOrigenCompleto: '',
  puertoDestinoCompleto: '',
  escala: false,
  vuelta: false,
  acomodaciones: [],
};

/** One leg of the trip: its crossings, or the one that was chosen, or why there are none. */
@Component({
  selector: 'app-leg-crossings',
  imports: [
    AgeDiscountWarningComponent,
    ChosenCrossingComponent,
    CrossingCardComponent,
    LoadFailureComponent,
    NoRouteWarningComponent,
    PlaceholderComponent,
    PricesDateComponent,
    TranslatePipe,
    TripSummaryComponent,
  ],
  templateUrl: './leg-crossings.component.html',
  styleUrl: './leg-crossings.component.scss',
  host: { class: 'shielded' },
})
export class LegCrossingsComponent {
  private readonly reservations = inject(ReservationPersService);
  private readonly searches = inject(NextTripPersService);
  private readonly newSearch = inject(NewBookingSearchService);
  private readonly translate = inject(TranslateService);
  protected readonly search = inject(CrossingSearchService);
  protected readonly choice = inject(CrossingChoiceService);
  protected readonly paid = inject(PaidLegsService);

  readonly direction = input.required<TripLeg>();
  /** Names of the places between which the leg was searched. */
  readonly from = input.required<string>();
  readonly to = input.required<string>();

  readonly goToSearch = output<void>();
  readonly goToSearchWithoutBonus = output<void>();
  /** The traveller gives the chosen crossing up. */
  readonly modify = output<void>();

  protected readonly orientation = computed(
    () => `CONFIRMATION.TRAVEL_ROUTES.TEXT_${this.direction() === 'ida' ? 2 : 3}`,
  );

  private readonly days = computed(() => daysOf(this.search.days() ?? [], this.direction()));
  private readonly day = linkedSignal(() => askedDay(this.days()));
  protected readonly isRange = computed(() => isRangeOfDays(this.search.days() ?? []));
  protected readonly crossings = computed(() => {
    const { residencia } = this.criteria();
    return listedCrossings(overnightFirst(this.day()?.travel.trayectos ?? []))
      .filter(({ puertoOrigen, puertoDestino }) =>
        isSoldTo(residencia, puertoOrigen, puertoDestino),
      )
      .map((sailing) => this.paid.withBookedPlace(sailing));
  });

  protected readonly awaited = computed(() => ({
    ...awaited,
    puertoOrigenCompleto: this.from(),
    puertoDestinoCompleto: this.to(),
  }));
  private readonly drawn = drawnInTurn(() => (this.search.days() ? 2 : 0));
  /** As many crossings as a phone shows at first. The return begins below them. */
  protected readonly inSight = computed(() => (this.direction() === 'ida' ? 4 : 1));
  /** What is in sight stands first, then all others: one by one they would take twice the time. */
  protected readonly shown = computed(() =>
    this.drawn() > 1 ? this.crossings() : this.crossings().slice(0, this.inSight()),
  );
  protected readonly prices = computed<readonly PriceDay[]>(() =>
    this.days().map((day) => ({
      date: day.date,
      price: day.price,
      selected: day === this.day(),
    })),
  );
  /** Without a vehicle the first crossing of the list is sold for the whole day. */
  protected readonly hasOpenTicket = computed(() => {
    const [first] = this.crossings();
    return first !== undefined && isSoldDirectly(first) && !this.searches.vehicle().counter;
  });
  protected readonly news = computed(() => {
    if (this.isChosen() || this.search.hasFailed()) return '';
    const way = this.translate.instant(this.orientation());
    const news = this.search.days()
      ? this.translate.instant('ACCOMMODATION.FOUND', { count: this.crossings().length })
      : this.translate.instant('ACCOMMODATION.SEARCHING');
    return `${way}. ${news}`;
  });
  protected readonly isAgeDiscount = computed(() => this.criteria().bonus === ageBenefitCode);

  private readonly criteria = this.searches.planning;
  private readonly reservation = this.reservations.reservation;
  protected readonly summary = this.searches.nextTrip;
  protected readonly isOpen = computed(() => this.reservations.getIsOpen()[this.direction()]);
  protected readonly isChosen = computed(() => this.choice.isChosen()[this.direction()]);
  protected readonly chosen = computed(() => {
    const leg = this.reservation()[this.direction()];
    const isPrivateRoom = this.direction() === 'ida' && leg.accommodation === AccommodationCode.CVM;
    const language = currentLanguage(this.translate);
    return {
      ...leg,
      duration: shownDuration(leg.duration ?? ''),
      date: DateUtils.formatToFormat(leg.departureDate, 'DD/MM/YYYY', 'D MMMM', language) ?? '',
      accommodation: isPrivateRoom
        ? this.translate.instant('ACCOMMODATION.MODAL.PRIVATE')
        : leg.nameAccommodation,
      price: fareToPay(leg)?.importeTarifa ?? null,
    };
  });
  protected readonly rate$ = this.reservations.reservationTrip$.pipe(
    map((reservation) => reservation[this.direction()].rates[0] ?? null),
    distinctUntilChanged(),
  );

  constructor() {
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterRenderEffect(() => {
      this.choice.isChosen();
      // The crossings of both legs have moved.
      ignoreHastyTaps(element);
    });
  }

  protected showDay({ date }: PriceDay): void {
    this.day.set(this.days().find((day) => day.date === date));
    // All that is told and asked from now on is about this day.
    this.newSearch.chooseDay(this.direction(), date);
  }
}
