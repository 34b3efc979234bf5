import { inject, Service } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { map, type Observable } from 'rxjs';
import { MidnightDepartureHours } from '../../../booking/codes/ship-codes';
import { TripType } from '../../../booking/codes/trip-codes';
import { vehicleCodeOfCard, vehicleKindOfCard } from '../../../booking/codes/vehicle-kinds';
import { NewBookingSearchService } from '../../../booking/search/new-booking-search.service';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { BookingSessionService } from '../../../booking/session/booking-session.service';
import type { VehicleDispoLevel, VehicleDispoTrip } from '../../../core/quayline/card-requests';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import { UserCardsService } from '../../../core/quayline/user-cards.service';
import { DateUtils } from '../../../core/utilities/date-utils';

/** From one island to the other, by the codes of their ports. */
export type IslandRoute = readonly [from: string, to: string];

/** A crossing between the islands, and how likely a vehicle finds space on it. */
export interface SpaceOnCrossing {
  readonly from: string;
  readonly to: string;
  readonly departureHour: string;
  readonly arrivalsHour: string;
  readonly duration: string;
  readonly level: VehicleDispoLevel;
}

/** Tells how full the ships between the islands are, and leads to a booking for whoever wants to be sure. */
@Service()
export class VehicleSpaceService {
  private readonly cards = inject(UserCardsService);
  private readonly session = inject(BookingSessionService);
  private readonly search = inject(NewBookingSearchService);
  private readonly searches = inject(NextTripPersService);
  private readonly navigation = inject(NavController);

  /** Of a day, `DD/MM/YYYY`. */
  crossings(
    card: QuaylineCard,
    [origin, destination]: IslandRoute,
    date: string,
  ): Observable<readonly SpaceOnCrossing[]> {
    const request = {
      adults: 1,
      origin,
      destination,
      kids: 0,
      babies: 0,
      brand: card.vehicleBrand,
      sistema: 'XMLA2',
      residencia: card.bonusResidence ? 'R' : 'P',
      model: card.vehicleModel,
      date,
      numVehicles: 1,
      vehicleType: 'T1',
    };
    return this.cards
      .getDispoDataVehicle(request)
      .pipe(map(({ trips = [] }) => trips.map(crossingOf).filter(isReal)));
  }

  /** Searches for a crossing with the vehicle, there and on this day only. */
  reserve(card: QuaylineCard, route: IslandRoute, date: string): void {
    const { vehicleType, vehicleBrand, vehicleModel, vehicleLicense } = card;
    this.session.startNewSearch();
    this.search.choosePorts(...route);
    this.search.chooseTripType(TripType.ida);
    this.search.chooseDates(DateUtils.parseDateAltaFormat(date)!);
    this.search.choosePassengers({ nAdults: 1, nChildren: 0, nBabies: 0, nYoung: 0, nOldsen: 0 });
    this.search.chooseVehicle({
      kind: vehicleKindOfCard(vehicleType).kind,
      code: vehicleCodeOfCard(vehicleType),
      mark: vehicleBrand,
      model: vehicleModel,
    });
    const names = [vehicleBrand, vehicleModel, vehicleLicense].filter(Boolean);
    this.searches.updateNextTrip({ vehicle: `1 ${names.join(' - ')}` });
    void this.navigation.navigateRoot('/trip-resume');
  }
}

function crossingOf(trip: VehicleDispoTrip): SpaceOnCrossing {
  return {
    from: trip.origen,
    to: trip.destino,
    departureHour: hourText(trip.horaSalida),
    arrivalsHour: hourText(trip.horaLlegada),
    duration: trip.duracion,
    level: trip.vehicleDispoLevel,
  };
}

/** "930" is half past nine in the morning. */
const hourText = (hour: string) => DateUtils.formatHourFromString(String(hour).padStart(4, '0'))!;

/** Tickets for the whole day stand in the timetable as a ship at midnight. */
const isReal = ({ departureHour, arrivalsHour }: SpaceOnCrossing) =>
  ![departureHour, arrivalsHour].some((hour) => MidnightDepartureHours.includes(hour));

/** The key of what to tell. */
export const levelText = (level: VehicleDispoLevel): string =>
  `DISPO_VEHICLE.${level === 'GREEN' ? 'PROBABILITY' : 'NO_PROBABILITY'}`;
