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
  const confirm = vi.fn(async () => recognises);
  await startCore(provideTranslateService(), BiometricLogin, {
    provide: Biometrics,
    useValue: { available: async () => canRecognise, confirm },
  });
  TestBed.inject(BrowserDevice).platform = platform;
  const login = TestBed.inject(BiometricLogin);
  const pair = await lastValueFrom(login.confirmedPair$, { defaultValue: null });
  return { login, pair, asked: confirm.mock.calls.length };
}

const stored = () =>
  Object.fromEntries(
    Object.entries<string>({ ...localStorage }).map(([key, value]) => [key, JSON.parse(value)]),
  );

describe('the opening of the form, with a pair on the phone,', () => {
  const kept = { 'BIOMETRIC-DATA': ANA };
  const marked = { ...kept, 'NO-COMPATIBLE': true };

  it.each<[string, Phone, { pair: typeof ANA | null; asked: number; left: object }]>([
    ['signs in who is recognised', {}, { pair: ANA, asked: 1, left: kept }],
    ['forgets who is not', { recognises: false }, { pair: null, asked: 1, left: {} }],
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
    ['keeps the pair of who accepts and is recognised', {}, ['YES'], { 'BIOMETRIC-DATA': ANA }],
    ['keeps nothing of who declines', {}, ['NO'], {}],
    ['keeps nothing of who is not recognised', { recognises: false }, ['YES'], {}],
    [
      'marks a phone that cannot recognise anybody',
      { canRecognise: false },
      ['YES', 'UNDERSTAND'],
      { 'NO-COMPATIBLE': true },
    ],
    [
      'is not made on a marked phone',
      { stored: { 'NO-COMPATIBLE': true } },
      [],
      { 'NO-COMPATIBLE': true },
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
