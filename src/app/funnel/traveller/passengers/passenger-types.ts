import { PassengerTypeCode } from '../../../booking/codes/traveller-codes';
import type { PlanningRequest } from '../../../booking/search/planning-request';

/** The kinds of those who travel, one entry each, in the order of their forms. */
export function passengerTypes(search: PlanningRequest): readonly string[] {
  const counts = [
    [PassengerTypeCode.a, search.adultos],
    ['O', search.mayores],
    [PassengerTypeCode.j, search.jovenes],
    [PassengerTypeCode.m, search.menores],
    [PassengerTypeCode.b, search.bebes],
  ] as const;
  return counts.flatMap(([type, count]) => new Array<string>(Number(count) || 0).fill(type));
}
