import catalan from 'dayjs/locale/ca';
import english from 'dayjs/locale/en-gb';
import spanish from 'dayjs/locale/es';
import french from 'dayjs/locale/fr';
import italian from 'dayjs/locale/it';

interface Language {
  /** Also the name of its texts and of its flag. */
  readonly code: string;
  /** The key of its name in the menu. */
  readonly name: string;
  /** What the content server is asked for. */
  readonly culture: string;
  /** The names of days and months, and the week's first day. */
  readonly calendar: ILocale;
}

/** The languages of the app, in the order of the menu. */
export const languages: readonly Language[] = [
  {
    code: 'es',
    name: 'BURGER_MENU.SCREENS.LANG.TEXT_1',
    culture: 'es-ES',
    calendar: spanish,
  },
  {
    code: 'ca',
    name: 'BURGER_MENU.SCREENS.LANG.TEXT_2',
    culture: 'ca-ES',
    calendar: inLowerCase(catalan),
  },
  {
    code: 'fr',
    name: 'BURGER_MENU.SCREENS.LANG.TEXT_3',
    culture: 'fr-FR',
    calendar: french,
  },
  {
    code: 'en',
    name: 'BURGER_MENU.SCREENS.LANG.TEXT_4',
    culture: 'en-GB',
    calendar: english,
  },
  {
    code: 'it',
    name: 'BURGER_MENU.SCREENS.LANG.TEXT_5',
    culture: 'it-IT',
    calendar: italian,
  },
];

/** Spanish for a code that the app doesn't know. */
export function languageOf(code: string | null): Language {
  return languages.find((language) => language.code === code) ?? languages[0];
}

export function flagOf(language: string | null): string | null {
  return language && `assets/icons/corvenna-banderas-${language.toUpperCase()}.svg`;
}

/** Catalan writes days and months in lower case, unlike the library. */
function inLowerCase(calendar: ILocale): ILocale {
  const lower = (names?: string[]) => names?.map((name) => name.toLowerCase());
  return {
    ...calendar,
    months: lower(calendar.months),
    monthsShort: lower(calendar.monthsShort),
    weekdays: lower(calendar.weekdays),
    weekdaysShort: lower(calendar.weekdaysShort),
  };
}
