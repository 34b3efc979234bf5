import { TestBed } from '@angular/core/testing';
import { bookingRecord } from '../../../../sandbox/bookings/booking-record.ts';
import { type BookingOrder, sampleBooking } from '../../../../sandbox/bookings/sample-booking.ts';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { instantOf } from '../../core/utilities/company-time';
import { KeptBoardingPassesService } from './kept-boarding-passes.service';

it('keeps the passes until the last crossing is over, the next one first, or they are lost', async () => {
  localStorage.clear();
  const { world } = startSandbox();
  await startCore();
  onTestFinished(() => void vi.useRealTimers());
  const kept = TestBed.inject(KeptBoardingPassesService);
  const read = (locator: string, order: Partial<BookingOrder>) => {
    const trip = { locator, from: 'DEN', to: 'IBZ', inDays: 0, ...order };
    return kept.keep(bookingRecord(world, sampleBooking(world.now(), trip), 'en'));
  };
  const locatorsAt = async (day: string, time: string) => {
    world.stoppedAt = instantOf(day, time);
    vi.useFakeTimers({ toFake: ['Date'], now: world.stoppedAt });
    return (await kept.all()).map(({ trip }) => trip.locator);
  };

  await locatorsAt('2027-03-10', '09:00');
  await Promise.all([
    read('EVENING', { time: '21:00' }),
    read('AFTERNO', { time: '17:00' }),
    // Nobody has a pass for the way back yet.
    read('RETURN1', { time: '08:00', backAfter: 4, backTime: '20:00' }),
    read('NOPASS1', { inDays: 9 }),
  ]);
  expect(await locatorsAt('2027-03-10', '09:00')).toEqual(['RETURN1', 'AFTERNO', 'EVENING']);
  // Late by hours, all of them are boarded still. Which one it is, is told by the plan.
  expect(await locatorsAt('2027-03-10', '21:30')).toEqual(['EVENING', 'AFTERNO', 'RETURN1']);
  expect(await locatorsAt('2027-03-14', '21:00')).toEqual(['RETURN1']);
  await read('RETURN1', { pending: 'all' });
  expect(await locatorsAt('2027-03-14', '21:00')).toEqual([]);
});
