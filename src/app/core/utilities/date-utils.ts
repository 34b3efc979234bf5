import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import { languageOf } from '../language/languages';
import { dayOf } from './company-time';
import { currentTime } from './current-time';

dayjs.extend(customParseFormat);

type Missing = null | undefined;

interface Distance {
  readonly years?: number;
  readonly months?: number;
  readonly days?: number;
}

const DAY = 86_400_000;
const HOUR = 3_600_000;
const MINUTE = 60_000;
const SPANISH_DAY = 'DD/MM/YYYY';
const SPANISH_MONTHS = 'ene feb mar abr may jun jul ago sep oct nov dic'.split(' ');

export const DateUtils = {
  /** The company's day, as its servers write days: travellers far away book for its days too. */
  today(format = SPANISH_DAY): string {
    return dayjs(dayOf(currentTime())).format(format);
  },

  /** Whether a day, "05/08/2024", has passed at the company. */
  isOver(day: string | Missing): boolean {
    const sortable = DateUtils.parseDateAltaFormat(day);
    return sortable !== null && sortable < DateUtils.today('YYYY-MM-DD');
  },

  /** On which of the company's days a moment is, "05/08/2024", wherever the phone is. */
  companyDay(moment: Date | string | Missing): string | null {
    const date = DateUtils.toDate(moment);
    return date && DateUtils.dayFirst(dayOf(date));
  },

  /** Names of days and months, and the week's first day, for whoever names no other language. */
  useLanguage(language: string): void {
    dayjs.locale(languageOf(language).calendar);
  },

  /**
   * Reads ISO texts only. Mind that a bare "YYYY-MM-DD" is midnight in Greenwich: to show such a
   * date, hand the text itself to `toFormat`.
   */
  toDate(value: Date | string | Missing): Date | null {
    const date = typeof value === 'string' ? new Date(value) : value;
    return date && !Number.isNaN(date.getTime()) ? date : null;
  },

  toISOString(date: Date | Missing): string | null {
    return date?.toISOString() ?? null;
  },

  toFormat(date: Date | string | Missing, format: string, locale?: string): string | null {
    return date ? write(dayjs(date), format, locale) : null;
  },

  formatToFormat(
    text: string | Missing,
    inputFormat: string,
    outputFormat: string,
    locale?: string,
  ): string | null {
    return text?.trim() ? write(dayjs(text, inputFormat), outputFormat, locale) : null;
  },

  /** "7 de marzo de 1988", as the language writes a `YYYY-MM-DD`: with its weekday where it is "full". */
  longDate(
    day: string | Missing,
    language: string,
    dateStyle: 'long' | 'full' = 'long',
  ): string | null {
    const date = dayjs(day ?? null);
    if (!date.isValid()) return null;
    return date.toDate().toLocaleDateString(languageOf(language).culture, { dateStyle });
  },

  /** "05/08/2024" becomes "2024-08-05", which sorts as text. Long lists of days go through here. */
  parseDateAltaFormat(text: string | Missing): string | null {
    const [, day, month, year] = /^\s*(\d\d?)\/(\d\d?)\/(\d{4})\s*$/.exec(text ?? '') ?? [];
    return year ? [year, month.padStart(2, '0'), day.padStart(2, '0')].join('-') : null;
  },

  /** The way back: "2024-08-05" becomes "05/08/2024". Empty for none. */
  dayFirst(text: string | Missing): string {
    return DateUtils.formatToFormat(text, 'YYYY-MM-DD', SPANISH_DAY) ?? '';
  },

  toDateFromESP(text: string | Missing): Date | null {
    const day = text?.trim();
    if (!day) return null;
    const date = dayjs(day, 'DD/MM/YYYY');
    return date.isValid() ? date.toDate() : null;
  },

  /** Reads day-first texts; the result is that calendar day at the current time of day. */
  getDate(text: string | Missing, format: string): Date | null {
    if (!text) return null;
    const [day, month, year] =
      format === 'DDMMYYYY'
        ? [text.slice(0, 2), text.slice(2, 4), text.slice(4)]
        : text.split(/[/.]/);
    if (!year) return DateUtils.toDate(text);
    const date = new Date();
    // All three at once: today may be a day that the month read does not have.
    date.setFullYear(Number(year), Number(month) - 1, Number(day));
    return DateUtils.toDate(date);
  },

  /** "0930" is shown as "09:30". */
  formatHourFromString(text: string | Missing): string | null {
    return text ? `${text.slice(0, 2)}:${text.slice(2, 4)}` : null;
  },

  /** As the timetable writes it. */
  formatDurationFromString(hours: string | number, minutes: string | number): string {
    const [h, min] = [hours, minutes].map(Number);
    return [h && `${h} h`, min && `${min} min`].filter(Boolean).join(' ');
  },

  getDifferenceDays(a: Date, b: Date): number {
    return Math.floor(Math.abs(a.getTime() - b.getTime()) / DAY);
  },

  /** Whole days that are left until a moment; negative once it has passed. */
  daysFromToday(moment: Date | string): number {
    return Math.floor((dayjs(moment).valueOf() - currentTime().getTime()) / DAY);
  },

  getDifferenceHoursMinutes(a: Date, b: Date): { hours: number; minutes: number } {
    const difference = Math.abs(a.getTime() - b.getTime());
    return {
      hours: Math.floor(difference / HOUR),
      minutes: Math.floor((difference % HOUR) / MINUTE),
    };
  },

  sumDays(date: Date, days = 0): Date {
    return dayjs(date).add(days, 'day').toDate();
  },

  /**
   * Counts on the calendar, the years first: a leap day's anniversary is the 28th of February, and so is a
   * month before the 31st of March.
   */
  moveDay(day: string, { years = 0, months = 0, days = 0 }: Distance): string {
    return dayjs(day, SPANISH_DAY)
      .add(years, 'year')
      .add(months, 'month')
      .add(days, 'day')
      .format(SPANISH_DAY);
  },

  /** Check-in answers carry dates such as "5 AGO 2024". */
  formatCheckInDate(text: string | Missing, format: string, language?: string): string | null {
    const [day, monthName, year] = text?.trim().toLowerCase().split(/\s+/) ?? [];
    const month = SPANISH_MONTHS.indexOf(monthName) + 1;
    return month > 0
      ? DateUtils.formatToFormat(`${day}/${month}/${year}`, 'D/M/YYYY', format, language)
      : null;
  },

  recalculeMonthOfOCR(value: Date | string | Missing): string | null {
    return DateUtils.toFormat(value, 'DD MMM YYYY', 'es');
  },
};

function write(date: dayjs.Dayjs, format: string, language?: string): string | null {
  if (!date.isValid()) return null;
  return (language ? date.locale(languageOf(language).calendar) : date).format(format);
}
