import { DateUtils } from '../../../core/utilities/date-utils';

/** Until the day before the 18th birthday. Nobody is a minor whose day of birth isn't known. */
export function isMinor(birthday = ''): boolean {
  const [born, grownUp] = [birthday, DateUtils.moveDay(DateUtils.today(), { years: -18 })].map(
    (day) => DateUtils.parseDateAltaFormat(day) ?? '',
  );
  return born > grownUp;
}
