import { TestBed } from '@angular/core/testing';
import { bookingRecord } from '../../../../sandbox/bookings/booking-record.ts';
import { type BookingOrder, sampleBooking } from '../../../../sandbox/bookings/sample-booking.ts';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { KeptBoardingPassesService } from './kept-boarding-passes.service';

it('keeps the passes of coming trips, the next one first, until they are lost', async () => {
  localStorage.clear();
  const { world } = startSandbox();
  await startCore();
  const kept = TestBed.inject(KeptBoardingPassesService);
  const read = (locator: string, order: Partial<BookingOrder>) => {
    const trip = { locator, from: 'DEN', to: 'IBZ', ...order };
    return kept.keep(bookingRecord(world, sampleBooking(world.now(), trip), 'en'));
  };
  const locators = async () => (await kept.all()).map(({ trip }) => trip.locator);

  await Promise.all([
    read('LATER1', { inHours: 18 }),
    read('NEXT01', { inHours: -10 }),
    read('PAST01', { inDays: -4 }),
    read('NOPASS', { inDays: 9 }),
  ]);
  expect(await locators()).toEqual(['NEXT01', 'LATER1']);
  await read('NEXT01', { inHours: 5, pending: 'all' });
  expect(await locators()).toEqual(['LATER1']);
});
