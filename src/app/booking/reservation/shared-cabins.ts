import type { AccommodationOffer } from '../planning/planning-day.ts';
import { SharedCabinByGender } from '../codes/traveller-codes.ts';
import { changeLeg } from './leg-changes.ts';
import type { CheckoutPassenger, Reservation } from './reservation.ts';

export const isSharedCabin = (accommodation: string): boolean =>
  Object.values(SharedCabinByGender).includes(accommodation);

/** The shared cabins are for one sex each: whose bed it is decides. */
export const cabinFor = (
  accommodation: string,
  holder: Pick<CheckoutPassenger, 'sex'> | undefined,
): string =>
  (isSharedCabin(accommodation) && holder && SharedCabinByGender[holder.sex]) || accommodation;

/** What they are called on a ship, by their codes. */
export const sharedCabinNames = (
  offers: readonly AccommodationOffer[],
): Readonly<Record<string, string>> =>
  Object.fromEntries(
    offers
      .filter(({ codAcomodacion }) => isSharedCabin(codAcomodacion))
      .map(({ codAcomodacion, tipoNombre }) => [codAcomodacion, tipoNombre]),
  );

/** Whoever chose the cabin before the first traveller was known reads the name of the one they get. */
export function withOwnCabins(reservation: Reservation): Reservation {
  const [holder] = reservation.ida.checkout.passengers;
  return (['ida', 'vuelta'] as const).reduce((booked, leg) => {
    const { accommodation: chosen, sharedCabins } = booked[leg];
    const accommodation = cabinFor(chosen, holder);
    const nameAccommodation = sharedCabins?.[accommodation];
    return accommodation === chosen || !nameAccommodation
      ? booked
      : changeLeg(booked, leg, { accommodation, nameAccommodation });
  }, reservation);
}
