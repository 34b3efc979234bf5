import { addBooking } from '../../sandbox/bookings/bookings.ts';
import type { World } from '../../sandbox/world.ts';
import type { ConsultReservation } from '../app/booking/bookings/consult-reservation';
import type { CreateReservationPayload } from '../app/booking/bookings/create-reservation';
import type { PriceBreakdown } from '../app/booking/bookings/price-breakdown';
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
const save = (payload: CreateReservationPayload) =>
  ask<CreateReservationResponse>('crearReserva', payload);
const pay = (localizador: string, importe: number) =>
  ask('confirmarreserva', { localizador, importe, transactionId: `T${importe}` });

const sum = (amounts: readonly number[]) =>
  Number(amounts.reduce((total, one) => total + one, 0).toFixed(2));

it.each(Array.from({ length: 4 }, (_, index) => index))(
  'the breakdown of seeded booking %i adds up to its total',
  async (index) => {
    const { locator } = world.bookings[index];
    const bill = await ask<PriceBreakdown>(`desgloseImporte?localizador=${locator}`);
    const legs = [bill.ida, bill.vuelta].map((leg) =>
      leg
        ? sum(
            [...leg.pasajeros, ...leg.vehiculos, ...leg.serviciosAdicionales].map(
              (one) => one.importe,
            ),
          )
        : 0,
    );
    expect(legs).toEqual([bill.importeTotalIda, bill.importeTotalVuelta]);
    const { importeReserva } = (await record(locator)).valoracion.detalleImporte;
    expect(sum([...legs, ...bill.cargos.map((one) => one.importe)])).toBe(importeReserva);
  },
);

const aRequest = (
  request: Partial<CreateReservationPayload['crearReserva']> = {},
): CreateReservationPayload => ({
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
    responsableReserva: { mail: 'eva@example.com', telefono: '34600' },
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
  serviciosAdicionales: { serviciosComercialesIda: [], serviciosComercialesVta: null },
  typeChange: '',
});

it('a dearer change takes effect when it is paid, and a free move keeps its price', async () => {
  const { locator } = addBooking(world, { from: 'DEN', to: 'IBZ', inDays: 9, time: '08:00' });
  const booked = await record(locator);
  const saturday = { localizador: locator, fechaSalidaIda: '13/03/2027' };

  const { importePendiente } = await save(aRequest(saturday));
  expect(importePendiente).toBeGreaterThan(0);
  expect(await record(locator)).toEqual(booked);
  await pay(locator, importePendiente);
  const moved = await record(locator);
  expect(moved.ida.pasajeIda.salidaIda.fechaSalidaIda).toBe('2027-03-13');
  expect(await pending(locator)).toBe(0);

  const sunday = { ...saturday, fechaSalidaIda: '14/03/2027', codAcomodacionIda: 'VIP' };
  expect((await save(aRequest({ ...sunday, retarificar: false }))).importePendiente).toBe(0);
  const { ida, valoracion, pasajero } = await record(locator);
  expect(ida.pasajeIda.acomodacionIda.codigoAcomodacionIda).toBe('VIP');
  expect(valoracion).toEqual(moved.valoracion);
  expect(pasajero).toHaveLength(2);
});
