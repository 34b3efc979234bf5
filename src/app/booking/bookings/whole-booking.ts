import { isWhole } from '../../core/http/whole-answer';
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

/** Half a booking must neither be shown nor, later, be saved. */
export function isWholeBooking(record: unknown): record is ConsultReservation {
  return isWhole(record, parts);
}
