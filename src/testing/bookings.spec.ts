import { addBooking, bookingOf, payBooking } from '../../sandbox/bookings/bookings.ts';
import type { World } from '../../sandbox/world.ts';
import type { ConsultReservation } from '../app/booking/bookings/consult-reservation';
import type {
  CreateReservationPayload,
  ServiceLine,
  VehicleLine,
} from '../app/booking/bookings/create-reservation';
import type { LegBreakdown, PriceBreakdown } from '../app/booking/bookings/price-breakdown';
import type { CheckinStatus } from '../app/booking/check-in/check-in';
import type { PlanningDay } from '../app/booking/planning/planning-day';
import type { CreateReservationResponse } from '../app/booking/reservation/reservation';
import { startSandbox } from './sandbox';

let world: World;

beforeEach(() => {
  world = startSandbox().world;
  world.stoppedAt = new Date('2027-03-01T09:00:00Z');
});

async function ask<Answer>(path: string, body?: unknown): Promise<Answer> {
  const response = await fetch(`/api/${path}`, {
    method: body ? 'POST' : 'GET',
    body: body ? JSON.stringify(body) : undefined,
  });
  return response.json();
}
const record = (locator: string) =>
  ask<ConsultReservation>(`consultarReservas?localizador=${locator}&idioma=en`);
const pending = (locator: string) =>
  ask<number>(`reserva/importe/pendiente?localizador=${locator}`);
const pay = (locator: string, amount: number) =>
  payBooking(bookingOf(world, locator), { reference: `T${amount}`, amount, card: '' });

const save = (
  request: Partial<CreateReservationPayload['crearReserva']> = {},
  extras: readonly string[] = [],
) =>
  ask<CreateReservationResponse>('crearReserva', {
    crearReserva: {
      sistema: 'XMLA2',
      seguro: false,
      codAcomodacionIda: 'CALMIRA',
      codigoBonificacion: 'N',
      codigoPromocion: '',
      origenIda: 'DEN',
      destinoIda: 'IBZ',
      fechaSalidaIda: '10/03/2027',
      horaSalidaIda: '08:00',
      pasajeros: [],
      residencia: 'P',
      responsableReserva: { mail: 'eva@example.com', telefono: '34600200300' },
      tipoTarifa: 'F2',
      codigoTarifa: 'NOR',
      tipoViaje: 'ida',
      vehiculos: [],
      retarificar: true,
      appVersion: null,
      tea: false,
      cifClienteFactura: '',
      codigoClienteFactura: '',
      ...request,
    },
    serviciosAdicionales: {
      serviciosComercialesIda: extras.map((clase): ServiceLine => ({
        ...{ clase, cantidad: '1', hora: '08:00', vuelta: 'false' },
        fecha: request.fechaSalidaIda ?? '10/03/2027',
        ...{ grupo: 'X1', servicio: `S${clase}`, orden: '1', precio: 0, info1: null },
      })),
      serviciosComercialesVta: null,
    },
    typeChange: '',
  });

const eva = {
  ...{ nombre: 'Eva', apellido1: 'Roca', apellido2: '', sexo: 'M', nacionalidad: 'ES' },
  ...{ tipoDocumento: 'D', numDocumento: '45678901G', caducidadDocumento: null },
  ...{ email: 'eva@example.com', prefijo: '34', telefono: '600200300' },
  ...{ fechaNacimiento: '07/03/1988', municipio: '0' },
  ...{ tituloFamiliaNumerosa: '', asistenciaEspecialInfo: '' },
};
const car = (tipologiaVehiculo: string): VehicleLine => ({
  ...{ tipologiaVehiculo, matricula: '1234BCD', marca: 'SEAT', modelo: 'IBIZA' },
  ...{ longitud: '', alturaExtraVehiculo: '' },
});

const sum = (amounts: readonly number[]) =>
  Number(amounts.reduce((total, one) => total + one, 0).toFixed(2));

