/** A text of the company in each language of the app. */
export interface Texts {
  readonly es: string;
  readonly ca: string;
  readonly en: string;
  readonly fr: string;
  readonly it: string;
}

export type Language = keyof Texts;

export const languages: readonly Language[] = ['es', 'ca', 'en', 'fr', 'it'];

export function texts(es: string, ca: string, en: string, fr: string, it: string): Texts {
  return { es, ca, en, fr, it };
}

/** The same for every language, as the club's server wants pictures and addresses. */
export function inEachLanguage<T>(make: (language: Language) => T): Record<Language, T> {
  return { es: make('es'), ca: make('ca'), en: make('en'), fr: make('fr'), it: make('it') };
}

/** "en-GB" and "en" are English; whatever the company doesn't speak is Spanish. */
export function languageOf(culture: string | undefined): Language {
  const language = culture?.slice(0, 2).toLowerCase();
  return languages.find((known) => known === language) ?? 'es';
}
