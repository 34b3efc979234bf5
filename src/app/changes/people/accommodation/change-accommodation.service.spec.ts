import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { addBooking } from '../../../../../sandbox/bookings/bookings.ts';
import type { BookingOrder } from '../../../../../sandbox/bookings/sample-booking.ts';
import type { World } from '../../../../../sandbox/world.ts';
import { startCore } from '../../../../testing/core';
import { startSandbox } from '../../../../testing/sandbox';
import { MapperService } from '../../../booking/bookings/mapper.service';
import { ReservationService } from '../../../booking/bookings/reservation.service';
import { ChangeSessionService } from '../../../booking/session/change-session.service';
import { BookedCrossingsService } from '../../../booking/planning/booked-crossings.service';
import { ChangeAccommodationService, type LegAccommodations } from './change-accommodation.service';

describe('another accommodation on the booked crossings', () => {
  let world: World;
  let service: ChangeAccommodationService;
  beforeEach(async () => {
    // A Monday.
    vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-05-10T09:00:00Z') });
    world = startSandbox().world;
    await startCore(provideTranslateService({ lang: 'en' }));
    service = TestBed.inject(ChangeAccommodationService);
  });
  afterEach(() => void vi.useRealTimers());

  const trip = {
    from: 'BAR',
    to: 'PAL',
    inDays: 15,
    time: '10:30',
    backAfter: 4,
    extras: 'COMDE P',
  };
  const offerHours = { from: 'DEN', to: 'IBZ', time: '21:00', backTime: '20:00', extras: '' };
  async function open(order: Partial<BookingOrder> = {}) {
    const { locator } = addBooking(world, { ...trip, ...order });
    await firstValueFrom(TestBed.inject(ChangeSessionService).open(locator));
    return firstValueFrom(service.getInfoTravel());
  }

  const chosenOf = (legs: readonly LegAccommodations[], codes: readonly string[]) =>
    Object.fromEntries(
      legs.map(({ leg, offers, booked }, index) => [
        leg,
        offers.find((one) => one !== booked && one.offer.codAcomodacion === codes[index]),
      ]),
    );

  /** What the app tells, and what the company asks for. */
  async function change(order: Partial<BookingOrder>, codes: readonly string[]) {
    const legs = await open(order);
    const chosen = chosenOf(legs, codes);
    const told = service.getTotal(legs, chosen)!;
    service.update(legs, chosen);
    const request = await TestBed.inject(MapperService).getBookingRequest(told > 0);
    const { importePendiente } = await firstValueFrom(
      TestBed.inject(ReservationService).reservation(request),
    );
    return { told, due: Number(importePendiente) };
  }

  it.each<[string, Partial<BookingOrder>, string[], (told: number) => boolean]>([
    ['costs the difference', {}, ['ORBELLE', 'VIP'], (told) => told > 0],
    ['is free after the company moved the crossing', { movedDaysAgo: 6 }, ['C4'], (told) => !told],
    ['is free for a week only', { movedDaysAgo: 7 }, ['C4'], (told) => told > 0],
    [
      'costs a better fare once the booked kind is sold out',
      { from: 'DEN', to: 'FOR', time: '08:00', backAfter: undefined, extras: '' },
      ['ORBELLE'],
      (told) => told > 0,
    ],
    ['takes no offer along', offerHours, ['', 'ORBELLE'], (told) => told > 0],
    ['is free within its class only', { movedDaysAgo: 3 }, ['ORBELLE'], (told) => told > 0],
  ])('%s', async (_behaviour, order, codes, isRight) => {
    const { told, due } = await change(order, codes);
    expect(isRight(told)).toBe(true);
    expect(due).toBeCloseTo(told, 2);
  });

  it('costs the offer of the other way, too, when it has none itself', async () => {
    const offer = { ...offerHours, fare: 'OFE' };
    const [normal, there, back] = [
      await change(offerHours, ['ORBELLE']),
      await change(offer, ['ORBELLE']),
      await change(offer, ['', 'ORBELLE']),
    ];
    for (const { told, due } of [there, back]) {
      expect(told).toBeGreaterThan(normal.told);
      expect(due).toBeCloseTo(told, 2);
    }
    // The company has moved that way, whose travellers keep what they paid.
    const moved = await change({ ...offer, movedDaysAgo: 3 }, ['', 'ORBELLE']);
    expect(moved.told).toBeLessThan(back.told);
    expect(moved.due).toBeCloseTo(moved.told, 2);
  });

  it('counts the emission surcharge with the way out alone', async () => {
    const total = (legs: readonly LegAccommodations[]) =>
      service.getTotal(legs, chosenOf(legs, ['ORBELLE', 'ORBELLE']))!;
    const before = total(await open());
    const { days } = await firstValueFrom(TestBed.inject(BookedCrossingsService).find());
    const dearer = JSON.stringify(days, (_key, value) =>
      value?.importeCpe === undefined
        ? value
        : {
            ...value,
            importeCpe: value.importeCpe + 5,
            importeReserva: value.importeReserva + 5,
          },
    );
    world.interruptions.push({ path: 'planificacion', body: JSON.parse(dearer) });
    expect(total(await firstValueFrom(service.getInfoTravel()))).toBeCloseTo(before + 5, 2);
  });

  it('costs on one way what it does, however free the other is', async () => {
    const back = await change({}, ['', 'ORBELLE']);
    const both = await change({ movedDaysAgo: 3 }, ['C4', 'ORBELLE']);
    expect(back.told).toBeGreaterThan(0);
    expect(both).toEqual(back);
  });

  it.each([
    ['women', 'MM', ['C4M']],
    ['men', 'HH', ['C4H']],
    ['everybody', 'MH', []],
  ])('is no shared cabin of others for %s', async (_who, sexes, expected) => {
    const travellers = [...sexes].map((sex) => ({ sex }));
    const [{ offers }] = await open({ time: '22:30', travellers });
    const codes = offers.map(({ offer }) => offer.codAcomodacion);
    expect(codes.filter((code) => ['C4M', 'C4H'].includes(code))).toEqual(expected);
  });

  it('is offered by name only, but for the booked one', async () => {
    await open({ accommodation: 'ORBELLE' });
    const { days } = await firstValueFrom(TestBed.inject(BookedCrossingsService).find());
    const unnamed = JSON.stringify(days).replaceAll(/butaca (orbelle|calmira)"/gi, '"');
    world.interruptions.push({ path: 'planificacion', body: JSON.parse(unnamed) });
    const [{ booked, offers }] = await firstValueFrom(service.getInfoTravel());
    expect(booked.offer.tipoNombre).toBe('Butaca Orbelle');
    expect(offers).toContain(booked);
    expect(offers.map(({ offer }) => offer.codAcomodacion)).not.toContain('CALMIRA');
  });

  it('is compared with what is booked, on sale or not', async () => {
    const legs = await open({ accommodation: 'CVM' });
    const [{ booked, offers }] = legs;
    expect(booked.offer.codAcomodacion).toBe('CVM');
    expect(offers).toContain(booked);
    expect(service.getTotal(legs, {})).toBe(0);
  });
});
