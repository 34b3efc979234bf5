import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { pendingOf, type Booking } from '../../../../sandbox/bookings/booking.ts';
import { addBooking } from '../../../../sandbox/bookings/bookings.ts';
import type { World } from '../../../../sandbox/world.ts';
import { startCore } from '../../../testing/core';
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
    world.stoppedAt = new Date('2027-02-10T09:00:00Z');
    await startCore(
      provideIonicAngular({ animated: false }),
      provideTranslateService({ lang: 'en' }),
    );
    change = TestBed.inject(TripChangeService);
    // A Monday.
    booking = addBooking(world, { from: 'IBZ', to: 'FOR', inDays: 5, time: '17:30' });
  });

  async function moveTo(fechaIda: string): Promise<void> {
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
    const sailing = travel.trayectos.find(({ horaSalida }) => horaSalida === '17:30')!;
    const [seat] = sailing.acomodaciones;
    TestBed.inject(ReservationPersService).setDataRateSelected(seat, 'ida', sailing);
  }
  const bookedDay = () => booking.trip.legs[0].ticket.crossing.day;

  it('is saved at the paid fare within 15 days, though it is dearer', async () => {
    await moveTo('26/02/2027');
    await change.confirm();
    expect([bookedDay(), pendingOf(booking), change.isPaying()]).toEqual(['2027-02-26', 0, false]);
  });

  it('is paid before it is saved later on', async () => {
    await moveTo('05/03/2027');
    await change.confirm();
    expect([bookedDay(), change.isPaying()]).toEqual(['2027-02-15', true]);
  });

  it('is not saved as long as nobody knows what it costs', async () => {
    await moveTo('05/03/2027');
    world.interruptions.push({ path: 'desgloseImporte', status: 500 });
    await expect(change.confirm()).rejects.toMatchObject({ status: 500 });
    expect(world.requests.some(({ path }) => path.endsWith('crearReserva'))).toBe(false);
  });
});
