import { RateCode } from '../codes/accommodation-codes.ts';
import type { TripLeg } from '../codes/trip-codes.ts';
import type { Rate } from '../reservation/rate.ts';
import type { Reservation } from '../reservation/reservation.ts';

const normalCodes: readonly string[] = [RateCode.nor, RateCode.rtn, RateCode.opn];

export const isNormalFare = ({ codTarifa }: Pick<Rate, 'codTarifa'>) =>
  normalCodes.includes(codTarifa);

/** An offer. A leg without a chosen fare has an empty code: neither normal nor an offer. */
export const isPromotionalFare = (rate: Rate) => rate.codTarifa !== '' && !isNormalFare(rate);

/** Not every promotional fare is advertised on the accommodation cards. */
export const isAdvertisedOffer = (rate: Rate) =>
  isPromotionalFare(rate) && rate.codTarifa !== RateCode.jiv;

/** Key of what the fare of a flexibility is called; none for one without a name. */
export const fareNameKey = (flexibility = ''): string | undefined =>
  /^F[0-2]$/.test(flexibility)
    ? `COMMON.MODALS.MODAL_DETAIL_RESERVATION.RATES.${flexibility}`
    : undefined;

/** The company writes "F1" there and "F2" back as "F12". */
export const flexibilityOf = (going: Rate | undefined, back: Rate | undefined): string =>
  `${going?.codFlexibilidad ?? ''}${back?.codFlexibilidad.slice(1) ?? ''}`;

/** Makes the cheapest normal fare the chosen one. */
export function normalFaresFirst(rates: readonly Rate[]): readonly Rate[] {
  return [...normalFaresByPrice(rates), ...rates.filter((rate) => !isNormalFare(rate))];
}

/** Keeps a leg on its offer when it is priced anew. */
export function promotionalFaresFirst(rates: readonly Rate[]): readonly Rate[] {
  const promotional = rates.filter((rate) => !isNormalFare(rate));
  return [...promotional.reverse(), ...normalFaresByPrice(rates)];
}

/**
 * The fare at which what was booked is sold by now. An offer may have ended, and the cheapest fares may be
 * gone: then it is the normal fare that is as flexible, or else the cheapest that is more so.
 */
export function fareLike(
  { codFlexibilidad, codTarifa }: Rate,
  rates: readonly Rate[],
): Rate | undefined {
  const isAsFlexible = (rate: Rate) => rate.codFlexibilidad === codFlexibilidad;
  const normal = normalFaresByPrice(rates);
  return (
    rates.filter((rate) => isAsFlexible(rate) && rate.codTarifa === codTarifa).at(-1) ??
    normal.find(isAsFlexible) ??
    normal.find((rate) => rate.codFlexibilidad < codFlexibilidad)
  );
}

/** Of two equal prices, the fare listed later comes first. */
function normalFaresByPrice(rates: readonly Rate[]): readonly Rate[] {
  return rates
    .filter(isNormalFare)
    .reverse()
    .sort((a, b) => a.importeTarifa - b.importeTarifa);
}

/**
 * An offer on one leg isn't sold together with a normal fare on the other. Given the fares wanted
 * for a leg, the leg that would have to give up its offer; none when both legs go together.
 */
export function legLosingItsOffer(
  [wanted]: readonly Rate[],
  leg: TripLeg,
  reservation: Reservation,
): TripLeg | undefined {
  const otherLeg = leg === 'ida' ? 'vuelta' : 'ida';
  const { enableJourney, rates } = reservation[otherLeg];
  const other = rates[0];
  if (!enableJourney || !wanted || !other) return undefined;
  if (isPromotionalFare(wanted) && isNormalFare(other)) return leg;
  if (isNormalFare(wanted) && isPromotionalFare(other)) return otherLeg;
  return undefined;
}

/** The chosen fare is the first one. "F0" is the full fare: the lower the code, the more flexible. */
export function hasBetterFlexibility([chosen, ...others]: readonly Rate[]): boolean {
  return others.some((rate) => rate.codFlexibilidad < chosen.codFlexibilidad);
}
