import { BoardingAdvanceTime } from '../codes/booking-codes';
import { PortCode } from '../codes/port-codes';
import { isIbizaFormentera } from './routes';

const texts = 'CONFIRMATION.INPORTANT_INFORMATION.';
const hours = texts + 'TEXT_2_2_1';
const minutes = texts + 'TEXT_2_2_2';
const { quince, treinta, sesenta, noventa, dos, cinco, nueve } = BoardingAdvanceTime;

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
