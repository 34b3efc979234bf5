import { MidnightDepartureHours, ShipCode } from '../../../booking/codes/ship-codes';
import type { TripLeg } from '../../../booking/codes/trip-codes';
import type {
  AccommodationOffer,
  PlanningDay,
  Sailing,
} from '../../../booking/planning/planning-day';

/** The days of an answer in which the traveller can look around; the asked one is the fourth. */
const ASKED_DAY_OF_RANGE = 3;

/** What the server has answered, with lists where it leaves something out. */
export function readAnswer(answer: readonly PlanningDay[] | null): readonly PlanningDay[] {
  return (answer ?? []).map((day) => ({
    ...day,
    travel: {
      trayectos: (day.travel?.trayectos ?? []).map((sailing) => ({
        ...sailing,
        acomodaciones: (sailing.acomodaciones ?? []).map(readOffer),
      })),
    },
  }));
}

const readOffer = (offer: AccommodationOffer): AccommodationOffer => ({
  ...offer,
  tarifas: offer.tarifas ?? [],
  acomodacionNivel2: offer.acomodacionNivel2 && readOffer(offer.acomodacionNivel2),
});

export const hasCrossings = (days: readonly PlanningDay[]) =>
  days.some(({ travel }) => travel.trayectos.length > 0);

/** One day for each leg is shown as it is. A longer answer lets the traveller choose the day. */
export const isRangeOfDays = (days: readonly PlanningDay[]) => days.length > 2;

export const daysOf = (days: readonly PlanningDay[], leg: TripLeg) =>
  days.filter(({ vuelta }) => vuelta === (leg === 'vuelta'));

/** The day that was searched for. */
export function askedDay(daysOfLeg: readonly PlanningDay[]): PlanningDay | undefined {
  return daysOfLeg[Math.min(ASKED_DAY_OF_RANGE, daysOfLeg.length - 1)];
}

/** The crossing around midnight comes first, wherever the timetable has it. */
export function overnightFirst(sailings: readonly Sailing[]): readonly Sailing[] {
  const overnight = sailings.find(
    ({ codigoBuque, horaSalida }) =>
      codigoBuque === ShipCode.HOB && MidnightDepartureHours.includes(horaSalida),
  );
  return overnight ? [overnight, ...sailings.filter((one) => one !== overnight)] : sailings;
}
