import { timeText } from '../calendar.ts';

/** A crossing that is repeated on the same days of every week. */
export interface Departure {
  /** "17:30" */
  readonly time: string;
  readonly ship: string;
  readonly minutes: number;
  /** Letters of the days from Monday ("MTWTFSS") on which it sails, a dash for the others. */
  readonly days: string;
  /** The port that takes the place of the usual one on the same island. */
  readonly otherPort?: string;
  readonly stop?: Stop;
  /** The standard seat is sold at a promotional fare. */
  readonly offer?: true;
  readonly soldOut?: 'mini fares' | 'cabins' | 'everything';
}

interface Stop {
  readonly port: string;
  /** Minutes from the departure to the stop, and in the port. */
  readonly after: number;
  readonly wait: number;
  /** Travellers change to this ship. */
  readonly ship?: string;
}

/** Two ports that the company joins. */
export interface Line {
  readonly ports: readonly [string, string];
  /** Euros for an adult in a standard seat and for a car, on a quiet day. */
  readonly seat: number;
  readonly car: number;
  /** For emissions, the same every day. */
  readonly surcharge: { readonly adult: number; readonly car: number };
  readonly there: readonly Departure[];
  readonly back: readonly Departure[];
  /** Sold for the partner operator. */
  readonly partner?: true;
  /** Its catalogue names are those of the islands. */
  readonly betweenIslands?: true;
  /** The catalogue has it under its ports, and not under the islands around them. */
  readonly listedByPort?: true;
  /** Few crossings a week: whoever asks for a day is shown the days around it. */
  readonly showsWeek?: true;
  /** Tickets can always be changed and returned; there are no cheaper ones. */
  readonly fullFareOnly?: true;
  /** What is missing among the usual extras. */
  readonly without?: 'extras' | 'pets';
}

const DAILY = 'MTWTFSS';

function sails(
  ship: string,
  minutes: number,
  times: string,
  terms: Partial<Departure> = {},
): Departure[] {
  return times.split(' ').map((time) => ({ time, ship, minutes, days: DAILY, ...terms }));
}

/** The Strait is crossed from early morning, twenty times a day. */
const everyFiftyMinutes = Array.from({ length: 20 }, (_, index) => timeText(6 * 60 + index * 50));
const strait = everyFiftyMinutes.flatMap((time, index) =>
  sails(index % 4 ? 'TLV' : 'KDW', 60, time),
);

