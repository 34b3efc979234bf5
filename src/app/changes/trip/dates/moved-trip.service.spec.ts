import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { dayFirst } from '../../../../../sandbox/calendar.ts';
import { amountOf, type Booking } from '../../../../../sandbox/bookings/booking.ts';
import { addBooking } from '../../../../../sandbox/bookings/bookings.ts';
import type { BookingOrder } from '../../../../../sandbox/bookings/sample-booking.ts';
import type { World } from '../../../../../sandbox/world.ts';
import { startCore } from '../../../../testing/core';
import { startSandbox } from '../../../../testing/sandbox';
import type { TripLeg } from '../../../booking/codes/trip-codes';
import { ChangeSessionService } from '../../../booking/session/change-session.service';
import { type MovedTrip, MovedTripService } from './moved-trip.service';

describe('a stored trip on other days', () => {
  let world: World;
  beforeEach(async () => {
    // A Monday.
    vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-05-10T09:00:00Z') });
    world = startSandbox().world;
    await startCore(provideTranslateService({ lang: 'en' }));
  });
  afterEach(() => void vi.useRealTimers());

  const tuesday = { from: 'BAR', to: 'PAL', inDays: 15, time: '10:30' };
  function move(order: BookingOrder, fechaIda: string, fechaVuelta: string | null = null) {
    return find(addBooking(world, order), fechaIda, fechaVuelta);
  }
  async function find({ locator }: Booking, fechaIda: string, fechaVuelta: string | null) {
    await firstValueFrom(TestBed.inject(ChangeSessionService).open(locator));
    return firstValueFrom(TestBed.inject(MovedTripService).find({ fechaIda, fechaVuelta }));
  }

  it.each<[string, Partial<BookingOrder>, string, number, boolean]>([
    ['costs the difference', { insured: true }, '29/05/2027', 7, false],
    ['is free after the company moved it', { movedDaysAgo: 3 }, '05/06/2027', 0, true],
    ['is free for a week only', { movedDaysAgo: 7 }, '29/05/2027', 7, false],
    ['is free for days nearby only', { movedDaysAgo: 3 }, '12/06/2027', 7, false],
  ])('%s', async (_behaviour, order, day, price, isFree) => {
    expect(await move({ ...tuesday, ...order }, day)).toMatchObject({ price, isFree });
  });

  it('costs nothing when it is cheaper, which is told unless the paid fares hold anyway', async () => {
    const saturday = { ...tuesday, inDays: 19 };
    const free = { ...saturday, movedDaysAgo: 3 };
    expect(await move(saturday, '01/06/2027')).toMatchObject({ price: 0, isCheaper: true });
    expect(await move(free, '01/06/2027')).toMatchObject({ price: 0, isCheaper: false });
    expect(await move(tuesday, '01/06/2027')).toMatchObject({ price: 0, isCheaper: false });
  });

  it.each<[string, Partial<BookingOrder>, Partial<BookingOrder>, TripLeg?]>([
    ['with the extras of both ways', {}, { inDays: 19, backAfter: 7 }],
    ['without the offer of both ways', { fare: 'VER' }, { inDays: 19, backAfter: 7 }],
    [
      'without the offer of a way that stays',
      { fare: 'VER', backAfter: 1 },
      { inDays: 14 },
      'vuelta',
    ],
  ])('costs what the company asks for, %s', async (_which, terms, days, leg) => {
    const extras = { extras: 'COMDE P', extrasBack: 'COMDE COMDE' };
    const order = { ...tuesday, backAfter: 2, ...extras, ...terms };
    const moved = addBooking(world, { ...order, backAfter: 2, ...days, fare: 'NOR' });
    const [there, back] = moved.trip.legs.map(({ ticket }) => dayFirst(ticket.crossing.day));
    const booking = addBooking(world, order);
    const { price, withoutOffer } = (await find(booking, there, back)) as MovedTrip;
    expect(withoutOffer).toBe(leg);
    expect(price).toBeGreaterThan(0);
    expect(price).toBeCloseTo(amountOf(moved.trip) - amountOf(booking.trip), 2);
  });

  it('costs nothing for the way that stays on its day, though it has become dearer', async () => {
    const booking = addBooking(world, { ...tuesday, inDays: 19, backAfter: 3 });
    const [there, back] = booking.trip.legs;
    const crossing = { ...there.ticket.crossing, day: '2027-05-25' };
    const paidTicket = { ...there.ticket, crossing };
    booking.trip = { ...booking.trip, legs: [{ ...there, paidTicket }, back] };
    expect(await find(booking, '29/05/2027', '02/06/2027')).toMatchObject({ price: 0 });
    expect(await find(booking, '30/05/2027', '02/06/2027')).toMatchObject({ price: 7 });
  });

  it.each([
    ['other hours', { from: 'VAL', to: 'IBZ', inDays: 20, time: '16:30' }, '03/06/2027'],
    ['no crossing', { from: 'BAR', to: 'IBZ', inDays: 21, time: '21:30' }, '03/06/2027'],
    [
      'only other accommodation',
      { from: 'VAL', to: 'PAL', inDays: 21, accommodation: 'CVM' },
      '03/06/2027',
    ],
  ])('may have %s: others are looked for', async (_what, order, day) => {
    expect(await move(order, day)).toBe('NOT_AVAILABLE_HOUR');
  });

  it('does not lead back before it has arrived', async () => {
    const order = { ...tuesday, backAfter: 5, backTime: '11:45' };
    expect(await move(order, '01/06/2027', '01/06/2027')).toBe('NOT_AVAILABLE_HOUR');
  });

  it('may be sold out', async () => {
    const order = { from: 'FOR', to: 'DEN', inDays: 21, time: '15:45' };
    expect(await move(order, '06/06/2027')).toBe('NOT_AVAILABLE');
  });
});
