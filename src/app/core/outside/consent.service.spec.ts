/*
 * Opens the app several times on one device and checks when the consent notice comes up and what
 * its answer changes. Each call of `start` builds a new injector but leaves `localStorage` as it
 * is, so a second call within a test is a later start that still knows the version asked for.
 * `playConsentService` puts up the dialog whose buttons the test clicks, and the answer is then
 * read back through `ConsentService`.
 */
import { TestBed } from '@angular/core/testing';
import { lastValueFrom } from 'rxjs';
import { texts } from '../../../../sandbox/languages.ts';
import { playConsentService } from '../../../../sandbox/outside/consent-service.ts';
import { AppConfigurationService } from '../configuration/app-configuration.service';
import { BrowserDevice } from '../device/browser-device';
import { provideDevice } from '../device/provide-device';
import { FirstPage } from '../start/first-page';
import { ConsentService } from './consent.service';

const same = (text: string) => texts(text, text, text, text, text);

describe('consent', () => {
  let consent: ConsentService;

  /** The app is opened, with this version and perhaps with the consent service in its page. */
  const start = (appVersion: string, consentScript = '') => {
    TestBed.resetTestingModule();
    const settings: Record<string, string> = { consentScript, analyticsVendor: 'analytics' };
    const configuration = { didFinishLoad: () => true, get: (key: string) => settings[key] };
    TestBed.configureTestingModule({
      providers: [provideDevice(), { provide: AppConfigurationService, useValue: configuration }],
    });
    TestBed.inject(BrowserDevice).appVersion = appVersion;
    consent = TestBed.inject(ConsentService);
    TestBed.inject(FirstPage).isComplete.set(true);
    // `showCookiesModal` completes without a value when this version was asked for before.
    // `lastValueFrom` would reject then, so the default makes it a result to compare.
    return lastValueFrom(consent.showCookiesModal(), { defaultValue: 'not asked' });
  };

  beforeEach(() => {
    localStorage.clear();
    // A global of the page outlives the injector, so one left by the test before would still be
    // there.
    delete window.__tcfapi;
  });

  it.each([
    ['a service', false],
    ['a service that is there long after its script', true],
  ])(
    'is asked for by %s once with each version, and holds from the answer on',
    async (_service, isLate) => {
      playConsentService({
        answer: 'whole',
        isLate,
        vendor: 'analytics',
        question: same('?'),
        agree: same('yes'),
        refuse: same('no'),
      });
      const service = 'data:text/javascript,';

      expect(await start('4.1', service)).toBe('4.1');
      // False and not undefined: the service is there and has choices, but none of them agrees
      // yet.
      expect(consent.getUserConsentStatus()).toBe(false);
      const heard: unknown[] = [];
      consent.answered$.subscribe(() => heard.push('answered'));
      consent.agreement$.subscribe((agreed) => heard.push(agreed));
      document.querySelector<HTMLElement>('dialog .button')?.click();
      // `answered$` was subscribed to first and is still heard second, as the new choices arrive
      // before the answer is announced. No false comes ahead of the true, because `agreement$`
      // skips whatever precedes the first agreement.
      expect([consent.getUserConsentStatus(), heard]).toEqual([true, [true, 'answered']]);

      expect(await start('4.1', service)).toBe('not asked');
      expect(document.querySelector('dialog')).toBeNull();
      // After a new start the earlier choices may take a moment to arrive, hence the waiting.
      await vi.waitFor(() => expect(consent.getUserConsentStatus()).toBe(true));

      expect(await start('4.2', service)).toBe('4.2');
      const changes: boolean[] = [];
      consent.agreement$.subscribe((agreed) => changes.push(agreed));
      document.querySelector<HTMLElement>('dialog .second')?.click();
      // The agreement given under 4.1 still holds when 4.2 asks, so a new subscriber hears true
      // first and false only after the refusal.
      expect([consent.getUserConsentStatus(), changes]).toEqual([false, [true, false]]);
    },
  );

  it('is not there without the service, and asked for again', async () => {
    expect(await start('4.1')).toBe('4.1');
    expect(consent.getUserConsentStatus()).toBeUndefined();
    // The version is stored only when the service is there, so the same 4.1 asks again.
    expect(await start('4.1')).toBe('4.1');
  });
});
