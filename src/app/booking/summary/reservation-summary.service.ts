import { inject, Service } from '@angular/core';
import { combineLatest, map, type Observable } from 'rxjs';
import { StorageService } from '../../core/storage/storage.service';
import { ReservationPersService } from '../reservation/reservation-pers.service';
import { travelsFree } from '../rules/party';
import { NextTripPersService } from '../search/next-trip-pers.service';

/** What a booking costs: the footer, the price summary and the checkout show the same. */
@Service()
export class ReservationSummaryService {
  private readonly reservations = inject(ReservationPersService);
  private readonly searches = inject(NextTripPersService);
  private readonly storage = inject(StorageService);

  /** Of a new booking, with what the traveller adds for cleaner fuel. */
  getReservationTotal(): Observable<number> {
    return combineLatest([
      this.reservations.reservationTotal$,
      this.searches.nextTripPlanning$,
      this.storage.getColaborateGNL(),
    ]).pipe(
      map(([total, search, contribution]) =>
        travelsFree(search) ? 0 : total + (contribution ?? 0),
      ),
    );
  }
}
