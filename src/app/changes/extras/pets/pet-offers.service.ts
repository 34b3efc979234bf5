import { inject, Service, signal } from '@angular/core';
import { finalize, type Subscription } from 'rxjs';
import type { TripLeg } from '../../../booking/codes/trip-codes';
import type { AdditionalService } from '../../../booking/extras/additional-service';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import type { AskedOffer } from '../../../booking-view/extras/no-extras.component';
import { isPetPlace } from '../../../booking-view/extras/pets/pet-places';
import { type LegOffers, LegOffersService, noOffers } from '../leg-offers.service';

/** Where pets can travel on the booked crossings: their menu asks, the pages behind it wait. */
@Service()
export class PetOffersService implements AskedOffer {
  private readonly offers = inject(LegOffersService);
  private readonly reservations = inject(ReservationPersService);

  private asking: Subscription | undefined;
  readonly isLoading = signal(false);
  readonly error = signal<unknown>(undefined);

  /** What another booking was offered is forgotten at once: its prices don't hold for this one. */
  reload(): void {
    this.asking?.unsubscribe();
    this.hold(noOffers);
    this.error.set(undefined);
    this.isLoading.set(true);
    this.asking = this.offers
      .ask()
      .pipe(finalize(() => this.isLoading.set(false)))
      .subscribe({
        next: (offers) => this.hold(offers),
        error: (error: unknown) => this.error.set(error),
      });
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
