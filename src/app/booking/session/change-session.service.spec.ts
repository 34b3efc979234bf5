import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { addBooking } from '../../../../sandbox/bookings/bookings.ts';
import type { BookedTrip } from '../../../../sandbox/bookings/booking.ts';
import type { World } from '../../../../sandbox/world.ts';
import { aSailing, aService, anOffer } from '../../../testing/booking-samples';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { aStoredBooking } from '../../../testing/stored-booking';
import { MapperService } from '../bookings/mapper.service';
import { ReservationService } from '../bookings/reservation.service';
import { ReservationPersService } from '../reservation/reservation-pers.service';
import { NextTripPersService } from '../search/next-trip-pers.service';
import { BookingSessionService } from './booking-session.service';
import { ChangeSessionService } from './change-session.service';

describe('a stored booking', () => {
  let world: World;
  let changes: ChangeSessionService;
  let reservations: ReservationPersService;
  let searches: NextTripPersService;

  beforeEach(async () => {
    world = startSandbox().world;
    await startCore(provideTranslateService({ lang: 'en' }));
    changes = TestBed.inject(ChangeSessionService);
    reservations = TestBed.inject(ReservationPersService);
    searches = TestBed.inject(NextTripPersService);
  });

  const open = (locator: string) => firstValueFrom(changes.open(locator), { defaultValue: null });
  const aTrip = () => addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 9 }).locator;
  const stores = () => [
    reservations.reservationTripActual,
    reservations.getModifyinbReservation(),
    searches.searchActual,
  ];
  const payload = () => TestBed.inject(MapperService).getBookingRequest();
  /** Saves what the stores hold, as the pages of a change do once nothing is to be paid. */
  async function send(): Promise<boolean> {
    const client = TestBed.inject(ReservationService);
    const { existeError } = await firstValueFrom(client.reservation(await payload()));
    return !existeError;
  }

  it('is sent back as it was when nothing is changed', async () => {
    const { locator } = addBooking(world, {
      ...{ from: 'DEN', to: 'IBZ', inDays: 20, backAfter: 7, flexibility: 'F02', residence: 'R' },
      ...{ people: 'AAM', vehicles: 'T1 R3', insured: true, benefit: 'M' },
      ...{ extras: 'COMDE COMAM P G PARKD PARKD CVGNL CVGNL', extrasBack: 'P G' },
      travellers: [
        { municipality: '07026', largeFamilyTitle: 'LF-1', militaryCard: 'M-77' },
        { assistance: 'embarazada', assistanceDetail: 'w28', militaryCard: 'M-77' },
        { assistance: 'discapacitado_visual', assistanceDetail: 'AF-9', militaryCard: 'M-78' },
      ],
    });
    const booking = world.bookings.find((one) => one.locator === locator)!;
    const booked = structuredClone(booking.trip);

    await open(locator);
    expect(reservations.reservationTotalActual).toBe(0);
    const { crearReserva, serviciosAdicionales } = await payload();
    expect(crearReserva).toMatchObject({
      localizador: locator,
      residencia: 'P',
      tipoTarifa: 'F02',
    });
    expect(serviciosAdicionales.serviciosComercialesVta).toHaveLength(2);

    expect(await send()).toBe(true);
    expect(booking.unpaidChange).toBeNull();
    expect(booking.trip).toEqual(booked);
  });

  it('is sent back as it was, whatever has been booked', async () => {
    const asBooked = ({ vehicles, ...trip }: BookedTrip) => ({
      ...trip,
      vehicles: [...vehicles].sort((a, b) => a.registration.localeCompare(b.registration)),
    });
    for (const booking of world.bookings) {
      const booked = structuredClone(booking.trip);
      await open(booking.locator);
      expect(await send(), booking.locator).toBe(true);
      expect(asBooked(booking.trip), booking.locator).toEqual(asBooked(booked));
    }
  });

  it('gives for cleaner fuel what it gave on both ways, and no more', async () => {
    const trip = { from: 'BAR', to: 'PAL', inDays: 20, backAfter: 5, extras: 'CVGNL CVGNL' };
    const booking = addBooking(world, { ...trip, extrasBack: 'CVGNL' });
    await open(booking.locator);
    const { serviciosComercialesIda: there, serviciosComercialesVta: back } = (await payload())
      .serviciosAdicionales;
    expect([...there, ...back!].map(({ cantidad }) => cantidad)).toEqual(['3']);
  });

  it('keeps the luggage on the roof of a motorhome', async () => {
    const booking = addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 20, vehicles: 'X1' });
    const [motorhome] = booking.trip.vehicles;
    booking.trip = { ...booking.trip, vehicles: [{ ...motorhome, height: 'S' }] };
    await open(booking.locator);
    expect(await send()).toBe(true);
    expect(booking.trip.vehicles[0].height).toBe('S');
  });

  it('keeps the model of a trailer that was booked elsewhere', async () => {
    const booking = addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 20, vehicles: 'T1 R3' });
    const [car, trailer] = booking.trip.vehicles;
    booking.trip = { ...booking.trip, vehicles: [car, { ...trailer, model: 'ALU 35' }] };
    await open(booking.locator);
    expect(await send()).toBe(true);
    expect(booking.trip.vehicles[1].make).toBe('COMANCHE ALU 35');
  });

  it('is not insured by a change where the company writes its "no" as text', async () => {
    const { condiciones, ...booking } = aStoredBooking();
    const body = { ...booking, condiciones: { ...condiciones, seguro: 'false' } };
    world.interruptions.push({ path: 'consultarReservas', body });
    await open(booking.reserva.localizadorReserva);
    expect((await payload()).crearReserva.seguro).toBe(false);
  });

  it('may have nothing in place of an empty text, and rows that say nothing', async () => {
    const booking = aStoredBooking({ vehicles: 'T1' });
    const withNulls = JSON.parse(
      JSON.stringify(booking, (_name, value) => (value === '' ? null : value)),
    );
    withNulls.ida.serviciosIda.push({});
    const sent = async (body: unknown) => {
      world.interruptions.push({ path: 'consultarReservas', body, times: 1 });
      await open(booking.reserva.localizadorReserva);
      return payload();
    };
    expect(await sent(withNulls)).toEqual(await sent(booking));
  });

  it('is the one asked for last, whichever answer comes last', async () => {
    const [first, second] = [aTrip(), aTrip()];
    world.interruptions.push({ path: 'consultarReservas', delay: 100, times: 1 });
    const answers = await Promise.all([open(first), open(second)]);
    expect(answers.map((one) => one?.reserva.localizadorReserva)).toEqual([undefined, second]);
    expect(reservations.getModifyinbReservation().locator).toBe(second);
  });

  it('leaves a new search alone that was begun meanwhile', async () => {
    const answer = open(aTrip());
    TestBed.inject(BookingSessionService).startNewSearch();
    expect(await answer).toBeNull();
    expect(reservations.getModifyinbReservation().isModification).toBe(false);
  });

  it.each([
    ['no such locator', {}],
    ['a failing server', { status: 500 }],
    ['half a booking', { body: { reserva: { localizadorReserva: 'ABC1234' } } }],
  ])('leaves the stores as they were after %s', async (_what, interruption) => {
    await open(aTrip());
    const before = stores();
    world.interruptions.push({ path: 'consultarReservas', ...interruption });
    await expect(open('NOBODYS')).rejects.toMatchObject({ name: 'HttpErrorResponse' });
    expect(stores()).toEqual(before);
  });

  it('is given back when a change is left, and a new booking has nothing of it', async () => {
    await open(aTrip());
    const booked = stores();
    changes.begin('dates');
    searches.updateNextTripPlanning({ fechaIda: '20/08/2027' });
    reservations.setDataRateSelected(anOffer(), 'ida', aSailing({ fechaSalida: '20/08/2027' }));
    reservations.setIsOpen({ ida: true, vuelta: false });
    const sentCode = async () => {
      // What the company makes of it is of no interest here.
      await send().catch(() => false);
      return (world.requests.at(-1)?.body as { typeChange: string }).typeChange;
    };
    expect(await sentCode()).toBe('CAMBIO-FECHA');

    changes.leave();
    expect(stores()).toEqual(booked);
    expect(reservations.getIsOpen()).toEqual({ ida: false, vuelta: false });

    TestBed.inject(BookingSessionService).startNewSearch();
    changes.leave();
    expect(await sentCode()).toBe('');
    expect((await payload()).crearReserva).not.toHaveProperty('localizador');
    expect(searches.nextTripPlanningActual.codigoOrigen).toBe('');
  });

  it('is saved with one change at a time, and tried again without the change of before', async () => {
    await open(aTrip());
    const { departureDate: fecha } = reservations.reservationTripActual.ida;
    const meals = () =>
      reservations.reservationTripActual.ida.extra.additionalService.map(({ clase }) => clase);
    const addMeal = () => reservations.setAddAdditionalServiceChange(aService({ fecha }), 'ida');

    expect(await changes.save(() => Promise.resolve(false), addMeal)).toBe(false);
    expect(meals()).toEqual([]);
    await expect(
      changes.save(() => Promise.reject(new Error('offline')), addMeal),
    ).rejects.toThrow();
    expect(meals()).toEqual([]);

    const tap = () => changes.save(send, addMeal);
    expect(await Promise.all([tap(), tap()])).toEqual([true, false]);
    expect(meals()).toEqual([]);
  });

  describe('that is changed elsewhere after it was opened', () => {
    const [meal, kennel] = ['COMAM', 'P'].map((clase) => ({ clase, units: 1 }));
    type Change = (trip: BookedTrip) => Partial<BookedTrip>;
    const bookExtra =
      (extra: BookedTrip['legs'][0]['extras'][0]): Change =>
      ({ legs: [leg] }) => ({ legs: [{ ...leg, extras: [...leg.extras, extra] }] });
    const newPlate: Change = ({ vehicles: [car] }) => ({
      vehicles: [{ ...car, registration: 'X' }],
    });
    const newPhone: Change = ({ contact }) => ({ contact: { ...contact, phone: '699' } });
    const noSecond: Change = ({ travellers: [holder] }) => ({ travellers: [holder] });

    const holder = () => reservations.reservationTripActual.ida.checkout.passengers[0];
    const correctPlate = () => {
      const { vehicles } = reservations.reservationTripActual.ida.checkout;
      reservations.clearVehicles('ida');
      reservations.setAddVehicles([{ ...vehicles[0], vehicleRegistration: 'MINE' }], 'ida');
    };
    const writeTo = () => reservations.editPassenger({ ...holder(), email: 'a@b.es' }, 0);
    const help = () => {
      const [, second] = reservations.reservationTripActual.ida.checkout.passengers;
      reservations.editPassenger({ ...second, specialAssistance: 'mayor' }, 1);
    };
    const addMeal = () =>
      reservations.setAddAdditionalServiceChange(aService({ clase: 'COMAM' }), 'ida');
    const sailLater = () =>
      reservations.setDataRateSelected(anOffer(), 'ida', aSailing({ horaSalida: '20:00' }));

    it.each<[string, Change, () => void, object | null]>([
      [
        'keeps a meal when a number plate is corrected',
        bookExtra(meal),
        correctPlate,
        { vehicles: [{ registration: 'MINE' }], legs: [{ extras: [meal] }] },
      ],
      [
        'keeps a phone number when the address changes',
        newPhone,
        writeTo,
        { contact: { phone: '699', email: 'a@b.es' } },
      ],
      [
        'keeps a kennel when a meal is added',
        bookExtra(kennel),
        addMeal,
        { legs: [{ extras: [kennel, meal] }] },
      ],
      ['is not saved with another plate than the one given there', newPlate, correctPlate, null],
      ['is not saved with one meal where two are wanted', bookExtra(meal), addMeal, null],
      ['is not saved with help for whoever has left it', noSecond, help, null],
      ['is not saved at another hour with a meal of the former', bookExtra(meal), sailLater, null],
    ])('%s', async (_behaviour, elsewhere, change, saved) => {
      const booking = addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 9, vehicles: 'T1' });
      await open(booking.locator);
      booking.trip = { ...booking.trip, ...elsewhere(booking.trip) };
      const held = structuredClone(booking.trip);

      change();
      const request = (await changes.onTopOfHeld(await payload()))?.request;
      if (saved) {
        await firstValueFrom(TestBed.inject(ReservationService).reservation(request!));
        expect(booking.unpaidChange ?? booking.trip).toMatchObject(saved);
      } else {
        expect(request).toBeUndefined();
        // The next change starts from what is booked now.
        expect(await send()).toBe(true);
        expect(booking.trip).toEqual(held);
      }
    });

    it('gets one more menu though a car has been parked there, which every line names', async () => {
      const order = { from: 'DEN', to: 'IBZ', inDays: 9, extras: 'COMAM' };
      const booking = addBooking(world, order);
      await open(booking.locator);
      const parking = { clase: 'PARKD', units: 3, registration: 'OFFICE' };
      booking.trip = { ...booking.trip, ...bookExtra(parking)(booking.trip) };
      addMeal();
      const request = (await changes.onTopOfHeld(await payload()))?.request;
      expect(request?.serviciosAdicionales.serviciosComercialesIda).toMatchObject([
        { clase: 'PARKD', cantidad: '3', info1: 'OFFICE' },
        { clase: 'COMAM', cantidad: '2', info1: 'OFFICE' },
      ]);
    });

    it('keeps a kennel on the way back when the way out gets another hour', async () => {
      const order = { from: 'DEN', to: 'IBZ', inDays: 9, backAfter: 5 };
      const booking = addBooking(world, order);
      await open(booking.locator);
      const [there, back] = booking.trip.legs;
      booking.trip = { ...booking.trip, legs: [there, { ...back, extras: [kennel] }] };
      sailLater();
      expect(await changes.onTopOfHeld(await payload())).toMatchObject({
        request: {
          crearReserva: { horaSalidaIda: '20:00' },
          serviciosAdicionales: { serviciosComercialesVta: [{ clase: 'P' }] },
        },
      });
    });

    it('is left alone once its trip has moved', async () => {
      const booking = addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 9 });
      await open(booking.locator);
      booking.trip = addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 11 }).trip;
      writeTo();
      expect(await changes.onTopOfHeld(await payload())).toBeUndefined();
    });
  });

  it('stays as it was sent when it is saved but can not be loaded again', async () => {
    await open(aTrip());
    const email = () => reservations.reservationTripActual.ida.checkout.passengers[0].email;
    const [holder] = reservations.reservationTripActual.ida.checkout.passengers;
    world.interruptions.push({ path: 'consultarReservas', status: 500, times: 1 });
    const change = () => reservations.editPassenger({ ...holder, email: 'new@example.com' }, 0);
    expect(await changes.save(send, change)).toBe(true);
    changes.leave();
    expect(email()).toBe('new@example.com');

    reservations.editPassenger({ ...holder, email: 'newer@example.com' }, 0);
    const request = (await changes.onTopOfHeld(await payload()))?.request;
    const client = TestBed.inject(ReservationService);
    expect(await firstValueFrom(client.reservation(request!))).toMatchObject({
      email: 'newer@example.com',
      existeError: false,
    });
  });
});
