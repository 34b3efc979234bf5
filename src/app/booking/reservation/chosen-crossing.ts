import { YesNo } from '../codes/booking-codes.ts';
import type { TripLeg } from '../codes/trip-codes.ts';
import { onCrossing } from '../extras/extra-day.ts';
import type { AccommodationOffer, Sailing } from '../planning/planning-day.ts';
import { noExtras } from './default-reservation.ts';
import { changeExtra, changeLeg, changeUnits } from './leg-changes.ts';
import type { Rate } from './rate.ts';
import type { Reservation, ReservationLeg } from './reservation.ts';
import { euros, insurancePrice, petsInFare } from './reservation-totals.ts';
import { sharedCabinNames } from './shared-cabins.ts';

/** What the legs cost once they are priced anew. */
export interface NewPrices {
  readonly ida?: LegPrices;
  readonly vuelta?: LegPrices;
}

export interface LegPrices {
  readonly rates: readonly Rate[];
  /** The more flexible fare chosen in place of the first one; none when it isn't sold any more. */
  readonly upgrade?: Rate;
}

/** The first fare of the offer is the chosen one. */
export function takeCrossing(
  reservation: Reservation,
  leg: TripLeg,
  offer: AccommodationOffer,
  sailing: Sailing,
): Reservation {
  const taken = changeLeg(reservation, leg, {
    from: sailing.puertoOrigenCompleto,
    to: sailing.puertoDestinoCompleto,
    accommodation: offer.codAcomodacion,
    nameAccommodation: offer.tipoNombre,
    sharedCabins: sharedCabinNames(sailing.acomodaciones),
    isCabin: offer.camarote === YesNo.si,
    departureDate: sailing.fechaSalida,
    departureHour: sailing.horaSalida,
    arrivalsDate: sailing.fechaLlegada,
    arrivalsHour: sailing.horaLlegada,
    duration: sailing.duracion,
    boat: sailing.buque,
    tipoBuque: sailing.tipoBuque,
    codBuque: sailing.codigoBuque,
    destinationPort: sailing.puertoDestino,
    originPort: sailing.puertoOrigen,
    enableJourney: true,
  });
  return takeExtrasAlong(taken, leg);
}

/** What is booked for a leg takes the place of what was chosen, at the fare that was paid. */
export function keepBooked(
  reservation: Reservation,
  leg: TripLeg,
  booked: ReservationLeg,
): Reservation {
  const { extra, checkout, points } = reservation[leg];
  const kept = { ...booked, extra, checkout, points, enableJourney: true };
  return takeExtrasAlong({ ...reservation, [leg]: kept }, leg);
}

/** What was bought before sails along. */
function takeExtrasAlong(reservation: Reservation, leg: TripLeg): Reservation {
  const { departureDate: fecha, departureHour: hora } = reservation[leg];
  return changeUnits(reservation, leg, (units) =>
    units.map((unit) => onCrossing(unit, { fecha, hora })),
  );
}

export function takeFares(
  reservation: Reservation,
  leg: TripLeg,
  { rates, upgrade }: LegPrices,
): Reservation {
  const priced = changeLeg(reservation, leg, { rates });
  return changeExtra(priced, leg, { rate: upgrade });
}

/**
 * Both legs and the insurance at once: no total ever holds one of them at its old price. A stored booking stays
 * insured for what was paid.
 */
export function takePrices(
  reservation: Reservation,
  { ida, vuelta }: NewPrices,
  isModification: boolean,
): Reservation {
  const going = ida ? takeFares(reservation, 'ida', ida) : reservation;
  const priced = vuelta ? takeFares(going, 'vuelta', vuelta) : going;
  const isInsuredAnew = !isModification && reservation.ida.extra.travelInsurance > 0;
  return isInsuredAnew
    ? changeExtra(priced, 'ida', { travelInsurance: insurancePrice(priced) })
    : priced;
}

/**
 * The traveller chooses the crossing of a leg anew. A fare upgrade holds for both legs or none. What
 * is booked and paid for comes along to the new crossing.
 */
export function reopenLeg(
  reservation: Reservation,
  leg: TripLeg,
  isModification: boolean,
): Reservation {
  const { extra } = reservation[leg];
  const reopened = changeLeg(reservation, leg, {
    nameAccommodation: '',
    accommodation: '',
    arrivalsHour: '',
    departureHour: '',
    enableJourney: false,
    extra: isModification ? extra : noExtras,
  });
  return changeExtra(changeExtra(reopened, 'ida', { rate: undefined }), 'vuelta', {
    rate: undefined,
  });
}

/** A one-way booking has the price of its only leg. */
export function keepBookedLeg(reservation: Reservation): Reservation {
  const { rates, extra } = reservation.ida;
  return changeLeg(reservation, 'ida', {
    enableJourney: true,
    rates: extra.rate ? [extra.rate] : rates,
  });
}

/** The fares of a search with pets include them: takes their share out of every fare of a leg, once. */
export function takePetsOutOfFares(
  reservation: Reservation,
  leg: TripLeg,
  bigPets: number,
  smallPets: number,
): Reservation {
  const { rates, extra } = reservation[leg];
  const takeOut = (rate: Rate) => withoutPets(rate, bigPets, smallPets);
  return changeLeg(reservation, leg, {
    rates: rates.map(takeOut),
    extra: { ...extra, rate: extra.rate && takeOut(extra.rate) },
  });
}

export const withoutPets = (rate: Rate, bigPets: number, smallPets: number): Rate => ({
  ...rate,
  importeTarifa: euros(rate.importeTarifa - petsInFare(rate, bigPets, smallPets)),
  isPetCalculated: true,
});
