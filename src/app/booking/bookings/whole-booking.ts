import { isWhole } from '../../core/http/whole-answer';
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

/** Null tells something of these: no boarding pass is given out yet, nothing was moved. */
const mayBeNull = ['ida', 'vuelta', 'tarjetasEmbarque', 'qr', 'reprogramacion'];

/**
 * Undefined for half a booking, which must neither be shown nor, later, be saved. A text that there is
 * none of comes as an empty one, or as null.
 */
export const readBooking = (record: unknown): ConsultReservation | undefined =>
  isWhole(record, parts)
    ? withoutGaps(record as ConsultReservation, (name) => (mayBeNull.includes(name) ? null : ''))
    : undefined;
