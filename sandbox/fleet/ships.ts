import { isTrailer, type Vehicle } from './vehicle.ts';

/** What a ship carries beside people, each with all that stands before it. */
const holds = ['nothing', 'bicycles', 'cars', 'everything'] as const;
type Hold = (typeof holds)[number];

export interface Ship {
  readonly code: string;
  readonly name: string;
  readonly type: 'FERRY' | 'FAST FERRY' | 'SUPER FAST FERRY';
  readonly hold: Hold;
  /** In the order in which they are offered. */
  readonly accommodations: readonly string[];
  readonly naturalGas: boolean;
}

const lounges = ['CALMIRA', 'ORBELLE'];
const cabins = ['C4', 'C4E', 'C2', 'C4H', 'C4M'];

export const ships: readonly Ship[] = [
  // The open ticket of the day between Ibiza and Formentera sails under this ship.
  ship('HOB', 'HOBURG', 'FERRY', 'nothing', ['CALMIRA']),
  // The names of a whole class of fast ships for passengers begin like this.
  ship('VYN', 'VYNDALE JET', 'FAST FERRY', 'bicycles', ['CALMIRA']),
  ship('TLV', 'TALVERIA', 'FAST FERRY', 'cars', ['CALMIRA']),
  ship('ZLK', 'ZOLKA', 'FERRY', 'everything', ['CALMIRA']),
  ship('VKN', 'VESTA KONNIG', 'FAST FERRY', 'everything', lounges),
  ship('SLN', 'SALINERA', 'SUPER FAST FERRY', 'everything', [...lounges, 'VIP']),
  // The one fast ship with a private room.
  ship('PLW', 'PELAGIA WIND', 'SUPER FAST FERRY', 'everything', [...lounges, 'CVM']),
  ship('ABR', 'ALBORAIA', 'FERRY', 'everything', [...lounges, 'NOADULTS', ...cabins], true),
  // Nothing taller than 2.8 m fits into its hold.
  ship('ZR4', 'ZARAMIR', 'FERRY', 'everything', [...lounges, ...cabins]),
  ship('KDW', 'KALDERA WEST', 'FAST FERRY', 'everything', lounges),
  ship('KVR', 'KAVARRA', 'FERRY', 'everything', [
    'CALMIRA',
    'C4E',
    'CPS',
    'CPE',
    'CQE',
    'C2ORBELLE',
  ]),
  ship('MDN', 'MEDINARA', 'FERRY', 'everything', ['CALMIRA', 'C4', 'C4E', 'C2'], true),
  ship('VLX', 'VELDRUN ATLANTIC', 'FERRY', 'everything', [...lounges, 'C2', 'C4', 'C4E']),
];

function ship(
  code: string,
  name: string,
  type: Ship['type'],
  hold: Hold,
  accommodations: readonly string[],
  naturalGas = false,
): Ship {
  return { code, name, type, hold, accommodations, naturalGas };
}

export function shipOf(code: string): Ship {
  const found = ships.find((one) => one.code === code);
  if (!found) throw new Error(`No ship ${code}`);
  return found;
}

export function carries(ship: Ship, vehicles: readonly Vehicle[]): boolean {
  return vehicles.every((one) => holds.indexOf(neededHold(one)) <= holds.indexOf(ship.hold));
}

function neededHold(vehicle: Vehicle): Hold {
  if (['B1', 'PE'].includes(vehicle.type)) return 'bicycles';
  return isTrailer(vehicle) || /^[FX]/.test(vehicle.type) ? 'everything' : 'cars';
}
