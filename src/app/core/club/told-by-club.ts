import { inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { currentLanguage } from '../language/current-language';
import { type ClubLanguages, inLanguage } from './texts';

/**
 * What the club has written, in the language in use or at least in Spanish:
 *
 *     protected readonly told = toldByClub();
 *
 *     <h3 [innerHTML]="told(name()) | safe: 'html'"></h3>
 */
export function toldByClub() {
  const translate = inject(TranslateService);
  return <Value>(values: ClubLanguages<Value> | null | undefined): Value | undefined =>
    inLanguage(values, currentLanguage(translate), 'es');
}
