/** A text of the club in the languages that it was written in. */
export type ClubTexts = Readonly<Partial<Record<'es' | 'ca' | 'en' | 'fr' | 'it', string>>>;

export type ClubLanguages<Value> = Readonly<Partial<Record<keyof ClubTexts, Value>>>;

export interface ClubPicture {
  readonly url: string;
  /** For example "500x". */
  readonly resolution?: string;
}