it('every part of a booking stands on its bill, once', async () => {
  const totalOf = (leg?: LegBreakdown) =>
    leg
      ? sum([
          ...leg.pasajeros.map(({ importe }) => importe),
          ...leg.vehiculos.map(({ importe }) => importe),
          ...leg.serviciosAdicionales.map(({ importe }) => importe),
        ])
      : 0;
  for (const { locator } of world.bookings) {
    const bill = await ask<PriceBreakdown>(`desgloseImporte?localizador=${locator}`);
    const legs = [totalOf(bill.ida), totalOf(bill.vuelta)];
    expect(legs, locator).toEqual([bill.importeTotalIda, bill.importeTotalVuelta]);
    const { importeReserva } = (await record(locator)).valoracion.detalleImporte;
    const charges = bill.cargos.map(({ importe }) => importe);
    expect(sum([...legs, ...charges]), locator).toBe(importeReserva);
  }
});

it('a booking costs what its search has offered, and is found again once it is paid', async () => {
  const [day] = await ask<PlanningDay[]>('planificacion', {
    ...{ tipoViaje: 'ida', codigoOrigen: 'DEN', codigoDestino: 'NIB', fechaIda: '10/03/2027' },
    ...{ adultos: '1', menores: '1', residencia: 'R', bonus: 'N', vehiculo: 'T3', numVehiculos: 1 },
    promoCode: '#TEA',
  });
  const offered = day.travel.trayectos[0].acomodaciones[0].tarifas[0].importeReserva;
  const { localizador, importePendiente } = await save({
    residencia: 'R',
    pasajeros: ['A', 'M'].map((tipologia) => ({
      datosPersonales: eva,
      tipologia,
      socio: 'false',
      tim: null,
    })),
    vehiculos: [car('T3')],
    tea: true,
  });
  expect(importePendiente).toBe(offered);
  expect((await record(localizador)).reserva.estadoReserva).toBe('PDTEC');

  pay(localizador, importePendiente);
  pay(localizador, importePendiente);
  const { reserva, plazas, pasajero, ida } = await record(localizador);
  expect(reserva.estadoReserva).toBe('CONF');
  expect(plazas).toEqual({ adultos: '1', menores: '1', bebes: '0' });
  expect(pasajero[0].nacimientoPasajero).toBe('1988-03-07');
  expect(ida.vehiculosIda.vehiculoIda).toMatchObject({
    numVehiculos: 1,
    matriculaVehIda: '1234BCD',
  });
});

