import { inject, type ResourceRef, Service } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { forkJoin, type Observable, of } from 'rxjs';
import type { AdditionalService } from '../../booking/extras/additional-service';
import { AdditionalServicesService } from '../../booking/extras/additional-services.service';
import { extrasRequest } from '../../booking/extras/extras-offer';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';

export interface LegOffers {
  readonly ida: readonly AdditionalService[];
  /** Empty unless the trip is two-way. */
  readonly vuelta: readonly AdditionalService[];
}

export const noOffers: LegOffers = { ida: [], vuelta: [] };

/** What can be added to the crossings of the booking that is being changed. */
@Service()
export class LegOffersService {
  private readonly client = inject(AdditionalServicesService);
  private readonly reservations = inject(ReservationPersService);
  private readonly searches = inject(NextTripPersService);

  /** Menus are asked for with the beginning of the return fare's code. */
  ask(returnFareLength?: number): Observable<LegOffers> {
    const { ida, vuelta } = this.reservations.reservationTripActual;
    const back = extrasRequest(vuelta);
    const tarifa = back.tarifa.slice(0, returnFareLength);
    return forkJoin({
      ida: this.client.getAdditionalServices(extrasRequest(ida)),
      vuelta: this.searches.isTwoWay
        ? this.client.getAdditionalServices({ ...back, tarifa })
        : of([]),
    });
  }

  /** For a page, which tells what fails itself. */
  follow(returnFareLength?: number): ResourceRef<LegOffers | undefined> {
    return rxResource({ stream: () => this.ask(returnFareLength) });
  }
}
