import type { Rate } from '../../../booking/reservation/rate';
import type { Reservation, ReservationLeg } from '../../../booking/reservation/reservation';
import { isNormalFare } from '../../../booking/rules/fares';

/** A more flexible fare for the trip, as far as each leg has it. */
export interface FareUpgrade {
  readonly ida: Rate;
  readonly vuelta: Rate | undefined;
  /** What it costs on top of the chosen fares. */
  readonly price: number;
}

/** On a trip there and back both legs have to have a more flexible fare, or none is offered. */
export function fareUpgrades({ ida, vuelta }: Reservation): readonly FareUpgrade[] {
  const back = upgradesOf(vuelta);
  if (vuelta.enableJourney && !back.length) return [];
  return upgradesOf(ida).map((rate) => {
    const same = back.find(({ codFlexibilidad }) => codFlexibilidad === rate.codFlexibilidad);
    return {
      ida: rate,
      vuelta: same,
      price: surplus(rate, ida) + (same ? surplus(same, vuelta) : 0),
    };
  });
}

/** "F0" is the full fare: the lower the code, the more flexible. */
const upgradesOf = ({ enableJourney, rates }: ReservationLeg) =>
  enableJourney
    ? rates.filter((rate) => isNormalFare(rate) && rate.codFlexibilidad < rates[0].codFlexibilidad)
    : [];

const surplus = (rate: Rate, { rates: [chosen] }: ReservationLeg) =>
  rate.importeTarifa - chosen.importeTarifa;
