/*
 * Describes the club's part of the world and fills it for a fresh start. createClub places its
 * dates relative to the moment it is given, so what is past or still to come doesn't depend on
 * when it runs. Coupons, saved items and accomplishments of different members lie side by side in
 * one list each, and readers pick a member's own by memberId.
 */
import { addDays, dayOf, instantOf, type Day } from '../calendar.ts';
import { customers } from '../members/seeded-members.ts';
import { seededCoupons, type Coupon } from './coupons.ts';
import type { Movement } from './points.ts';
import { rewards, type Reward } from './rewards.ts';
import type { SavedItem } from './saved-data.ts';
import { seededMovements } from './seeded-movements.ts';

export interface Club {
  /** Newest last. A balance is their sum. */
  readonly movements: Movement[];
  /** What is lost next, by member. Who isn't here loses nothing. */
  readonly expiries: Map<number, { readonly points: number; readonly day: Day }>;
  readonly coupons: Coupon[];
  /** What the shop sells. */
  readonly rewards: Reward[];
  readonly savedItems: SavedItem[];
  /** When a member did what a challenge asks for. */
  readonly accomplishments: { memberId: number; challengeId: number; at: Date }[];
  /** Members whose phone number the club still wants confirmed. */
  readonly unconfirmedPhones: Set<number>;
}

export function createClub(now: Date): Club {
  const today = dayOf(now);
  // Counts whole calendar days back and lands on noon, so the hour in now plays no part. For
  // challenge 805 below, 290 becomes 289 days ago.
  const daysAgo = (days: number) => instantOf(addDays(today, -days), '12:00');
  const { ana, mariaDelMar, pau, claire } = customers;
  // The copied rewards array can grow or shrink without touching the imported list, though the
  // reward objects are shared. Accomplishments stand oldest first for each challenge, because
  // progressOf gives them to the steps in list order. Challenge 434 has none: it is judged by the
  // member's record and saved items, and the items saved for ana meet two of its four steps.
  return {
    movements: seededMovements(daysAgo),
    expiries: new Map([
      [ana, { points: 150, day: addDays(today, 38) }],
      [mariaDelMar, { points: 320, day: addDays(today, 12) }],
      [claire, { points: 40, day: addDays(today, 90) }],
    ]),
    coupons: seededCoupons(now),
    rewards: [...rewards],
    savedItems: [
      {
        memberId: ana,
        id: 7001,
        form: 'FavoriteJourney',
        data: { port_from: 'PAL', port_to: 'BAR' },
      },
      savedVehicle(ana, 7002, 'T1', 'SEAT', 'IBIZA', '1234ABC'),
      {
        memberId: ana,
        id: 7003,
        form: 'TravelCompanions',
        data: {
          gender: '1',
          firstname: 'MARC',
          surname1: 'FERRER',
          surname2: 'SOLER',
          doctype: 'D',
          large_family: 'true',
          docId: '87654321X',
          birthdate: '1991-10-12',
          localty: '70407',
          postal_code: '',
          province: '',
          nationality1: 'ESP',
          resident: '1',
          residence_municipality: '70407',
          docexpiredate: addDays(today, 900),
          isresident: 'true',
          resident_document: '3',
          large_family_type: '1',
          large_family_title: '0712345',
        },
      },
      savedVehicle(ana, 7004, 'X1', '', '', '5678DEF'),
      savedVehicle(ana, 7005, 'M1', '', '', '9012GHJ'),
      savedVehicle(ana, 7006, 'T0', 'RENAULT', 'ZOE', '3456KLM'),
    ],
    accomplishments: [
      { memberId: ana, challengeId: 321, at: daysAgo(35) },
      { memberId: ana, challengeId: 801, at: daysAgo(120) },
      { memberId: ana, challengeId: 801, at: daysAgo(61) },
      { memberId: ana, challengeId: 802, at: daysAgo(120) },
      ...[290, 120, 61].map((days) => ({ memberId: ana, challengeId: 805, at: daysAgo(days - 1) })),
    ],
    unconfirmedPhones: new Set([pau]),
  };
}

function savedVehicle(
  memberId: number,
  id: number,
  type: string,
  brand: string,
  model: string,
  registration: string,
): SavedItem {
  // The length is a text as well, like the other figures in saved data.
  return {
    memberId,
    id,
    form: 'Vehicle',
    data: {
      brand,
      model,
      registration_number: registration,
      extra_height: '',
      trailer: '',
      trailer_registration_number: '',
      vehicle_length: '0',
      vehicle_type: type,
    },
  };
}
