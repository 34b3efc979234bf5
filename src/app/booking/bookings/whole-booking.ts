import { isWhole } from '../../core/http/whole-answer';
import { withNumbers } from '../../core/http/with-numbers';
import { withoutGaps } from '../../core/http/without-gaps';
import type { ConsultReservation } from './consult-reservation';

const legParts = (leg: string, direction: string) =>
  [
    ...['ruta', 'acomodacion', 'buque', 'salida', 'llegada', 'duracion'].map(
      (part) => `pasaje${direction}.${part}`,
    ),
    'servicios',
    `vehiculos${direction}.vehiculo`,
    `vehiculos${direction}.remolque`,
  ].map((path) => `${leg}.${path}${direction}`);

/** Whoever reads a booking relies on these. What it doesn't have is empty, never missing. */
const parts = [
  'reserva.localizadorReserva',
  'identidad',
  'plazas',
  'pasajero.0',
  'pasajero.*.tarjetaEmbarque',
  'pasajero.*.qr',
  'titular',
  'condiciones.flexibilidad.codigoFlexibilidad',
  'condiciones.tarifa',
  'condiciones.bonificacion',
  ...legParts('ida', 'Ida'),
  ...legParts('vuelta', 'Vta'),
  'valoracion.detalleImporte.importeReserva',
  'valoracion.detallePrecio.detalleTarifa',
  'valoracion.detallePrecio.detalleCPE',
  'pago',
];

const numbers = /^(importe|tarifa|CPE|precio|cantidad|escalas|numVehiculos)/;

/** Undefined for half a booking, which must neither be shown nor, later, be saved. */
export function readBooking(record: unknown): ConsultReservation | undefined {
  if (!isWhole(record, parts)) return undefined;
  // A text that there is none of comes as an empty one, or as null; a list may do so, too.
  const told = withoutGaps(record as ConsultReservation, () => '');
  const booking = withNumbers(told, numbers, 0);
  const { ida, vuelta, reprogramacion } = booking;
  return {
    ...booking,
    ida: { ...ida, serviciosIda: ida.serviciosIda || [] },
    vuelta: { ...vuelta, serviciosVta: vuelta.serviciosVta || [] },
    reprogramacion: reprogramacion || [],
  };
}
