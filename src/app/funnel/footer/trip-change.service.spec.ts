/*
 * Checks how a stored booking is moved to another sailing, against a simulated world that holds
 * the bookings and records the requests. The setup stops that world's clock and adds a booking,
 * moveTo opens it and chooses a new sailing without saving, and the tests then call confirm. What
 * happened is read from the simulated booking as well as from isPaying, which tells a saved change
 * from one that still waits for payment.
 */
import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { amountOf, pendingOf, type Booking } from '../../../../sandbox/bookings/booking.ts';
import { addBooking } from '../../../../sandbox/bookings/bookings.ts';
import type { World } from '../../../../sandbox/world.ts';
import { aService } from '../../../testing/booking-samples';
import { startCore } from '../../../testing/core';
import { dialogButton } from '../../../testing/dialog-button';
import { startSandbox } from '../../../testing/sandbox';
import { planningCriteria } from '../../booking/planning/planning-criteria';
import { PlanningService } from '../../booking/planning/planning.service';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { ChangeSessionService } from '../../booking/session/change-session.service';
import { TripChangeService } from './trip-change.service';

describe('another crossing for a stored booking', () => {
  let world: World;
  let booking: Booking;
  let change: TripChangeService;

  beforeEach(async () => {
    world = startSandbox().world;
    // Booked days count from here: inDays 5 gives 15 February, inDays 10 gives 20 February.
    world.stoppedAt = new Date('2027-02-10T09:00:00Z');
    await startCore(
      provideIonicAngular({ animated: false }),
      provideTranslateService({ lang: 'en' }),
    );
    change = TestBed.inject(TripChangeService);
    // A Monday.
    booking = addBooking(world, { from: 'IBZ', to: 'FOR', inDays: 5, time: '17:30' });
  });

  // Takes the date as day/month/year, while bookedDay gives year-month-day. The booking is opened
  // first, because its flexibility code goes into the search for sailings.
  async function moveTo(fechaIda: string, hour = '17:30'): Promise<void> {
    const changes = TestBed.inject(ChangeSessionService);
    const searches = TestBed.inject(NextTripPersService);
    const { codigoFlexibilidad: codFlexibilidad } = (
      await firstValueFrom(changes.open(booking.locator))
    ).condiciones.flexibilidad;
    changes.begin('dates');
    searches.updateNextTripPlanning({ fechaIda });
    const criteria = planningCriteria(searches.nextTripPlanningActual, {
      isPartnerTrip: false,
      codFlexibilidad,
    });
    const [{ travel }] = await firstValueFrom(
      TestBed.inject(PlanningService).getPlanning(criteria, false),
    );
    // The hour must match exactly: without such a sailing this is undefined and the next line
    // throws.
    const sailing = travel.trayectos.find(({ horaSalida }) => horaSalida === hour)!;
    const [seat] = sailing.acomodaciones;
    TestBed.inject(ReservationPersService).setDataRateSelected(seat, 'ida', sailing);
  }
  // A function, so that it reads the day after the save, and from the booking that a test may have
  // put in place of the first.
  const bookedDay = () => booking.trip.legs[0].ticket.crossing.day;

  // 26 February is 11 days after the booked 15 February. Nothing is due, so confirm saves at once.
  it('is saved at the paid fare within 15 days, though it is dearer', async () => {
    await moveTo('26/02/2027');
    await change.confirm();
    expect([bookedDay(), pendingOf(booking), change.isPaying()]).toEqual(['2027-02-26', 0, false]);
  });

  // 5 March is 18 days after the booked day: confirm stops at the payment, and the booking still
  // has its old day.
  it('is paid before it is saved later on', async () => {
    await moveTo('05/03/2027');
    await change.confirm();
    expect([bookedDay(), change.isPaying()]).toEqual(['2027-02-15', true]);
  });

  it.each([
    ['keeps what was paid for a dearer one', '', 149.4],
    ['pays for new extras when it is cheaper', 'COMDE', 144.7],
  ])('%s', async (_behaviour, clase, price) => {
    // A Saturday.
    booking = addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 10, time: '17:00' });
    await moveTo('22/02/2027', '17:00');
    const menu = aService({ clase, precio: 6.3 });
    if (clase) {
      const reservations = TestBed.inject(ReservationPersService);
      reservations.setAddAdditionalService({ additionalService: menu }, 'ida');
    }
    // Not awaited yet: confirm stays pending until the dialog is answered, so awaiting it here
    // would never reach the click.
    const confirmed = change.confirm();
    await vi.waitFor(() => dialogButton('MODAL_UPDATE_DATE_CONFIRM.BUTTON')!.click());
    await confirmed;
    expect([bookedDay(), pendingOf(booking), change.isPaying()]).toEqual(['2027-02-22', 0, false]);
    expect(amountOf(booking.trip)).toBe(price);
  });

  it('is not saved as long as nobody knows what it costs', async () => {
    await moveTo('05/03/2027');
    // Without the bill confirm rejects before it gets to saving, so no request to store the
    // booking may have been made.
    world.interruptions.push({ path: 'desgloseImporte', status: 500 });
    await expect(change.confirm()).rejects.toMatchObject({ status: 500 });
    expect(world.requests.some(({ path }) => path.endsWith('crearReserva'))).toBe(false);
  });
});
