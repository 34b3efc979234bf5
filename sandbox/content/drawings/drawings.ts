import { accommodations } from '../../fleet/accommodations.ts';
import { ships } from '../../fleet/ships.ts';
import { icon } from './icons.ts';
import { cabin, carDeck, lounge, type CabinStyle, type LoungeStyle } from './interiors.ts';
import { colour, known } from './paper.ts';
import { harbour, homeView, openSea, type Hour, type Landmark } from './seascape.ts';
import { emblem, stillLife } from './still-lifes.ts';

/** How the traveller who arrives sees each port. */
const ports: Readonly<Record<string, readonly [Hour, Landmark]>> = {
  IBZ: ['morning', 'castle'],
  SAN: ['sunset', 'rock'],
  FOR: ['noon', 'lighthouse'],
  PAL: ['sunset', 'cathedral'],
  ALC: ['noon', 'castle'],
  CIU: ['sunset', 'lighthouse'],
  MAH: ['morning', 'castle'],
  BAR: ['dusk', 'tower'],
  DEN: ['noon', 'castle'],
  VAL: ['morning', 'tower'],
  ALG: ['noon', 'rock'],
  CEU: ['morning', 'rock'],
  TAN: ['sunset', 'minaret'],
  ALM: ['sunset', 'castle'],
  MAL: ['noon', 'cathedral'],
  MOT: ['noon', 'lighthouse'],
  MEL: ['morning', 'lighthouse'],
  NAD: ['noon', 'minaret'],
  MOS: ['morning', 'minaret'],
  SET: ['morning', 'lighthouse'],
  HUV: ['sunset', 'lighthouse'],
  LPA: ['noon', 'volcano'],
  TCI: ['morning', 'volcano'],
};

const standardLounge: LoungeStyle = {
  fabric: colour.sea,
  shade: colour.deep,
  seats: 5,
  wall: '#eef3f2',
};
const lounges: Readonly<Record<string, LoungeStyle>> = {
  ORBELLE: { fabric: colour.navy, shade: '#0b2033', seats: 4, wall: '#f4eee4', extra: 'table' },
  VIP: { fabric: colour.coral, shade: '#a8371a', seats: 3, wall: '#f6efe6', extra: 'plant' },
  NOADULTS: { fabric: '#4b6b62', shade: '#33504a', seats: 4, wall: '#eef1ea', extra: 'plant' },
};

const standardCabin: CabinStyle = { berths: 2, window: false, blanket: colour.sea };
const cabins: Readonly<Record<string, CabinStyle>> = {
  C4: { ...standardCabin, berths: 4 },
  C4P: { ...standardCabin, berths: 4, blanket: colour.navy },
  C4E: { ...standardCabin, berths: 4, window: true },
  C4H: { ...standardCabin, berths: 4, blanket: colour.navy },
  C4M: { ...standardCabin, berths: 4, blanket: colour.coral },
  CQE: { ...standardCabin, berths: 4, window: true, blanket: colour.sun },
  CPS: { ...standardCabin, window: true, blanket: colour.coral },
  CPE: { ...standardCabin, window: true, blanket: colour.navy },
  C2ORBELLE: { ...standardCabin, window: true, blanket: colour.navy },
  // The partner operator's names.
  DOBLE: standardCabin,
  CUADRUPLE: { ...standardCabin, berths: 4 },
  CUADRUPLEX: { ...standardCabin, berths: 4, window: true },
};

function accommodation(code: string): string {
  const isCabin =
    known(cabins, code) !== undefined ||
    accommodations.some((one) => one.code === code && one.kind === 'cabin');
  return isCabin
    ? cabin(known(cabins, code) ?? standardCabin)
    : lounge(known(lounges, code) ?? standardLounge);
}

const hours: readonly Hour[] = ['noon', 'sunset', 'morning'];

function ship(code: string, view = '1'): string | undefined {
  const found = ships.find((one) => one.code === code);
  if (!found) return undefined;
  const seats = found.accommodations[0];
  if (view === '2') return accommodation(seats);
  if (view === '3') return accommodation(found.accommodations.at(-1) ?? seats);
  return openSea(code, hours[ships.indexOf(found) % 3], found.name, found.type !== 'FERRY');
}

const meals: Readonly<Record<string, string>> = {
  comde: 'breakfast',
  comam: 'dish',
  commn: 'burger',
  commd: 'breakfast',
  comcd: 'breakfast',
  comcn: 'pasta',
  comid: 'sandwich',
  comin: 'salad',
  commp: 'salad',
  compc: 'pasta',
  commp1: 'dish',
  comap: 'sandwich',
  compc1: 'burger',
};
const extras: Readonly<Record<string, string>> = {
  cuna: 'cot',
  desTardio: 'late',
  parking: 'parking',
};

const pictures: Readonly<Record<string, () => string | undefined>> = {
  home: homeView,
  'no-image': () => stillLife('ferry'),
  'consell-insular': () => emblem('island'),
};
const scenes: Readonly<Record<string, () => string>> = {
  sunset: () => openSea('sunset', 'sunset'),
  sea: () => openSea('sea', 'noon'),
  lounge: () => lounge(lounges['ORBELLE']),
  cabin: () => cabin(cabins['CPE']),
  'car-deck': carDeck,
};

const folders: Readonly<Record<string, (name: string) => string | undefined>> = {
  '': (name) => known(pictures, name)?.(),
  scenes: (name) => known(scenes, name)?.(),
  things: stillLife,
  icons: icon,
  food: (name) => stillLife(known(meals, name) ?? ''),
  extras: (name) => stillLife(known(extras, name) ?? ''),
  accommodations: (name) => accommodation(name.split('-')[1] ?? ''),
  destinations: (name) => {
    const port = known(ports, name);
    return port && harbour(name, ...port);
  },
  ships: (name) => {
    const [code, view] = name.split('-');
    return ship(code, view);
  },
};

/** The picture that the company's site has at this path; none for a path it doesn't know. */
export function drawingAt(path: string): string | undefined {
  const [picture] = path.split(/\.(?:svg|png|jpg)$/);
  if (picture === path) return undefined;
  const [name, folder = ''] = picture.split('/').reverse();
  return known(folders, folder)?.(name);
}
