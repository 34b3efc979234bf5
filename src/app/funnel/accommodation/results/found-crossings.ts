import { MidnightDepartureHours, ShipCode } from '../../../booking/codes/ship-codes';
import type { PlanningDay, Sailing } from '../../../booking/planning/planning-day';

/** The days of an answer in which the traveller can look around; the asked one is the fourth. */
const ASKED_DAY_OF_RANGE = 3;

export const hasCrossings = (days: readonly PlanningDay[]) =>
  days.some(({ travel }) => travel.trayectos.length > 0);

/** One day for each leg is shown as it is. A longer answer lets the traveller choose the day. */
export const isRangeOfDays = (days: readonly PlanningDay[]) => days.length > 2;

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
