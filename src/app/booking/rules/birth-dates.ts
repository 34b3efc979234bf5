import { DateUtils } from '../../core/utilities/date-utils';
import { PassengerTypeCode } from '../codes/traveller-codes';

interface DateRange {
  /** `DD/MM/YYYY` */
  readonly min: string;
  readonly max: string;
}

const earliest = '01/01/1913';

/**
 * When a kind of traveller may be born. Ages count on the day after the way out: whoever turns 14
 * then travels as an adult already.
 */
export function birthDates(
  tipology: string,
  departureDate: string,
  isPartnerTrip: boolean,
): DateRange {
  /** When somebody is born at the latest who is that old, and at the earliest who is younger. */
  const aged = (years: number) => DateUtils.moveDay(departureDate, { years: -years, days: 1 });
  const under = (years: number) => DateUtils.moveDay(departureDate, { years: -years, days: 2 });

  const [minor, baby] = isPartnerTrip ? [12, 4] : [14, 1];
  if (tipology === PassengerTypeCode.b) return { min: under(baby), max: DateUtils.today() };
  if (tipology === PassengerTypeCode.m) return { min: under(minor), max: aged(baby) };
  if (!isPartnerTrip) return { min: earliest, max: aged(minor) };
  if (tipology === PassengerTypeCode.j) return { min: under(26), max: aged(minor) };
  if (tipology === PassengerTypeCode.a) return { min: aged(61), max: aged(26) };
  return { min: earliest, max: aged(61) };
}

export function isInRange(day: string, { min, max }: DateRange): boolean {
  const [asked, first, last] = [day, min, max].map(
    (one) => DateUtils.parseDateAltaFormat(one) ?? '',
  );
  return asked >= first && asked <= last;
}
