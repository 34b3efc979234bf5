import type { TranslateService } from '@ngx-translate/core';

/** The language that the servers are asked to answer in: Spanish until one is in use. */
export function currentLanguage(translate: TranslateService): string {
  return translate.getCurrentLang() ?? 'es';
}
