import { NumberUtils } from '../../core/utilities/number-utils.ts';
import { FlexibilityCode } from '../codes/accommodation-codes.ts';
import { isContribution } from '../codes/extra-codes.ts';
import type { AdditionalService } from '../extras/additional-service.ts';
import type { Rate } from './rate.ts';
import type { Reservation, ReservationLeg } from './reservation.ts';

export const euros = (amount: number | null | undefined) => NumberUtils.getNumberFixed(amount, 2);

/** The fare that a new booking pays for a leg. A mini fare is never an upgrade. */
export function fareToPay({ rates, extra }: ReservationLeg): Rate | undefined {
  const upgraded = extra.rate && extra.rate.codFlexibilidad !== FlexibilityCode.f2;
  return upgraded ? extra.rate : rates[0];
}

/** What a fare of a search with pets holds for them, until they are extras of their own. */
export const petsInFare = (rate: Rate, bigPets: number, smallPets: number): number =>
  rate.isPetCalculated
    ? 0
    : (rate.tarifaMascotaGrande ?? 0) * bigPets + (rate.tarifaMascotaPequena ?? 0) * smallPets;

const chosenLegs = ({ ida, vuelta }: Reservation) =>
  [ida, vuelta].filter(({ enableJourney }) => enableJourney);

/** Emission surcharge of the whole booking. Each chosen fare brings its own. */
export function emissionCharge(reservation: Reservation): number {
  const charges = chosenLegs(reservation).map(({ rates }) => rates[0]?.importeCpe ?? 0);
  return euros(
    reservation.importesTotales.importeCpe || charges.reduce((sum, charge) => sum + charge, 0),
  );
}

const INSURANCE_SHARE = 0.0387;

/** What it costs to insure the trip as it is chosen. Not rounded: only the total is. */
export function insurancePrice(reservation: Reservation): number {
  const fares = chosenLegs(reservation).map((leg) => fareToPay(leg)?.importeTarifa ?? 0);
  const surcharge = fareToPay(reservation.ida)?.importeCpe ?? 0;
  return fares.reduce((sum, fare) => sum + fare, surcharge) * INSURANCE_SHARE;
}

/** Null for a leg that was never chosen. */
export interface ReservationTotals {
  readonly booking: number;
  readonly ida: number | null;
  readonly vuelta: number | null;
}

/**
 * A leg that isn't chosen keeps the total it had last. A booking under change has no total of its own
 * here: what is to be paid then depends on what was booked.
 */
export function totalsOf(
  reservation: Reservation,
  last: ReservationTotals,
  isModification: boolean,
): ReservationTotals {
  const { ida, vuelta } = reservation;
  const fareOf = (leg: ReservationLeg) =>
    (isModification ? leg.rates[0] : fareToPay(leg))?.importeTarifa ?? 0;
  const fares = chosenLegs(reservation).reduce((sum, leg) => sum + fareOf(leg), 0);
  const total = fares + emissionCharge(reservation) + sumExtras(reservation);
  return {
    booking: isModification ? 0 : euros(total),
    ida: euros(ida.enableJourney ? fareOf(ida) : last.ida),
    vuelta: euros(vuelta.enableJourney ? fareOf(vuelta) : last.vuelta),
  };
}

/** For whoever travels free: pets, extras and the insurance are paid all the same. */
export function totalWithoutFares(
  reservation: Reservation,
  bigPets: number,
  smallPets: number,
): number {
  const pets = chosenLegs(reservation).map((leg) => {
    const fare = fareToPay(leg);
    return fare ? petsInFare(fare, bigPets, smallPets) : 0;
  });
  return euros(pets.reduce((sum, price) => sum + price, sumExtras(reservation)));
}

/** Extras and insurance of both legs. Parking counts through its own service. */
function sumExtras({ ida, vuelta }: Reservation): number {
  const extras = [...ida.extra.additionalService, ...vuelta.extra.additionalService];
  return euros(priceOf(extras) + ida.extra.travelInsurance + vuelta.extra.travelInsurance);
}

export const priceOf = (units: readonly AdditionalService[]): number =>
  euros(units.filter((unit) => !isContribution(unit)).reduce((sum, { precio }) => sum + precio, 0));

/** A stored booking has the amounts of both legs in each of its fares: they count once. */
export function vehicleAmount({ ida, vuelta }: Reservation, isTwoWay: boolean): number {
  const legs = isTwoWay && vuelta.enableJourney ? [ida, vuelta] : [ida];
  return legs.reduce((sum, leg) => {
    const fare = fareToPay(leg);
    if (!fare) return sum;
    return sum + fare.tarifaVehiculo + fare.tarifaRemolque + fare.cpeVehiculo + fare.cpeRemolque;
  }, 0);
}
