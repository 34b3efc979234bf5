/*
 * Plays a purchase on a chosen platform, with or without consent and membership, and compares the
 * calls that reach the engagement kit. `buy` sets the scene, logs the purchase and gives the names
 * of those calls in order; `details` then looks up what one of them was told. The order within
 * `buy` matters, because the service reads the platform and starts listening when it is created.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom, ReplaySubject } from 'rxjs';
import { startCore } from '../../../testing/core';
import { BrowserDevice } from '../../core/device/browser-device';
import { DevicePlatform } from '../../core/device/device-info';
import { createEmptyUserData } from '../../core/member/user-data';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { ConsentService } from '../../core/outside/consent.service';
import type { CheckoutPassenger } from '../reservation/reservation';
import { ReservationPersService } from '../reservation/reservation-pers.service';
import { NextTripPersService } from '../search/next-trip-pers.service';
import { EngagementService } from './engagement.service';

const traveller = {
  name: 'Pau',
  lastName: 'Mas',
  secondLastName: 'Riera',
  sex: 'H',
  email: 'pau@example.org',
  prefixPhone: '34',
  phone: '600000001',
  nationality: 'ES',
  birthday: '05/08/1990',
} as CheckoutPassenger;

describe('the engagement service', () => {
  let told: BrowserDevice['outsideCalls'];
  // Replays its last value, so an agreement given before the service exists still reaches it.
  let agreement: ReplaySubject<boolean>;

  /** Somebody buys a crossing, signed in or not. */
  const buy = async (
    platform: DevicePlatform | undefined,
    agreed: boolean,
    member?: { nombre: string; familiaNumerosa: boolean },
  ) => {
    agreement = new ReplaySubject(1);
    // Without consent nothing is emitted at all, as for a traveller who hasn't answered.
    if (agreed) agreement.next(true);
    await startCore(provideTranslateService({ lang: 'en' }), {
      provide: ConsentService,
      useValue: { agreement$: agreement, getUserConsentStatus: () => agreed },
    });
    const device = TestBed.inject(BrowserDevice);
    // Has to come before the service is injected: it reads once, at its creation, whether it runs
    // on a phone.
    device.platform = platform;
    // The device's own list and not a copy, so calls made after `buy` can be seen in it as well.
    told = device.outsideCalls;

    // Created before the member is set, so the service is already listening when somebody signs
    // in.
    const engagement = TestBed.inject(EngagementService);
    if (member) {
      const record = createEmptyUserData();
      const userData = { ...record.userData, ...member };
      TestBed.inject(UserDataPersService).setUserData({ ...record, customerId: '1', userData });
    }
    const search = { codigoOrigen: 'NIB', codigoDestino: 'NFO' };
    TestBed.inject(NextTripPersService).updateNextTripPlanning(search);
    TestBed.inject(ReservationPersService).setAddPassenger([traveller], 'ida');
    // Lets the calls that signing in started come to an end; otherwise they could mix with those
    // of the purchase.
    await new Promise((resolve) => setTimeout(resolve));
    // `firstValueFrom` rejects when nothing is emitted. The service gives null when it tells
    // nobody, so this also resolves in a browser and without consent.
    await firstValueFrom(engagement.logCustomEvent('funnel_purchase', 'ABC123'));
    return told.filter(([call]) => call.startsWith('engagement.')).map(([call]) => call);
  };
  // Finds the first call of that name; a second `engagement.setAttribute` is not reached this way.
  const details = (call: string) => told.find(([name]) => name === call)?.[1];

  it('learns of a guest who buys from the first traveller', async () => {
    const calls = await buy(DevicePlatform.android, true);
    expect(calls).toEqual(['engagement.setProfile', 'engagement.logPurchase']);
    // The birthday is read day first, so 05/08 becomes 08-05. The country is the nationality, as a
    // guest is asked for no other.
    expect(details('engagement.setProfile')).toMatchObject({
      firstName: 'Pau',
      lastName: 'Mas Riera',
      gender: 'male',
      country: 'ES',
      phoneNumber: '+34600000001',
      dateOfBirth: '1990-08-05',
      language: 'en',
    });
    expect(details('engagement.logPurchase')).toMatchObject({
      productId: 'NIB-NFO',
      currency: 'EUR',
      properties: { params: { localizador: 'ABC123' } },
    });
  });

  it('knows a member from signing in', async () => {
    const calls = await buy(DevicePlatform.ios, true, { nombre: 'Ana', familiaNumerosa: false });
    // The two attributes are `loginClub` and `rutaFavorita`; `familiaNumerosa` is false and left
    // out. The purchase sets no second profile, since the member is known already.
    expect(calls).toEqual([
      'engagement.setProfile',
      'engagement.setAttribute',
      'engagement.setAttribute',
      'engagement.logPurchase',
    ]);
    expect(details('engagement.setProfile')).toMatchObject({ firstName: 'Ana' });

    agreement.next(false);
    // Checked without waiting: the subject emits at once, and the service calls the kit in the
    // same turn.
    expect(told.at(-1)?.[0]).toBe('engagement.removeProfile');
  });

  // The two cases stop at different places: in a browser the consent is there but the platform
  // ends the call, on the phone it is the consent that is missing.
  it.each([
    ['in a browser', undefined, true],
    ['without consent', DevicePlatform.android, false],
  ])('learns nothing %s', async (_where, platform, agreed) => {
    expect(await buy(platform, agreed, { nombre: 'Ana', familiaNumerosa: true })).toEqual([]);
  });
});
