import { DestroyRef, inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { distinctUntilChanged, map } from 'rxjs';
import type { LegCheckout } from '../../booking/reservation/reservation';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';

type Part = 'passengers' | 'pets' | 'vehicles';

/** Travellers, pets or vehicles as a section of the page keeps them in the booking. */
interface CheckoutList<P extends Part> {
  readonly items: Signal<LegCheckout[P]>;
  save(items: LegCheckout[P]): void;
  /**
   * Nobody types a long form twice: a section that is left unsaved is found again as it was. What it
   * gives then may be incomplete.
   */
  keepDraft(unsaved: () => LegCheckout[P] | undefined): void;
}

export function checkoutList<P extends Part>(part: P): CheckoutList<P> {
  const reservations = inject(ReservationPersService);
  const destroyRef = inject(DestroyRef);
  const current = () => reservations.reservationTripActual.ida.checkout[part];
  let known = current();

  const save = (items: LegCheckout[P]) => {
    const { passengers = [], pets = [], vehicles = [] }: Partial<LegCheckout> = { [part]: items };
    if (part === 'passengers') {
      reservations.clearPassangerInfo('ida');
      reservations.setAddPassenger(passengers, 'ida');
    } else if (part === 'pets') {
      reservations.clearPets('ida');
      reservations.setAddPets(pets, 'ida');
    } else {
      reservations.clearVehicles('ida');
      reservations.setAddVehicles(vehicles, 'ida');
    }
    known = current();
  };

  return {
    items: toSignal(
      reservations.reservationTrip$.pipe(
        map(({ ida }) => ida.checkout[part]),
        distinctUntilChanged(),
      ),
      { requireSync: true },
    ),
    save,
    keepDraft: (unsaved) =>
      destroyRef.onDestroy(() => {
        const items = unsaved();
        // By now the store may hold another booking, or none: that one gets nothing of this.
        if (items && current() === known) save(items);
      }),
  };
}
