import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { addBooking } from '../../../../sandbox/bookings/bookings.ts';
import type { BookingOrder } from '../../../../sandbox/bookings/sample-booking.ts';
import type { World } from '../../../../sandbox/world.ts';
import { anOffer, aRate, aSailing } from '../../../testing/booking-samples';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { createDefaultReservation } from '../reservation/default-reservation';
import { findBookedCrossing, findBookedSailing, findMovedCrossing } from '../rules/booked-crossing';
import { ChangeSessionService } from '../session/change-session.service';
import { BookedCrossingsService } from './booked-crossings.service';

describe('the crossings of a stored booking', () => {
  let world: World;
  beforeEach(async () => {
    world = startSandbox().world;
    await startCore(provideTranslateService({ lang: 'en' }));
  });

  async function open(order: Partial<BookingOrder>) {
    const { locator } = addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 40, ...order });
    await firstValueFrom(TestBed.inject(ChangeSessionService).open(locator));
    return TestBed.inject(BookedCrossingsService);
  }

  it('are sold with a car, at the flexibility of each way', async () => {
    const crossings = await open({ backAfter: 7, flexibility: 'F02' });
    const car = { vehiculo: 'T1', numVehiculos: 1 };
    const { isSold, ida, vuelta } = await firstValueFrom(crossings.find(car));
    expect(isSold).toBe(true);
    expect([ida, vuelta].map((leg) => leg?.fare.codFlexibilidad)).toEqual(['F0', 'F2']);
    expect(ida?.fare.tarifaVehiculo).toBeGreaterThan(0);
  });

  it.each<[string, Partial<BookingOrder>, number]>([
    ['need no way back that has no day yet', { backAfter: 'open' }, 1],
    ['are those of their days', { from: 'BAR', to: 'MAH', backAfter: 7 }, 2],
  ])('%s', async (_behaviour, order, days) => {
    const crossings = await open(order);
    const found = await firstValueFrom(crossings.find());
    expect([found.isSold, found.days.length]).toEqual([true, days]);
  });
});

describe('a booked crossing', () => {
  const booked = {
    ...createDefaultReservation().ida,
    boat: 'HALCYON BAY',
    departureHour: '10:00',
    arrivalsHour: '14:00',
    nameAccommodation: 'Butaca Calmira',
    rates: [aRate({ codFlexibilidad: 'F1', codTarifa: 'NOR' })],
  };
  const normal = aRate({ codFlexibilidad: 'F1', importeTarifa: 40 });
  const offer = aRate({ codFlexibilidad: 'F1', codTarifa: 'OFE', importeTarifa: 30 });
  const withFares = anOffer({ tarifas: [normal, offer, aRate({ codFlexibilidad: 'F2' })] });
  const asBetterOne = anOffer({ tipoNombre: 'Economy', acomodacionNivel2: withFares });
  const sailing = aSailing({ acomodaciones: [withFares] });
  const dayWith = (...trayectos: (typeof sailing)[]) => [
    { date: '05/08/2027', price: '40', vuelta: false, travel: { trayectos } },
  ];

  it.each([
    ['is sold at the booked fare', sailing, 40, 40],
    ['may be the better version', aSailing({ acomodaciones: [asBetterOne] }), 40, 40],
    [
      'is sold at another fare of its flexibility when an offer has ended, unless it moves',
      aSailing({ acomodaciones: [anOffer({ tarifas: [offer] })] }),
      30,
      undefined,
    ],
    [
      'is another one on another ship, unless it moves',
      { ...sailing, buque: 'ODA' },
      undefined,
      40,
    ],
    ['is another one at other hours', { ...sailing, horaLlegada: '14:30' }, undefined, undefined],
  ])('%s', (_behaviour, found, fare, movedFare) => {
    expect(findBookedCrossing(dayWith(found), booked)?.fare.importeTarifa).toBe(fare);
    expect(findMovedCrossing(dayWith(found), booked)?.fare.importeTarifa).toBe(movedFare);
  });

  it('has no ship yet', () => {
    const waiting = { ...booked, boat: 'Ferry Pte. Confirmacion' };
    const days = dayWith(sailing, { ...sailing, buque: 'PENDIENTE CONFIRMACION' });
    expect(findBookedSailing(days, waiting)).toBe(days[0].travel.trayectos[1]);
  });
});
