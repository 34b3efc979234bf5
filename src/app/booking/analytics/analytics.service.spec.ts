/*
 * Runs the analytics service with a replaced consent service and looks at the two places where its
 * reports arrive: `window.dataLayer` and the sandbox's requests under /marketing/. The tests cover
 * silence without consent, what a purchase tells and what it keeps back, page views, and a
 * marketing service that fails.
 */
import { TestBed } from '@angular/core/testing';
import { NavigationEnd } from '@angular/router';
import { provideTranslateService } from '@ngx-translate/core';
import { EMPTY, of } from 'rxjs';
import type { Sandbox } from '../../../../sandbox/sandbox.ts';
import { aRate, aSailing, aService, anOffer } from '../../../testing/booking-samples';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { ConsentService } from '../../core/outside/consent.service';
import type { CheckoutPassenger } from '../reservation/reservation';
import { ReservationPersService } from '../reservation/reservation-pers.service';
import { NextTripPersService } from '../search/next-trip-pers.service';
import { AnalyticsService } from './analytics.service';

describe('the use of the app', () => {
  let sandbox: Sandbox;
  let analytics: AnalyticsService;
  let errors: unknown[];
  // The replaced consent service reads this at each call, so a test can change the answer after
  // the service was created.
  let agreed: boolean | undefined;

  beforeEach(async () => {
    // A new array for each test, since the expectations look at its last entry or want it empty.
    window.dataLayer = [];
    agreed = true;
    sandbox = startSandbox();
    // The brackets are needed: a statement that begins with a brace would be read as a block, not
    // as an assignment.
    ({ errors } = await startCore(provideTranslateService(), {
      provide: ConsentService,
      useValue: { agreement$: EMPTY, getUserConsentStatus: () => agreed },
    }));
    analytics = TestBed.inject(AnalyticsService);
  });

  // A function, so that the requests are filtered when a test asks and not when the tests are set
  // up.
  const heardByMarketing = () =>
    sandbox.world.requests.filter(({ path }) => path.startsWith('/marketing/'));

  // The service checks whether the answer is truthy, so refusing and not having been asked must
  // both end in silence.
  it.each([
    ['while the traveller refuses', false],
    ['before the traveller was asked', undefined],
  ])('is told to nobody %s', async (_moment, answer) => {
    agreed = answer;
    analytics.logEvent('funnel_search');
    analytics.setScreenName('/tabs/next-trip');
    analytics.logEditCardQuayline();
    // There is no event to wait for when nothing should happen, so a late request gets 50 ms to
    // show itself.
    await new Promise((resolve) => setTimeout(resolve, 50));
    expect(window.dataLayer).toEqual([]);
    expect(heardByMarketing()).toEqual([]);
  });

  it('tells the booking under way with its purchase', () => {
    const searches = TestBed.inject(NextTripPersService);
    searches.setNextTripPersistence({ from: 'València', to: 'Ibiza' });
    searches.updateNextTripPlanning({
      ...{ codigoOrigen: 'VAL', codigoDestino: 'IBZ', adultos: '2' },
      ...{ promoCode: 'X9', promoCodeValue: 'VERANO' },
    });
    const reservations = TestBed.inject(ReservationPersService);
    const offer = anOffer({ tarifas: [aRate({ importeTarifa: 50 })] });
    reservations.setDataRateSelected(offer, 'ida', aSailing());
    reservations.setAddAdditionalService({ additionalService: aService() }, 'ida');

    // Kept apart on purpose: `traveller` is what the report may carry of a passenger, `secrets` is
    // what it must not.
    const traveller = { nationality: 'ES', tipology: 'A' };
    const secrets = {
      ...{ name: 'Pau', lastName: 'Roca', birthday: '07/03/1989' },
      ...{ documentId: '12345678Z', email: 'pau@example.org', phone: '600000001' },
    };
    reservations.setAddPassenger([{ ...traveller, ...secrets } as CheckoutPassenger], 'ida');

    analytics.logEvent('funnel_purchase', 'ABC123');

    // The coupon puts `promoCodeValue` before `promoCode`. `toMatchObject` lets further properties
    // pass, also inside `pasajero_principal`, so this alone wouldn't notice a name that slipped
    // in.
    expect(window.dataLayer?.at(-1)).toMatchObject({
      event: 'funnel_purchase',
      rutacoded: 'VAL-IBZ',
      vehiculo: 'false|Sin vehículo',
      coupon: 'VERANO|X9',
      pasajeros: '2|0|0',
      'seguro anulacion': 'No',
      total: 62,
      ancilleres_ida: 'category=Servicio Menu name=Menu quantity=1',
      acomodacion_ida: 'CALMIRA | Butaca Calmira',
      localizador: 'ABC123',
      pasajero_principal: traveller,
    });
    // Searching the entry as text finds a secret at any depth and under any key.
    expect(JSON.stringify(window.dataLayer?.at(-1))).not.toMatch(
      /Pau|Roca|1989|12345678Z|example\.org|600000001/,
    );
  });

  it('counts pages by their path alone', async () => {
    const url = '/reservation-data?localizador=ABC123';
    // `of` emits while subscribing, so the entry is there on the next line without waiting.
    analytics.initialize(of(new NavigationEnd(1, url, url))).subscribe();
    // `toEqual` and not `toMatchObject`: a further property with the full address would fail the
    // test.
    expect(window.dataLayer?.at(-1)).toEqual({
      event: 'screen_view',
      screen_name: '/reservation-data',
    });
  });

  it('reaches marketing too where it is about the card, and its failure troubles nobody', async () => {
    // Keeps the expected warning out of the test output and lets the test wait for it.
    const warned = vi.spyOn(console, 'warn').mockReturnValue();
    sandbox.world.interruptions.push({ path: 'marketing', status: 500 });
    analytics.logEditCardQuayline();

    // The warning comes after the answer to the request, so from here on the request is among
    // those recorded.
    await vi.waitFor(() => expect(warned).toHaveBeenCalled());
    expect(heardByMarketing()[0].body).toMatchObject({ action: 'edit_pass', market: 'Android' });
    expect(window.dataLayer?.at(-1)).toMatchObject({ event: 'quayline', action: 'edit_pass' });
    // A failure that the service didn't catch itself would be expected to turn up here.
    expect(errors).toEqual([]);
    warned.mockRestore();
  });
});
