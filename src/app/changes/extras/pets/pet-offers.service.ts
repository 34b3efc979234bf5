import { inject, Service, signal } from '@angular/core';
import { finalize, type Observable, tap } from 'rxjs';
import type { TripLeg } from '../../../booking/codes/trip-codes';
import type { AdditionalService } from '../../../booking/extras/additional-service';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { isPetPlace } from '../../../booking-view/extras/pets/pet-places';
import { type LegOffers, LegOffersService, noOffers } from '../leg-offers.service';

/** Where pets can travel on the booked crossings: their menu asks, the pages behind it wait. */
@Service()
export class PetOffersService {
  private readonly offers = inject(LegOffersService);
  private readonly reservations = inject(ReservationPersService);

  private readonly awaited = signal(false);
  readonly isAwaited = this.awaited.asReadonly();

  /** What another booking was offered is forgotten at once: its prices don't hold for this one. */
  load(): Observable<LegOffers> {
    this.hold(noOffers);
    this.awaited.set(true);
    return this.offers.ask().pipe(
      tap((offers) => this.hold(offers)),
      finalize(() => this.awaited.set(false)),
    );
  }

  on(leg: TripLeg): readonly AdditionalService[] {
    const offered =
      leg === 'ida'
        ? this.reservations.additionalServicesChangesGoingActual
        : this.reservations.additionalServicesChangesReturnActual;
    return offered.filter(isPetPlace);
  }

  private hold({ ida, vuelta }: LegOffers): void {
    this.reservations.setAddionalServicesChangeGoing(ida);
    this.reservations.setAddionalServicesChangeReturn(vuelta);
  }
}
