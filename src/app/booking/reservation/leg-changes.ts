import type { TripLeg } from '../codes/trip-codes.ts';
import type { AdditionalService } from '../extras/additional-service.ts';
import type { LegCheckout, LegExtras, Reservation, ReservationLeg } from './reservation.ts';

// New objects along the changed path, all others stay. Signals compare by identity: a leg edited in
// place would not reach the screens that show it.

export function changeLeg(
  reservation: Reservation,
  leg: TripLeg,
  change: Partial<ReservationLeg>,
): Reservation {
  return { ...reservation, [leg]: { ...reservation[leg], ...change } };
}

export function changeExtra(
  reservation: Reservation,
  leg: TripLeg,
  change: Partial<LegExtras>,
): Reservation {
  return changeLeg(reservation, leg, { extra: { ...reservation[leg].extra, ...change } });
}

export function changeCheckout(
  reservation: Reservation,
  leg: TripLeg,
  change: Partial<LegCheckout>,
): Reservation {
  return changeLeg(reservation, leg, { checkout: { ...reservation[leg].checkout, ...change } });
}

export function changeUnits(
  reservation: Reservation,
  leg: TripLeg,
  change: (units: readonly AdditionalService[]) => readonly AdditionalService[],
): Reservation {
  const { additionalService } = reservation[leg].extra;
  return changeExtra(reservation, leg, { additionalService: change(additionalService) });
}
