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
    accommodation: 'CALMIRA',
    nameAccommodation: 'Butaca Calmira',
    rates: [aRate({ codFlexibilidad: 'F1', codTarifa: 'OFE' })],
  };
  const seat = anOffer({ tarifas: [aRate({ codFlexibilidad: 'F1', importeTarifa: 40 })] });
  const sailing = aSailing({ acomodaciones: [seat] });
  const onOtherShip = { ...sailing, buque: 'ODA' };
  const dayWith = (...trayectos: (typeof sailing)[]) => [
    { date: '05/08/2027', price: '40', vuelta: false, travel: { trayectos } },
  ];

  it.each([
    ['is sold', sailing, 40, 40],
    [
      'may be the better version',
      aSailing({
        acomodaciones: [anOffer({ codAcomodacion: 'ECONOMY', acomodacionNivel2: seat })],
      }),
      40,
      40,
    ],
    ['is another one on another ship, unless it moves', onOtherShip, undefined, 40],
    ['is another one at other hours', { ...sailing, horaLlegada: '14:30' }, undefined, undefined],
  ])('%s', (_behaviour, found, fare, movedFare) => {
    expect(findBookedCrossing(dayWith(found), booked)?.fare.importeTarifa).toBe(fare);
    expect(findMovedCrossing(dayWith(found), booked)?.fare.importeTarifa).toBe(movedFare);
  });

  it.each([
    ['the booked offer', 'F1 OFE 30, F1 NOR 40', 30],
    ['the normal fare that is as flexible', 'F2 NOR 20, F1 VER 30, F1 NOR 40, F0 NOR 50', 40],
    ['the cheapest normal fare that is more flexible', 'F2 NOR 20, F0 VIP 50, F0 NOR 60', 60],
    ['no fare that is less flexible', 'F2 OFE 10, F2 NOR 20', undefined],
  ])('moves at %s', (_which, sold, expected) => {
    const tarifas = sold.split(', ').map((one) => {
      const [codFlexibilidad, codTarifa, price] = one.split(' ');
      return aRate({ codFlexibilidad, codTarifa, importeTarifa: Number(price) });
    });
    const found = dayWith(aSailing({ acomodaciones: [anOffer({ tarifas })] }));
    expect(findMovedCrossing(found, booked)?.fare.importeTarifa).toBe(expected);
  });

  it.each([
    ['named in another language on its ship', sailing, { nameAccommodation: 'Calmira seat' }, 40],
    ['with another code on another ship', onOtherShip, { accommodation: 'CALM' }, 40],
    ['without a name', onOtherShip, { nameAccommodation: '' }, 40],
    [
      'in vain where only others are sold',
      onOtherShip,
      { nameAccommodation: 'Butaca Orbelle' },
      undefined,
    ],
  ])('has its accommodation %s', (_how, found, accommodation, expected) => {
    const leg = { ...booked, ...accommodation };
    expect(findMovedCrossing(dayWith(found), leg)?.fare.importeTarifa).toBe(expected);
  });

  it('has no ship yet', () => {
    const waiting = { ...booked, boat: 'Ferry Pte. Confirmacion' };
    const days = dayWith(sailing, { ...sailing, buque: 'PENDIENTE CONFIRMACION' });
    expect(findBookedSailing(days, waiting)).toBe(days[0].travel.trayectos[1]);
  });
});
