import { bookings } from './tours/bookings.ts';
import { cards } from './tours/cards.ts';
import { changes } from './tours/changes.ts';
import { club } from './tours/club.ts';
import { everybody } from './tours/everybody.ts';
import { purchase } from './tours/purchase.ts';
import type { Tours } from './tours/tour.ts';

/**
 * The ways through the app on which every page, dialog and sheet is seen. The check for accessibility
 * and the contact sheets take them: what is new joins both with one line.
 */
export const tours: Tours = {
  ...everybody,
  ...purchase,
  ...bookings,
  ...changes,
  ...club,
  ...cards,
};
