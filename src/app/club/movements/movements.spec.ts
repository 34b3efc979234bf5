/*
 * Tests run on a clock frozen in 2027, once for the days that five named periods cover and once
 * for the rows that movements become under three views. The second test flattens the groups of
 * years into lines of text, so one comparison covers year, order, name, place and points together.
 */
import type { LoyaltyActivity } from '../../core/club/points';
import { daysOf, MovementPeriod } from './movement-period';
import { type MovementView, movementYears } from './movement-rows';

// Puts the real clock back even when an expectation has failed, so no frozen date reaches the next
// test.
afterEach(() => void vi.useRealTimers());

// The 31st is the hard case: six months back there is no 31 September, so last6 begins on the
// 30th, and a month back ends up on 28 February.
it.each([
  ['thisMonth', '2027-02-28'],
  ['last6', '2026-09-30'],
  ['last12', '2026-03-31'],
  ['thisYear', '2026-03-31'],
  ['allDates', '2026-03-31'],
] as const)('on the 31st of March the period %s begins on %s', (period, dateFrom) => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-03-31T10:00:00Z') });
  expect(daysOf(MovementPeriod[period])).toEqual({ dateFrom, dateTo: '2027-03-31' });
});

describe('a year of movements', () => {
  const movement = (
    points: number | string,
    activity_type: string,
    es: string,
    rest: Partial<LoyaltyActivity> = {},
  ): LoyaltyActivity => ({
    loyalty_unit: [
      { loyalty_unit_id: 13, loyalty_unit_sd: 'Puntos', loyalty_unit_quantity: points },
    ],
    activity_type,
    description: { es },
    offer_sd: null,
    activity_date_string: '2027-02-01T10:00:00Z',
    where_ld: '',
    ticket_cd: null,
    ...rest,
  });
  // The transfer of -30 is expected under "all" alone, neither earned nor spent, while the gift of
  // 0 points counts as earned. Points come as text too, as '120' does.
  const movements = [
    movement('120', 'PURCHASE', 'Puntos viaje', { where_ld: 'PALMA', offer_sd: 'Invierno' }),
    movement(-50, 'EXCHANGE', 'Café', { where_ld: 'REWARDS_WHERE' }),
    movement(-30, 'PURCHASE', 'Transferencia', { where_ld: 'Transfer', offer_sd: 'Transfer' }),
    // In Madrid the new year had begun.
    movement(0, 'OFFER', 'Regalo', { activity_date_string: '2026-12-31T23:30:00Z' }),
    movement(80, 'PURCHASE', 'Puntos viaje', {
      activity_date_string: '2026-06-01T10:00:00Z',
      where_ld: 'DENIA',
      offer_sd: 'Verano',
    }),
  ];

  it.each<[MovementView, readonly string[]]>([
    [
      'all',
      [
        '2027: Puntos viaje - Invierno, Palma 120',
        '2027: Café,  -50',
        '2027: Transferencia,  -30',
        '2027: Regalo,  0',
        '2026: Puntos viaje, Denia 80',
      ],
    ],
    [
      'earned',
      [
        '2027: Puntos viaje - Invierno, Palma 120',
        '2027: Regalo,  0',
        '2026: Puntos viaje, Denia 80',
      ],
    ],
    ['spent', ['2027: Café,  -50']],
  ])('shows what belongs to "%s"', (view, rows) => {
    vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-02-10T09:00:00Z') });
    const shown = movementYears(movements, view, 'it').flatMap((group) =>
      group.rows.map(({ name, place, points }) => `${group.year}: ${name}, ${place} ${points}`),
    );
    expect(shown).toEqual(rows);
  });
});