export const lines: readonly Line[] = [
  {
    ports: ['IBZ', 'FOR'],
    seat: 20,
    car: 38,
    surcharge: { adult: 0.4, car: 1.2 },
    there: [
      ...sails('HOB', 4, '23:56'),
      ...sails('VYN', 30, '07:00 09:30 12:00 14:30 19:00'),
      ...sails('TLV', 30, '08:00 17:30'),
      ...sails('VKN', 35, '10:30'),
      ...sails('ZLK', 60, '13:15'),
      ...sails('VYN', 30, '20:30', { offer: true }),
    ],
    back: [
      ...sails('VYN', 30, '07:45 10:15 13:00 15:30 19:45'),
      ...sails('TLV', 30, '09:00 18:30'),
      ...sails('VKN', 35, '11:30'),
      ...sails('ZLK', 60, '16:00'),
      ...sails('VYN', 30, '21:15', { offer: true }),
      ...sails('HOB', 4, '23:56'),
    ],
    fullFareOnly: true,
    without: 'extras',
  },
  {
    ports: ['DEN', 'IBZ'],
    seat: 66,
    car: 84,
    surcharge: { adult: 3.2, car: 6.4 },
    there: [
      ...sails('SLN', 120, '08:00'),
      ...sails('ABR', 210, '11:30', { soldOut: 'cabins' }),
      ...sails('PLW', 120, '17:00'),
      ...sails('ABR', 210, '21:00', { offer: true }),
    ],
    back: [
      ...sails('SLN', 120, '11:00'),
      ...sails('ABR', 210, '16:00'),
      ...sails('PLW', 120, '20:00', { offer: true }),
      ...sails('SLN', 120, '22:15', { soldOut: 'everything' }),
    ],
  },
  {
    ports: ['DEN', 'FOR'],
    seat: 72,
    car: 92,
    surcharge: { adult: 3.4, car: 6.8 },
    there: [
      ...sails('SLN', 190, '08:00', {
        days: 'M-WTF-S',
        stop: { port: 'IBZ', after: 120, wait: 30 },
        soldOut: 'mini fares',
      }),
    ],
    back: [
      ...sails('SLN', 210, '15:45', {
        days: 'M-WTF--',
        stop: { port: 'IBZ', after: 40, wait: 40 },
      }),
      ...sails('SLN', 210, '15:45', { days: '------S', soldOut: 'everything' }),
    ],
  },
  {
    ports: ['BAR', 'PAL'],
    seat: 45.5,
    car: 96,
    surcharge: { adult: 4.1, car: 9.3 },
    there: [
      ...sails('ZR4', 450, '10:30'),
      ...sails('VKN', 390, '12:15', { otherPort: 'ALC' }),
      ...sails('ABR', 450, '22:30'),
      ...sails('MDN', 480, '23:45', { offer: true }),
    ],
    back: [
      ...sails('ZR4', 450, '11:45'),
      ...sails('VKN', 390, '13:00', { otherPort: 'ALC' }),
      ...sails('ABR', 450, '22:00'),
      ...sails('MDN', 480, '23:30', { offer: true }),
    ],
  },
  {
    ports: ['BAR', 'IBZ'],
    seat: 58,
    car: 104,
    surcharge: { adult: 4.4, car: 9.8 },
    there: sails('MDN', 540, '21:30', { days: 'M-W-FS-' }),
    back: sails('MDN', 540, '10:30', { days: '-T-T-SS' }),
  },
  {
    ports: ['BAR', 'FOR'],
    seat: 69,
    car: 126,
    surcharge: { adult: 4.8, car: 10.6 },
    there: sails('MDN', 645, '21:30', {
      days: 'M-W-FS-',
      stop: { port: 'IBZ', after: 540, wait: 75, ship: 'TLV' },
    }),
    back: sails('TLV', 660, '09:00', {
      days: '-T-T-SS',
      stop: { port: 'IBZ', after: 30, wait: 60, ship: 'MDN' },
    }),
  },
  {
    ports: ['BAR', 'MAH'],
    seat: 52,
    car: 98,
    surcharge: { adult: 4.2, car: 9.4 },
    there: sails('ABR', 420, '22:00', { days: '-TW-FS-' }),
    back: sails('ABR', 420, '10:30', { days: 'M-WT-SS' }),
    showsWeek: true,
  },
  {
    ports: ['VAL', 'IBZ'],
    seat: 61,
    car: 88,
    surcharge: { adult: 3.6, car: 7.2 },
    there: [
      ...sails('PLW', 165, '16:30', { days: 'M-W-F-S' }),
      ...sails('PLW', 170, '15:30', { days: '-T-T---', otherPort: 'SAN' }),
    ],
    back: [
      ...sails('PLW', 165, '20:15', { days: 'M-W-F-S' }),
      ...sails('PLW', 170, '19:15', { days: '-T-T---', otherPort: 'SAN' }),
    ],
  },
  {
    ports: ['VAL', 'PAL'],
    seat: 54,
    car: 93,
    surcharge: { adult: 3.9, car: 8.6 },
    there: sails('ZR4', 480, '22:45', { days: 'MTWTFS-' }),
    back: sails('ZR4', 480, '11:00', { days: '-TWTFSS' }),
  },
  {
    ports: ['PAL', 'IBZ'],
    seat: 44,
    car: 62,
    surcharge: { adult: 1.4, car: 3.6 },
    there: sails('ZLK', 225, '08:30', { days: '-TWTFS-' }),
    back: sails('ZLK', 225, '16:30', { days: '-TWTFS-' }),
  },
  {
    ports: ['ALC', 'CIU'],
    seat: 38,
    car: 58,
    surcharge: { adult: 1.1, car: 2.9 },
    there: sails('SLN', 90, '09:00 18:00'),
    back: sails('SLN', 90, '11:30 20:30'),
    betweenIslands: true,
  },
  {
    ports: ['ALG', 'CEU'],
    seat: 32,
    car: 74,
    surcharge: { adult: 0.9, car: 2.3 },
    there: strait,
    back: strait,
  },
  {
    ports: ['ALG', 'TAN'],
    seat: 36,
    car: 118,
    surcharge: { adult: 1.1, car: 2.8 },
    there: sails('ZLK', 90, '07:00 11:00 15:00 19:00 23:00'),
    back: sails('ZLK', 90, '05:00 09:00 13:00 17:00 21:00'),
  },
  {
    ports: ['MAL', 'MEL'],
    seat: 44,
    car: 112,
    surcharge: { adult: 2.8, car: 7.7 },
    there: sails('KVR', 420, '23:30', { days: 'MTWTF-S' }),
    back: sails('KVR', 420, '14:00', { days: 'MTWTF-S' }),
  },
  {
    ports: ['MOT', 'MEL'],
    seat: 41,
    car: 108,
    surcharge: { adult: 2.6, car: 7.1 },
    there: sails('MDN', 300, '15:00'),
    back: sails('MDN', 300, '08:30'),
    without: 'pets',
  },
  {
    ports: ['ALM', 'NAD'],
    seat: 48,
    car: 142,
    surcharge: { adult: 2.9, car: 8.2 },
    there: sails('MDN', 330, '23:59', { days: 'M-W-FS-' }),
    back: sails('MDN', 330, '13:00', { days: '-T-T-SS' }),
  },
  {
    ports: ['PAL', 'NAD'],
    listedByPort: true,
    seat: 124,
    car: 296,
    surcharge: { adult: 7.1, car: 20.2 },
    there: sails('ABR', 1320, '17:00', { days: '--W----' }),
    back: sails('ABR', 1320, '19:00', { days: '----F--' }),
  },
  {
    ports: ['VAL', 'MOS'],
    seat: 118,
    car: 284,
    surcharge: { adult: 6.8, car: 19.4 },
    there: sails('ABR', 840, '19:00', { days: '-T---S-' }),
    back: sails('ABR', 840, '18:00', { days: '--W---S' }),
  },
  {
    ports: ['HUV', 'LPA'],
    seat: 96,
    car: 168,
    surcharge: { adult: 7.4, car: 21.6 },
    there: sails('VLX', 1860, '10:00', { days: '--W--S-' }),
    back: sails('VLX', 1800, '16:00', { days: 'M--T---' }),
    partner: true,
    fullFareOnly: true,
  },
  {
    ports: ['HUV', 'TCI'],
    seat: 96,
    car: 168,
    surcharge: { adult: 7.4, car: 21.6 },
    there: sails('VLX', 2160, '10:00', {
      days: '--W--S-',
      stop: { port: 'LPA', after: 1860, wait: 120 },
    }),
    back: sails('VLX', 2100, '11:00', {
      days: 'M--T---',
      stop: { port: 'LPA', after: 180, wait: 120 },
    }),
    partner: true,
    fullFareOnly: true,
  },
];
