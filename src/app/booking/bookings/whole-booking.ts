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

/** Undefined for half a booking, which must neither be shown nor, later, be saved. */
export const readBooking = (record: unknown): ConsultReservation | undefined =>
  isWhole(record, parts) ? (withTexts(record) as ConsultReservation) : undefined;

/** Null tells something of these: no boarding pass is given out yet, nothing has changed. */
const mayBeNull = ['tarjetaEmbarque', 'tarjetasEmbarque', 'qr', 'reprogramacion'];

/** A text that there is none of comes as an empty one, or as null. */
function withTexts(value: unknown): unknown {
  if (value === null) return '';
  if (Array.isArray(value)) return value.filter((one) => one !== null).map(withTexts);
  if (typeof value !== 'object') return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [
      name,
      mayBeNull.includes(name) ? field : withTexts(field),
    ]),
  );
}
