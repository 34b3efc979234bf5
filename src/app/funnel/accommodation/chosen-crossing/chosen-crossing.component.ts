import { AsyncPipe } from '@angular/common';
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Observable } from 'rxjs';
import { isCamarote } from '../../../booking/codes/accommodation-codes';
import { VehicleTypeCode } from '../../../booking/codes/vehicle-codes';
import type { Rate } from '../../../booking/reservation/rate';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { isPromotionalFare } from '../../../booking/rules/fares';
import { isIbizaFormentera } from '../../../booking/rules/routes';
import { shownDuration } from '../../../booking/rules/trip-times';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import {
  crossingName,
  CrossingTimesComponent,
} from '../../../booking-view/crossing-times/crossing-times.component';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { RenderPricePipe } from '../../../ui-kit/price/render-price.pipe';
import { MarkedPipe } from '../../../ui-kit/punctuation/marked.pipe';
import { AboutPipe } from '../../../ui-kit/spoken/about.pipe';

/** Takes the place of a leg's crossings once one of them is chosen, until it is given up again. */
@Component({
  selector: 'corvenna-hour-price-selected',
  imports: [
    AboutPipe,
    AsyncPipe,
    CrossingTimesComponent,
    IconComponent,
    MarkedPipe,
    RenderPricePipe,
    TranslatePipe,
  ],
  templateUrl: './chosen-crossing.component.html',
  styleUrl: './chosen-crossing.component.scss',
  host: { class: 'card', role: 'group', '[attr.aria-label]': 'crossingName(crossing())' },
})
export class ChosenCrossingComponent {
  private readonly reservations = inject(ReservationPersService);
  private readonly searches = inject(NextTripPersService);

  readonly departureHour = input('');
  readonly arrivalHour = input('');
  /** Duration of the crossing, as shown. */
  readonly time = input('');
  readonly originPlace = input('');
  readonly destinationPlace = input('');
  readonly price = input<number | null>(null);
  readonly seatTypeDescription = input('');
  readonly passenger = input('');
  readonly date = input('');
  /** The chosen fare. */
  readonly rate$ = input.required<Observable<Rate | null>>();
  /** A ticket for any hour of the day. */
  readonly open = input(false);
  readonly isGoing = input(false);
  /** What was paid for the booking covers it. */
  readonly isKept = input(false);
  readonly modify = output<void>();

  private readonly reservation = this.reservations.reservation;
  private readonly search = this.searches.nextTrip;
  private readonly criteria = this.searches.planning;
  private readonly isAddingReturn = computed(
    () => this.reservations.getModifyinbReservation().addingReturnTrip,
  );

  protected readonly crossingName = crossingName;
  protected readonly isPromotionalFare = isPromotionalFare;
  /** The way out of a stored booking to which the way back is being added. */
  protected readonly isFixed = computed(() => this.isGoing() && this.isAddingReturn());
  protected readonly leg = computed(() => this.reservation()[this.isGoing() ? 'ida' : 'vuelta']);
  private readonly told = computed(() => (this.isFixed() ? this.booked() : this.chosen()));
  protected readonly isAllDay = computed(() => {
    const { codigoOrigen, codigoDestino } = this.criteria();
    const isSoldAllDay = isIbizaFormentera(codigoOrigen, codigoDestino);
    return this.open() || (this.told().arrivalsHour === '00:00' && isSoldAllDay);
  });
  protected readonly crossing = computed(() => ({
    ...this.told(),
    ...(this.isAllDay() && { departureHour: '', arrivalsHour: '' }),
  }));
  /** Of a stored booking only the code tells. */
  protected readonly isCabin = computed(
    () => this.leg().isCabin ?? isCamarote(this.leg().accommodation),
  );
  protected readonly vehicle = computed(() => this.search().vehicle);
  protected readonly isCaravan = computed(() => this.criteria().vehiculo === VehicleTypeCode.x1);

  private chosen() {
    const { departureDate, arrivalsDate } = this.leg();
    return {
      departureDate,
      arrivalsDate,
      from: this.originPlace(),
      to: this.destinationPlace(),
      departureHour: this.departureHour(),
      arrivalsHour: this.arrivalHour(),
      duration: this.time(),
      date: this.isAddingReturn() ? this.reservation().vuelta.arrivalsDate : this.date(),
    };
  }

  private booked() {
    const { ida } = this.reservation();
    return { ...ida, duration: shownDuration(ida.duration ?? ''), date: ida.arrivalsDate };
  }
}
