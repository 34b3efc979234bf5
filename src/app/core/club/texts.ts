/** A text of the club in the languages that it was written in. */
export type ClubTexts = Readonly<Partial<Record<'es' | 'ca' | 'en' | 'fr' | 'it', string>>>;

export type ClubLanguages<Value> = Readonly<Partial<Record<keyof ClubTexts, Value>>>;

/**
 * What the club has in the language of the app. Much of it was only written in Spanish: name a fallback
 * where that is better than nothing.
 */
export function inLanguage<Value>(
  values: ClubLanguages<Value> | null | undefined,
  language: string,
  fallback?: 'es',
): Value | undefined {
  const known: Readonly<Record<string, Value | undefined>> = values ?? {};
  return known[language] || (fallback && known[fallback]) || undefined;
}

export interface ClubPicture {
  readonly url: string;
  /** For example "500x". */
  readonly resolution?: string;
}
