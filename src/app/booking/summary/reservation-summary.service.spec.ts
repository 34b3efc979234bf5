/*
 * Runs the price summary against a sandbox that holds stored bookings, and checks what a change, a
 * new trip and its points come to. For a change, a booking is added to the sandbox, opened, and
 * its price breakdown loaded; then a kind of change is begun and fares are put into the
 * reservation service, from which the summary derives its totals. The later tests need no stored
 * booking and fill the search and the reservation directly.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { cdp } from 'vitest/browser';
import type { Rescheduling } from '../../../../sandbox/bookings/booking.ts';
import { addBooking } from '../../../../sandbox/bookings/bookings.ts';
import type { BookingOrder } from '../../../../sandbox/bookings/sample-booking.ts';
import type { World } from '../../../../sandbox/world.ts';
import { aRate, aSailing, aService, anOffer } from '../../../testing/booking-samples';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { flexibilitiesOf } from '../bookings/booked-reservation';
import { bookedTermsFirst } from '../planning/booked-terms';
import { planningCriteria } from '../planning/planning-criteria';
import { PlanningService } from '../planning/planning.service';
import { ReservationPersService } from '../reservation/reservation-pers.service';
import { findSameCrossing } from '../rules/same-crossing';
import { NextTripPersService } from '../search/next-trip-pers.service';
import { ChangeSessionService } from '../session/change-session.service';
import { ReservationSummaryService } from './reservation-summary.service';

describe('what the change of a stored booking costs', () => {
  let world: World;
  let changes: ChangeSessionService;
  let summary: ReservationSummaryService;
  let reservations: ReservationPersService;

  beforeEach(async () => {
    world = startSandbox().world;
    await startCore(provideTranslateService({ lang: 'en' }));
    changes = TestBed.inject(ChangeSessionService);
    summary = TestBed.inject(ReservationSummaryService);
    reservations = TestBed.inject(ReservationPersService);
  });

  // The booking must be open before `getInfo` runs: without one it gives an empty stream, on which
  // `firstValueFrom` rejects. What a test orders is spread last and so replaces the default route
  // and day.
  async function open(order: Partial<BookingOrder>) {
    const { locator } = addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 40, ...order });
    const booking = await firstValueFrom(changes.open(locator));
    return { booking, breakdown: await firstValueFrom(summary.getInfo()) };
  }

  it('is nothing for the crossings that are booked, as the company has it', async () => {
    const { booking, breakdown } = await open({
      ...{ backAfter: 7, flexibility: 'F02', residence: 'R', people: 'AAM', insured: true },
      ...{ vehicles: 'T1 R3', extras: 'COMDE COMDE P CVGNL CVGNL CVGNL', extrasBack: 'P' },
    });
    expect(breakdown.importeTotalReserva).toBe(booking.valoracion.detalleImporte.importeReserva);
    changes.begin('hour');

    const { searchActual } = TestBed.inject(NextTripPersService);
    const { codigoFlexibilidad: codFlexibilidad } = booking.condiciones.flexibilidad;
    const criteria = planningCriteria(searchActual.planning, {
      isPartnerTrip: false,
      codFlexibilidad,
    });
    const answer = await firstValueFrom(
      TestBed.inject(PlanningService).getPlanning(criteria, false),
    );
    // The fares are reordered by the terms of the booking, which is why F2 is expected ahead of F1
    // below.
    const days = bookedTermsFirst(answer, flexibilitiesOf(booking));
    const [firstFares] = days.map(({ travel }) => travel.trayectos[0].acomodaciones[0].tarifas);
    expect(firstFares.map(({ codFlexibilidad }) => codFlexibilidad)).toEqual(['F0', 'F2', 'F1']);
    const booked = reservations.reservationTripActual;
    // Chooses on both legs the crossing that is already booked. Each leg is searched in its own
    // day of the answer, and is reopened before the fare found there is set.
    for (const [leg, day] of [
      ['ida', days[0]],
      ['vuelta', days[1]],
    ] as const) {
      const same = findSameCrossing([day], booked[leg])!;
      reservations.reopenLeg(leg);
      reservations.setDataRateSelected(same.selected, leg, same.planning);
    }
    // For an unchanged crossing the paid fare stands, so the booked total is subtracted from
    // itself.
    expect(summary.getTotalToPay()).toBe(0);
    // The 3 is the contribution to cleaner fuel. `getTotal` adds it on top of the booking's price,
    // whereas `getTotalToPay` leaves it out.
    expect(summary.getTotal()).toBe(breakdown.importeTotalReserva + 3);
  });

  it('is the fare of a way back that is added', async () => {
    await open({ extras: 'COMDE' });
    changes.begin('lap');
    reservations.setAddingReturnTrip(true);
    // The way back enters the total only while the search is for a two-way trip. Nothing was paid
    // for that leg before, so its whole fare of 45 is due.
    TestBed.inject(NextTripPersService).setTripActualSelection('ida-vuelta');
    const back = anOffer({ tarifas: [aRate({ importeTarifa: 45 })] });
    reservations.setDataRateSelected(back, 'vuelta', aSailing({ vuelta: true }));
    expect(summary.getTotalToPay()).toBe(45);
  });

  describe('after the company has moved it', () => {
    // Overrides the time zone of the browser itself through its debugging protocol; an empty id
    // lifts the override again.
    const timeZone = (timezoneId: string) =>
      (cdp() as { send(method: string, parameters: object): Promise<unknown> }).send(
        'Emulation.setTimezoneOverride',
        { timezoneId },
      );
    // The override outlasts a single test, so without this the following ones would run in the
    // last zone set.
    afterEach(() => timeZone(''));

    const met = { typeCode: 'MET' };
    // After the title, a row holds the fare to pay (0 where the paid one stands), the days since
    // the notice, the days by which the new crossing is later, the type of the notice and the time
    // zone. The rows sit on both sides of the limits: 6 days after the notice and 15 days later
    // still keep the fare, while 7 or 16 don't. The ship differs in all rows, which MET allows and
    // TEC doesn't.
    it.each<[string, number, number, number, Pick<Rescheduling, 'typeCode'>, string]>([
      ['keeps the fare that was paid', 0, 6, 15, met, 'Europe/Madrid'],
      ['keeps the fare that was paid', 0, 6, 15, met, 'America/New_York'],
      ['costs a fare a week later', 50, 7, 15, met, 'Europe/Madrid'],
      ['costs a fare a week later', 50, 7, 15, met, 'America/New_York'],
      ['costs a fare on a date too far off', 50, 6, 16, met, 'Europe/Madrid'],
      ['costs a fare on a date too far off', 50, 6, 16, met, 'America/New_York'],
      ['costs a fare on another type of ship', 50, 6, 15, { typeCode: 'TEC' }, 'Europe/Madrid'],
    ])(
      '%s: a fare of %i euros, %i days after the notice, %i days later (%j, %s)',
      async (...row) => {
        const [, fare, sinceNotice, later, notice, zone] = row;
        await timeZone(zone);
        // Makes sure that the override has taken effect; otherwise the rows for two zones would
        // test the same thing twice.
        expect(Intl.DateTimeFormat().resolvedOptions().timeZone).toBe(zone);
        const day = 86_400_000;
        // The notice lies one hour more than the full days back, so that the time the test takes
        // can't shift the count: 6 days mean 6 days and 1 hour.
        const rescheduling: Rescheduling = {
          ...{ returning: false, kind: 'moved', reason: '', from: 'DEN', to: 'IBZ' },
          ...{ day: '2027-01-01', time: '08:00' },
          noticed: new Date(Date.now() - sinceNotice * day - 3_600_000),
          ...notice,
        };
        const { booking, breakdown } = await open({
          extras: 'COMDE COMDE',
          reschedulings: [rescheduling],
        });
        changes.begin('dates');
        const [year, month, date] = booking.ida.pasajeIda.salidaIda.fechaSalidaIda.split('-');
        // `Date.UTC` carries surplus days into the next month, and reading the result in UTC keeps
        // the browser's zone from moving the day. For 2027-01-25 and 15 days later, day 40 of
        // January becomes 2027-02-09, written as 09/02/2027 for the sailing.
        const moved = new Date(Date.UTC(Number(year), Number(month) - 1, Number(date) + later));
        const fechaSalida = moved.toISOString().slice(0, 10).split('-').reverse().join('/');
        reservations.setDataRateSelected(
          anOffer({ tarifas: [aRate({ importeTarifa: 50 })] }),
          'ida',
          aSailing({ fechaSalida, tipoBuque: 'OTHER' }),
        );
        // A new fare is 50 plus 12.6 for the two COMDE, thus 62.6. Where the paid fare stands, the
        // leg costs what the breakdown says, although 50 is chosen.
        expect(summary.getCurrentGoTotal()).toBe(fare ? fare + 12.6 : breakdown.importeTotalIda);
      },
    );
  });
});

it('whoever travels free still pays for pets and extras', async () => {
  await startCore(provideTranslateService({ lang: 'en' }));
  const reservations = TestBed.inject(ReservationPersService);
  const summary = TestBed.inject(ReservationSummaryService);
  const islands = { codigoOrigen: 'NMA', codigoDestino: 'NME', residencia: 'R', bonus: '3' };
  const pets = { mascotasGrandes: '1', mascotasPequenas: '1' };
  TestBed.inject(NextTripPersService).updateNextTripPlanning({ ...islands, ...pets });
  const fare = { importeTarifa: 70, importeCpe: 4 };
  const petFares = { tarifaMascotaGrande: 24, tarifaMascotaPequena: 12 };
  const offer = anOffer({ tarifas: [aRate({ ...fare, ...petFares })] });
  reservations.setDataRateSelected(offer, 'ida', aSailing());
  // Only the pets are charged, 24 + 12; the fare of 70 and the emissions of 4 are left out.
  expect(summary.getTotal()).toBe(36);
  // With both pets out of the fares their 36 is gone, and the 12 expected below is the price of
  // the added extra alone.
  reservations.takePetsOutOfFares('ida', 1, 1);
  reservations.setAddAdditionalService({ additionalService: aService({ precio: 12 }) }, 'ida');
  expect(summary.getTotal()).toBe(12);
});

it('the points of a booking follow its price', async () => {
  const { world } = startSandbox();
  await startCore(provideTranslateService({ lang: 'en' }));
  const reservations = TestBed.inject(ReservationPersService);
  const summary = TestBed.inject(ReservationSummaryService);
  const earned = () => firstValueFrom(summary.getPoints());
  const choose = (leg: 'ida' | 'vuelta') =>
    reservations.setDataRateSelected(
      anOffer({ tarifas: [aRate({ importeTarifa: 40, importeCpe: 0 })] }),
      leg,
      aSailing(),
    );
  choose('ida');
  // The first call asks for the points and stores them on the way out; the second finds them there
  // and sends no request.
  expect([await earned(), await earned()]).toEqual([40, 40]);
  choose('vuelta');
  // Choosing the way back has made the stored 40 points void, so they are asked for anew, now for
  // 80 euros.
  expect(await earned()).toBe(80);
  // Three readings of the points, but two requests: one for each price.
  expect(world.requests.filter(({ path }) => path.endsWith('obtenerPuntos'))).toHaveLength(2);
});
