import { dayOf, instantOf, timeOf } from '../../core/utilities/company-time';
import { BoardingAdvanceTime } from '../codes/booking-codes';
import { PortCode } from '../codes/port-codes';
import { isIbizaFormentera } from './routes';

const texts = 'CONFIRMATION.INPORTANT_INFORMATION.';
const hours = texts + 'TEXT_2_2_1';
const minutes = texts + 'TEXT_2_2_2';
const { quince, treinta, sesenta, noventa, dos, cinco, nueve } = BoardingAdvanceTime;

const MINUTE = 60_000;

/** From port to port, by their codes. */
export interface PortCrossing {
  readonly from: string;
  readonly to: string;
  /** `YYYY-MM-DD` */
  readonly day: string;
  /** `HH:mm`, or empty. */
  readonly hour: string;
}

type Advance = readonly [amount: string, unit: string];

/** "Be at the port 90 minutes before the departure." From port to port, by their codes. */
export function calculateAdvanceTime(
  origin: string,
  destination: string,
  hasVehicle: boolean,
  translate: (key: string) => string,
): string {
  const [onFoot, withVehicle] = advances(origin.trim(), destination.trim());
  const [amount, unit] = hasVehicle ? withVehicle : onFoot;
  return [translate(texts + 'TEXT_2_1'), amount, translate(unit), translate(texts + 'TEXT_2_3')]
    .map((part) => part.trim())
    .join(' ');
}

/**
 * When to be at the port, by the company's clocks. Undefined for a ticket for any hour of its day.
 */
export function portTime(
  { from, to, day, hour }: PortCrossing,
  hasVehicle: boolean,
): { readonly day: string; readonly hour: string } | undefined {
  if (!hour) return undefined;
  const [onFoot, withVehicle] = advances(from.trim(), to.trim());
  const [amount, unit] = hasVehicle ? withVehicle : onFoot;
  const before = Number(amount) * (unit === hours ? 60 : 1) * MINUTE;
  const time = new Date(instantOf(day, hour).getTime() - before);
  return { day: dayOf(time), hour: timeOf(time) };
}

function advances(from: string, to: string): readonly [onFoot: Advance, withVehicle: Advance] {
  const joins = (one: string, ...others: readonly string[]) =>
    (from === one && others.includes(to)) || (to === one && others.includes(from));

  if (isIbizaFormentera(from, to)) return bothIn(minutes, quince, treinta);
  if (joins(PortCode.algeciras, PortCode.ceuta)) return bothIn(minutes, treinta, sesenta);
  if (joins(PortCode.algeciras, PortCode.tanger, PortCode.tanger2)) {
    return [
      [noventa, minutes],
      [dos, hours],
    ];
  }
  if (joins(PortCode.nador, PortCode.sete, PortCode.almeria)) return bothIn(hours, cinco);
  if (joins(PortCode.valencia, PortCode.mosta)) return bothIn(hours, cinco);
  if (joins(PortCode.alicante, PortCode.oran)) {
    return bothIn(hours, from === PortCode.oran ? nueve : cinco);
  }
  return bothIn(minutes, sesenta, noventa);
}

const bothIn = (
  unit: string,
  onFoot: string,
  withVehicle = onFoot,
): readonly [Advance, Advance] => [
  [onFoot, unit],
  [withVehicle, unit],
];
