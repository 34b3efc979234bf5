import { isContribution } from '../codes/extra-codes';
import type { TripLeg } from '../codes/trip-codes';
import type { BookedLeg, BookedServiceLine, ConsultReservation } from './consult-reservation';

/** The fields of a record without the direction in their names. */
type Plain<Value> = Value extends readonly unknown[]
  ? Value
  : Value extends object
    ? {
        readonly [Name in keyof Value as Name extends `${infer Short}Ida` ? Short : Name]: Plain<
          Value[Name]
        >;
      }
    : Value;

export type PlainLeg = Plain<BookedLeg<'Ida'>>;

/** One leg of a stored booking, so that whoever deals with both needs no second code for the return. */
export function bookedLeg(booking: ConsultReservation, leg: TripLeg): PlainLeg {
  return plain(booking[leg], leg === 'ida' ? 'Ida' : 'Vta') as PlainLeg;
}

function plain(value: unknown, direction: string): unknown {
  if (value === null || typeof value !== 'object' || Array.isArray(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [
      name.endsWith(direction) ? name.slice(0, -direction.length) : name,
      plain(field, direction),
    ]),
  );
}

/** Flags come as such, or as text. */
export const isSet = (flag: boolean | string): boolean => Boolean(flag) && flag !== 'false';

/** The extras that are booked on one leg; none while no booking is open. */
export const bookedServices = (
  booking: ConsultReservation | null,
  leg: TripLeg,
): readonly BookedServiceLine[] =>
  (leg === 'ida' ? booking?.ida.serviciosIda : booking?.vuelta.serviciosVta) ?? [];

/** Euros that its travellers give for cleaner fuel. */
export const bookedContribution = (booking: ConsultReservation | null): number =>
  [...bookedServices(booking, 'ida'), ...bookedServices(booking, 'vuelta')]
    .filter(isContribution)
    .reduce((sum, { cantidad }) => sum + cantidad, 0);

/** Nothing is missing in a one-way booking: its return leads nowhere. */
export const hasReturn = ({ vuelta }: ConsultReservation): boolean =>
  vuelta.pasajeVta.rutaVta.destinoVta !== '';

/** The way back is paid, and has no day yet. */
export function isOpenReturn(booking: ConsultReservation): boolean {
  const { horasVta, minutosVta } = booking.vuelta.pasajeVta.duracionVta;
  return hasReturn(booking) && !Number(horasVta) && !Number(minutosVta);
}

/** The legs that sail on a known day. */
export const datedLegs = (booking: ConsultReservation): readonly TripLeg[] =>
  hasDatedReturn(booking) ? ['ida', 'vuelta'] : ['ida'];

export const hasDatedReturn = (booking: ConsultReservation): boolean =>
  hasReturn(booking) && !isOpenReturn(booking);
