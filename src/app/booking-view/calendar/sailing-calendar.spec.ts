import type { SailingDates } from '../../booking/planning/fechas.service';
import { calendarOf, dayByKey } from './sailing-calendar';

const dates: SailingDates = {
  fechasIda: ['2027-01-30', '2027-02-01'],
  fechasVuelta: ['2027-01-29', '2027-01-30', '2027-02-02'],
  fechasAlternativaIda: ['2027-02-01', '2027-02-03'],
  fechasAlternativaVuelta: [],
};

/** The days to choose from; those by way of another port in brackets. */
const offered = (...calendar: Parameters<typeof calendarOf>) =>
  calendarOf(...calendar).flatMap(({ days }) =>
    days
      .filter(({ isOffered }) => isOffered)
      .map(({ day, isAlternative }) => (isAlternative ? `(${day})` : day)),
  );

describe('the calendar of a route', () => {
  it('offers the days of a leg, across the months of both', () => {
    expect(offered(dates, 'ida')).toEqual(['2027-01-30', '(2027-02-01)', '(2027-02-03)']);
    expect(offered(dates, 'vuelta', '2027-01-30')).toEqual(['2027-01-30', '2027-02-02']);
    const months = calendarOf(dates, 'ida');
    // January began on a Friday.
    expect(months.map(({ start, column, days }) => [start, column, days.length])).toEqual([
      ['2027-01-01', 4, 31],
      ['2027-02-01', 0, 28],
    ]);
  });

  it('marks nothing where the other way is the only one', () => {
    const { fechasIda } = dates;
    expect(offered({ ...dates, fechasAlternativaIda: fechasIda }, 'ida')).toEqual(fechasIda);
  });

  it.each([
    ['ArrowRight', '2027-01-30', '2027-02-02'],
    ['ArrowLeft', '2027-02-02', '2027-01-30'],
    ['ArrowDown', '2027-02-02', '2027-02-16'],
    ['ArrowUp', '2027-01-30', undefined],
    ['Enter', '2027-01-30', undefined],
  ])('is walked through past the days without a crossing: %s', (key, from, to) => {
    const sailings = { ...dates, fechasIda: ['2027-01-30', '2027-02-02', '2027-02-16'] };
    const months = calendarOf({ ...sailings, fechasAlternativaIda: [] }, 'ida');
    const days = months.flatMap((month) => month.days);
    expect(dayByKey(days, from, key)).toBe(to);
  });

  it('is empty without a crossing', () => {
    const none = { fechasIda: [], fechasVuelta: [] };
    expect(
      calendarOf({ ...none, fechasAlternativaIda: [], fechasAlternativaVuelta: [] }, 'ida'),
    ).toEqual([]);
  });
});