describe('a change', () => {
  const booked = () =>
    addBooking(world, { ...{ from: 'DEN', to: 'IBZ', inDays: 9 }, extras: 'COMDE' }).locator;
  const extrasOf = ({ ida }: ConsultReservation) =>
    ida.serviciosIda.map(({ clase }) => clase.trim());

  it('that costs more takes effect when it is paid', async () => {
    const localizador = booked();
    const before = await record(localizador);
    const { importePendiente } = await save({ localizador }, ['COMDE', 'COMCN']);
    expect(importePendiente).toBe(16.2);
    expect(await record(localizador)).toEqual(before);

    pay(localizador, importePendiente);
    expect(extrasOf(await record(localizador))).toEqual(['COMDE', 'COMCN']);
    expect(await pending(localizador)).toBe(0);
  });

  it.each([
    ['an offer', { codigoTarifa: 'OFE' }],
    ['a parking card', { tea: true }],
  ])('to another vehicle costs what is told before, also after %s', async (_what, terms) => {
    const withCar = (type: string) => ({ codigoTarifa: 'NOR', ...terms, vehiculos: [car(type)] });
    const { localizador, importePendiente } = await save(withCar('T1'));
    pay(localizador, importePendiente);
    const { detalleTarifa, detalleCPE } = (await record(localizador)).valoracion.detallePrecio;
    const [day] = await ask<PlanningDay[]>('planificacion', {
      ...{ tipoViaje: 'ida', codigoOrigen: 'DEN', codigoDestino: 'NIB', fechaIda: '10/03/2027' },
      ...{ adultos: '1', residencia: 'P', bonus: 'N', vehiculo: 'T4', numVehiculos: 1 },
      codFlexibilidad: 'F2',
    });
    const [{ tarifaVehiculo, cpeVehiculo }] = day.travel.trayectos[0].acomodaciones[0].tarifas;
    const booked = [detalleTarifa.tarifaVehiculo, detalleCPE.CPEVehiculo].map(Number);
    const told = sum([tarifaVehiculo, cpeVehiculo, ...booked.map((amount) => -amount)]);
    // The card is shown once, with the booking.
    const change = await save({ ...withCar('T4'), localizador, tea: false });
    expect(change.importePendiente).toBe(told);
  });

  it('replaces the lists that it sends, but parking alone is added to them', async () => {
    const localizador = booked();
    pay(localizador, (await save({ localizador }, ['PARKD'])).importePendiente);
    expect(extrasOf(await record(localizador))).toEqual(['COMDE', 'PARKD']);
    await save({ localizador }, ['PARKD']);
    expect(extrasOf(await record(localizador))).toEqual(['PARKD']);
  });

  it('to a crossing that the company gives for free keeps the fares that were paid', async () => {
    const localizador = booked();
    const { valoracion } = await record(localizador);
    const dearer = { localizador, fechaSalidaIda: '13/03/2027', codAcomodacionIda: 'VIP' };
    const { importePendiente } = await save({ ...dearer, retarificar: false }, ['COMDE']);
    expect(importePendiente).toBe(0);
    expect((await record(localizador)).valoracion).toEqual(valoracion);
    expect((await save(dearer, ['COMDE'])).importePendiente).toBe(0);
  });
});

it('boarding passes come with the check-in, which is open from three days to one before', async () => {
  const { locator, trip } = addBooking(world, {
    ...{ from: 'DEN', to: 'IBZ', inDays: 9, time: '08:00' },
    vehicles: 'T1',
  });
  const check = async (now: string) => {
    world.stoppedAt = new Date(now);
    const { checkinTripValidIda, checkinTripAvailableIda, checkinCompletedIda } =
      await ask<CheckinStatus>(`checkin/status?localizador=${locator}`);
    return [checkinTripValidIda, checkinTripAvailableIda, checkinCompletedIda];
  };
  const cards = async () => {
    const { pasajero, ida } = await record(locator);
    const { tarjetasEmbarque } = ida.vehiculosIda.vehiculoIda;
    return [...pasajero.map(({ tarjetaEmbarque }) => tarjetaEmbarque.ida), tarjetasEmbarque];
  };
  const choose = (...seats: string[]) =>
    ask('checkin/save?trayecto=IDA&sistema=Android', {
      datosViaje: {
        ...{ localizador: locator, dni: '12345678Z', origen: 'DEN', destino: 'IBZ' },
        ...{ fecha: '2027-03-10', hora: '08:00', listadoAco: true },
        buque: trip.legs[0].ticket.crossing.departure.ship,
      },
      pasajeros: seats.map((etiqueta, index) => ({
        dni: trip.travellers[index].document,
        ...{ tte: '', numero: etiqueta === 'LOBBY' ? etiqueta : '', etiqueta },
        ...{ tipoProducto: 'basic', bebe: false },
      })),
      forzarCheckInWeb: false,
    });

  expect(await check('2027-03-07T06:59:00Z')).toEqual([true, false, false]);
  expect(await choose('LOBBY', 'LOBBY')).toEqual({ estado: 'KO' });
  expect(await check('2027-03-07T07:00:00Z')).toEqual([true, true, false]);
  expect(await cards()).toEqual([null, null, null]);
  expect(await choose('LOBBY', '8F')).toEqual({ estado: 'KO' });
  expect(await choose('LOBBY', 'LOBBY')).toEqual({ estado: 'OK' });
  expect(await check('2027-03-09T08:00:00Z')).toEqual([true, false, true]);
  expect(await cards()).toEqual([`${locator}IP1`, `${locator}IP2`, `${locator}IV1`]);
});
