import { dayOf, timeOf } from './company-time';

/** A new law about summer time reaches browsers first. */
it('the company’s clocks show the time of Madrid, on the day of a change too', () => {
  const madrid = new Intl.DateTimeFormat('sv-SE', {
    timeZone: 'Europe/Madrid',
    dateStyle: 'short',
    timeStyle: 'short',
  });
  const year = new Date().getUTCFullYear();
  const end = Date.UTC(year + 5, 0);
  const wrong: string[] = [];
  for (let time = Date.UTC(year - 1, 0); time < end; time += 3_600_000) {
    // The last second of each hour, and the first of the next one.
    for (const moment of [new Date(time - 1000), new Date(time)]) {
      const shown = `${dayOf(moment)} ${timeOf(moment)}`;
      if (shown !== madrid.format(moment)) wrong.push(`${moment.toISOString()}: ${shown}`);
    }
  }
  expect(wrong).toEqual([]);
});
