import { dayOf } from '../utilities/company-time.ts';

// The card service keeps days as moments, the app as "DD/MM/YYYY".

/** Noon in Greenwich is the same day on every clock from the Canary Islands to here. */
export function momentOfDay(day: string): string {
  return `${day.split('/').reverse().join('-')}T12:00:00.000Z`;
}

/** Some records were written at midnight: it is the company's clock that tells their day. */
export function dayOfMoment(moment: string): string {
  const date = new Date(moment);
  return Number.isNaN(date.getTime()) ? '' : dayOf(date).split('-').reverse().join('/');
}
