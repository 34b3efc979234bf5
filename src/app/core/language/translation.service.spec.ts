/*
 * Switches the language several times through the real translation service and reads, after each
 * change, the name of a weekday and the token on the chat's element. Only the configuration is
 * replaced.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService, TranslateService } from '@ngx-translate/core';
import { AppConfigurationService } from '../configuration/app-configuration.service';
import { provideDevice } from '../device/provide-device';
import { DateUtils } from '../utilities/date-utils';
import { TranslationService } from './translation.service';

it('dates and the web chat follow the language in use', () => {
  // Italian and English have no token here, so the rows below expect the Spanish one for them.
  const configuration = { get: () => ({ es: 'spanish', fr: 'french' }) };
  TestBed.configureTestingModule({
    providers: [
      provideDevice(),
      provideTranslateService(),
      { provide: AppConfigurationService, useValue: configuration },
    ],
  });
  const chat = document.createElement('destygo-webchat');
  document.body.append(chat);
  const translate = TestBed.inject(TranslateService);
  translate.use('es');
  // Dates and the chat are changed as a side effect of this subscription; without it, nothing
  // would follow the language.
  const listener = TestBed.inject(TranslationService).onLangChange.subscribe();

  const seen = ['es', 'fr', 'it', 'en'].map((language) => {
    translate.use(language);
    // Months count from zero: this is 3 August 2026, a Monday.
    return [DateUtils.toFormat(new Date(2026, 7, 3), 'dddd'), chat.getAttribute('token')];
  });
  expect(seen).toEqual([
    ['lunes', 'spanish'],
    ['lundi', 'french'],
    ['lunedì', 'spanish'],
    ['Monday', 'spanish'],
  ]);
  listener.unsubscribe();
  chat.remove();
});
