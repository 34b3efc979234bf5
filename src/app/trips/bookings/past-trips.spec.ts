/*
 * Checks periodOf with 1 July 2026 as today: a finished period keeps its last day, one still
 * running ends yesterday, even before its own start.
 */
import { periodOf } from './past-trips';

it.each([
  ['a year that is over', '2025', null, '01/01/2025', '31/12/2025'],
  ['this year ends yesterday', '2026', null, '01/01/2026', '30/06/2026'],
  ['a month in a leap year', '2024', '02', '01/02/2024', '29/02/2024'],
  ['the month that has just begun is empty', '2026', '07', '01/07/2026', '30/06/2026'],
])('previous trips: %s', (_behaviour, year, month, fechaInicio, fechaFin) => {
  expect(periodOf(year, month, '01/07/2026')).toEqual({ fechaInicio, fechaFin });
});
