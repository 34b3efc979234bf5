import { inject, Service } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { AccommodationCode } from '../../../booking/codes/accommodation-codes';
import {
  type BookedCrossings,
  BookedCrossingsService,
} from '../../../booking/planning/booked-crossings.service';
import type { Rate } from '../../../booking/reservation/rate';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { euros } from '../../../booking/reservation/reservation-totals';
import { ChangeSessionService } from '../../../booking/session/change-session.service';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { StorageService } from '../../../core/storage/storage.service';

/** Added ones, or booked and added ones. */
export interface Places {
  readonly adultos: number;
  readonly menores: number;
  readonly bebes: number;
}

/** There is room for more people. */
export interface FoundPlaces {
  /** What one of each kind pays for all crossings. */
  readonly prices: Places;
  readonly ida: Rate;
  readonly vuelta?: Rate;
}

/** More people on the crossings of a stored booking, with its accommodation and flexibility. */
@Service()
export class AddedPassengersService {
  private readonly changes = inject(ChangeSessionService);
  private readonly crossings = inject(BookedCrossingsService);
  private readonly reservations = inject(ReservationPersService);
  private readonly searches = inject(NextTripPersService);
  private readonly storage = inject(StorageService);

  get booked(): Places {
    const booked = this.reservations.reservationChangeActual?.plazas;
    const { adultos, menores, bebes } = booked ?? { adultos: 0, menores: 0, bebes: 0 };
    return { adultos: Number(adultos), menores: Number(menores), bebes: Number(bebes) };
  }

  /** For one more of each kind; null when nobody can be added. */
  findPrices(): Observable<FoundPlaces | null> {
    const { ida, vuelta } = this.reservations.reservationTripActual;
    const isForAdults = [ida, vuelta].some(
      ({ accommodation }) => accommodation === AccommodationCode.NOADULTS,
    );
    const others = isForAdults ? 0 : 1;
    return this.find({ adultos: 1, menores: others, bebes: others });
  }

  /** For all who are to be added. */
  find({ adultos, menores, bebes }: Places): Observable<FoundPlaces | null> {
    const people = { adultos: `${adultos}`, menores: `${menores}`, bebes: `${bebes}` };
    return this.crossings
      .find({ ...people, ...withoutVehicle, mascotasGrandes: '', mascotasPequenas: '' })
      .pipe(map((found) => (found.isSold ? placesOf(found) : null)));
  }

  /** The checkout asks for the data of those who are added, and takes their price. */
  join(added: Places, found: FoundPlaces, passenger: string): void {
    // Whoever comes back to the checkout finds what they have typed there before.
    const { joined } = this.reservations.getModifyinbReservation();
    const typed = joined ? this.reservations.reservationTripActual.ida.checkout.passengers : [];
    this.changes.leave();
    // The total counts what the booking gives for cleaner fuel anew.
    const contribution = this.storage.getColaborateGNLSync() ?? 0;
    this.reservations.setJoiningPassengers(totalOf(added, found) - contribution, found);
    this.reservations.setAddPassenger(typed, 'ida');
    this.searches.updateSearch({
      nextTrip: { passenger },
      planning: {
        adultos: String(added.adultos),
        menores: String(added.menores),
        bebes: String(added.bebes),
        mascotasGrandes: '0',
        mascotasPequenas: '0',
      },
    });
  }
}

const withoutVehicle = {
  vehiculo: '',
  marca: '',
  modelo: '',
  longitudVehiculo: '',
  nombreVehiculo: '',
  numVehiculos: 0,
  alturaVehiculo: 'N',
};

export const totalOf = (places: Places, { prices }: FoundPlaces): number =>
  euros(
    places.adultos * prices.adultos + places.menores * prices.menores + places.bebes * prices.bebes,
  );

/** The way out carries the emissions of all crossings. */
function placesOf({ ida, vuelta }: BookedCrossings): FoundPlaces | null {
  if (!ida) return null;
  const { fare } = ida;
  const back = vuelta?.fare;
  const prices = {
    adultos: fare.tarifaAdulto + fare.cpeAdulto + (back?.tarifaAdulto ?? 0),
    menores: fare.tarifaMenor + fare.cpeMenor + (back?.tarifaMenor ?? 0),
    bebes: fare.tarifaBebe + fare.cpeBebe + (back?.tarifaBebe ?? 0),
  };
  return { prices, ida: fare, vuelta: back };
}
