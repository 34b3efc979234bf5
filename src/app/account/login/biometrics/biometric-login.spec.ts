import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { lastValueFrom } from 'rxjs';
import { startCore } from '../../../../testing/core';
import { dialogButton } from '../../../../testing/dialog-button';
import { startSandbox } from '../../../../testing/sandbox';
import { Biometrics } from '../../../core/device/biometrics';
import { BrowserDevice } from '../../../core/device/browser-device';
import { BiometricLogin } from './biometric-login';

const ANA = { user: '12345678Z', password: 'velero1' };

/** A phone and its owner. */
interface Phone {
  readonly stored?: Readonly<Record<string, unknown>>;
  /** The company allows it on Android alone. */
  readonly platform?: 'Android' | 'iOS';
  readonly canRecognise?: boolean;
  readonly recognises?: boolean;
}

async function openForm({
  stored = {},
  platform = 'Android',
  canRecognise = true,
  recognises = true,
}: Phone) {
  localStorage.clear();
  for (const [key, value] of Object.entries(stored)) {
    localStorage.setItem(key, JSON.stringify(value));
  }
  startSandbox().world.switches.biometricsOnIos = false;
  let asked = 0;
  const whenRecognised = async <T>(open: () => T) => {
    asked++;
    return recognises ? open() : null;
  };
  const biometrics: Biometrics = {
    available: async () => canRecognise,
    keep: async (secret) =>
      (await whenRecognised(() => localStorage.setItem('secret', secret))) !== null,
    reveal: () => whenRecognised(() => localStorage.getItem('secret')),
    forget: async () => localStorage.removeItem('secret'),
  };
  await startCore(provideTranslateService(), BiometricLogin, {
    provide: Biometrics,
    useValue: biometrics,
  });
  TestBed.inject(BrowserDevice).platform = platform;
  const login = TestBed.inject(BiometricLogin);
  const pair = await lastValueFrom(login.confirmedPair$, { defaultValue: null });
  return { login, pair, asked };
}

const stored = () =>
  Object.fromEntries(
    Object.entries<string>({ ...localStorage }).map(([key, value]) => [key, JSON.parse(value)]),
  );

const kept = { 'BIOMETRIC-DATA': { user: ANA.user }, secret: ANA };
/** As earlier versions of the app left it. */
const open = { 'BIOMETRIC-DATA': ANA };
const justMarked = { 'NO-COMPATIBLE': Date.now() };

describe('the opening of the form, with a pair on the phone,', () => {
  const marked = { ...kept, ...justMarked };

  it.each<[string, Phone, { pair: typeof ANA | null; asked: number; left: object }]>([
    ['signs in who is recognised', {}, { pair: ANA, asked: 1, left: kept }],
    ['forgets who is not', { recognises: false }, { pair: null, asked: 1, left: {} }],
    [
      'puts an open password behind the finger first',
      { stored: open },
      { pair: ANA, asked: 2, left: kept },
    ],
    [
      'forgets an open password of who is not recognised',
      { stored: open, recognises: false },
      { pair: null, asked: 1, left: {} },
    ],
    [
      'asks nothing while the phone cannot',
      { canRecognise: false },
      { pair: null, asked: 0, left: kept },
    ],
    ['asks nothing on a marked phone', { stored: marked }, { pair: null, asked: 0, left: marked }],
    [
      'forgets it where the company says no',
      { platform: 'iOS' },
      { pair: null, asked: 0, left: {} },
    ],
  ])('%s', async (_behaviour, phone, expected) => {
    const { pair, asked } = await openForm({ stored: kept, ...phone });
    expect({ pair, asked, left: stored() }).toEqual(expected);
  });
});

describe('the offer after a sign-in', () => {
  it.each<[string, Phone, string[], object]>([
    ['keeps the pair of who accepts and is recognised', {}, ['YES'], kept],
    ['keeps nothing of who declines', {}, ['NO'], {}],
    ['keeps nothing of who is not recognised', { recognises: false }, ['YES'], {}],
    [
      'marks a phone that cannot recognise anybody',
      { canRecognise: false },
      ['YES', 'UNDERSTAND'],
      { 'NO-COMPATIBLE': expect.any(Number) },
    ],
    ['is not made again soon', { stored: justMarked }, [], justMarked],
    [
      'is made again when the phone was marked long ago',
      { stored: { 'NO-COMPATIBLE': 1 } },
      ['NO'],
      { 'NO-COMPATIBLE': 1 },
    ],
    ['is not made where the company says no', { platform: 'iOS' }, [], {}],
  ])('%s', async (_behaviour, phone, answers, left) => {
    const { login } = await openForm(phone);
    const offer = login.offer(ANA);
    for (const answer of answers) {
      (await vi.waitUntil(() => dialogButton(answer))).click();
    }
    await offer;
    expect(stored()).toEqual(left);
  });
});
