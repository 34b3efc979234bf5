import type { TranslateService } from '@ngx-translate/core';
import { distinctUntilChanged, filter, map, type Observable, startWith } from 'rxjs';

/** The language that the servers are asked to answer in: Spanish until one is in use. */
export function currentLanguage(translate: TranslateService): string {
  return translate.getCurrentLang() ?? 'es';
}

/** The language in use, from the first one on. */
export function languageInUse(translate: TranslateService): Observable<string> {
  return translate.onLangChange.pipe(
    map(({ lang }) => lang),
    startWith(translate.getCurrentLang()),
    filter((lang) => lang !== null),
    distinctUntilChanged(),
  );
}
