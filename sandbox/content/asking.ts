import type { Language } from '../languages.ts';

/** Who asks for a content: in which language, and from where pictures and pages are reached. */
export interface Asking {
  readonly language: Language;
  readonly url: string;
}
