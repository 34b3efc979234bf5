import { DateUtils } from '../../core/utilities/date-utils';

/**
 * The days of a trip as travellers read them, "Thu 07 Jan - Sun 10 Jan". Made anew from the days
 * (`YYYY-MM-DD`) wherever it is shown: a text that was kept stays in the language of that moment.
 */
export function travelDatesText(
  days: readonly (string | null)[],
  language: string,
  format = 'ddd DD MMM',
): string {
  return days
    .filter((day) => day !== null)
    .map((day) => DateUtils.toFormat(day, format, language))
    .join(' - ');
}
