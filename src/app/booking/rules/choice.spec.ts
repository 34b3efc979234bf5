import { anOffer, aRate, aSailing } from '../../../testing/booking-samples';
import { takeCrossing } from '../reservation/chosen-crossing';
import { createDefaultReservation } from '../reservation/default-reservation';
import type { Rate } from '../reservation/rate';
import type { Reservation, ReservationLeg } from '../reservation/reservation';
import { legLosingItsOffer, normalFaresFirst, promotionalFaresFirst } from './fares';
import { calendarDaysBetween, isInTimeOrder } from './trip-times';

const { vuelta } = createDefaultReservation();
const withReturn = (leg: Partial<ReservationLeg>): Reservation => ({
  ...createDefaultReservation(),
  vuelta: { ...vuelta, enableJourney: true, ...leg },
});

describe('the fares of two legs', () => {
  it.each([
    ['normal', 'NOR', 'RTN', undefined],
    ['promotional', 'WEB', 'JIV', undefined],
    ['not chosen yet on the way back', 'WEB', '', undefined],
    ['an offer out and normal back: the way out loses it', 'WEB', 'NOR', 'ida'],
    ['normal out and an offer back: the way back loses it', 'NOR', 'WEB', 'vuelta'],
  ])('may be %s', (_behaviour, going, back, expected) => {
    const reservation = withReturn({ rates: [aRate({ codTarifa: back })] });
    expect(legLosingItsOffer([aRate({ codTarifa: going })], 'ida', reservation)).toBe(expected);
  });

  it('never clash with a leg that was dropped', () => {
    const reservation = withReturn({ enableJourney: false, rates: [aRate()] });
    expect(legLosingItsOffer([aRate({ codTarifa: 'WEB' })], 'ida', reservation)).toBeUndefined();
  });
});

describe('the fares of an accommodation', () => {
  const fares = [
    aRate({ codTarifa: 'NOR', codFlexibilidad: 'F0', importeTarifa: 50 }),
    aRate({ codTarifa: 'JIV', codFlexibilidad: 'F2', importeTarifa: 40 }),
    aRate({ codTarifa: 'RTN', codFlexibilidad: 'F1', importeTarifa: 45 }),
    aRate({ codTarifa: 'OPN', codFlexibilidad: 'F1', importeTarifa: 45 }),
  ];
  const codes = (rates: readonly Rate[]) => rates.map(({ codTarifa }) => codTarifa);

  it('are ordered for a leg that loses its offer, or keeps it', () => {
    expect(codes(normalFaresFirst(fares))).toEqual(['OPN', 'RTN', 'NOR', 'JIV']);
    expect(codes(promotionalFaresFirst(fares))).toEqual(['JIV', 'OPN', 'RTN', 'NOR']);
  });
});

describe('two crossings', () => {
  it.each([
    ['the way back leaves as the way out arrives', '31/07/2027', '14:00', true],
    ['the way back leaves a minute early', '31/07/2027', '13:59', false],
    ['the way back leaves in the next month', '01/08/2027', '09:00', true],
  ])('when %s', (_behaviour, departureDate, departureHour, expected) => {
    const back = withReturn({ departureDate, departureHour });
    const overnight = { fechaSalida: '30/07/2027', horaSalida: '22:00', horaLlegada: '14:00' };
    const out = aSailing({ ...overnight, fechaLlegada: '31/07/2027' });
    expect(isInTimeOrder(out, 'ida', back)).toBe(expected);

    const going = takeCrossing(createDefaultReservation(), 'ida', anOffer(), out);
    const sailing = aSailing({ fechaSalida: departureDate, horaSalida: departureHour });
    expect(isInTimeOrder(sailing, 'vuelta', going)).toBe(expected);
  });

  it('are as many days apart as the calendar says, also when the clocks change', () => {
    expect(calendarDaysBetween('2027-03-20', '05/04/2027')).toBe(16);
  });
});
