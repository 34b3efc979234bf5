/*
 * Keeps the engagement kit informed of the traveller's profile, attributes, events and purchases.
 * What is sent goes through `call`, which stops in a browser and turns a failure into null; `tell`
 * puts the question of consent before it. The constructor listens to the consent and, while it is
 * given, sends the profile of whoever is signed in. A guest has no such profile, so
 * `logCustomEvent` takes it from the first traveller when they buy.
 */
import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { EMPTY, from, type Observable, of, switchMap, tap } from 'rxjs';
import { DeviceService } from '../../core/device/device.service';
import { currentLanguage } from '../../core/language/current-language';
import type { User } from '../../core/member/user';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { ConsentService } from '../../core/outside/consent.service';
import { EngagementKit, type EngagementProfile } from '../../core/outside/engagement-kit';
import { DateUtils } from '../../core/utilities/date-utils';
import { GenderCode } from '../codes/traveller-codes';
import type { CheckoutPassenger } from '../reservation/reservation';
import { ReservationPersService } from '../reservation/reservation-pers.service';
import { FunnelDataService } from './funnel-data.service';
import { FunnelEvent, type FunnelEventParams } from './funnel-event';

/**
 * Tells the company's messages whom they are for: who the traveller is, looks for and buys. Only
 * phones do, and only with the traveller's consent. A failure is never heard of.
 */
@Service()
export class EngagementService {
  private readonly kit = inject(EngagementKit);
  private readonly consent = inject(ConsentService);
  private readonly members = inject(UserDataPersService);
  private readonly funnel = inject(FunnelDataService);
  private readonly reservations = inject(ReservationPersService);
  private readonly translate = inject(TranslateService);
  /**
   * Read once, so the platform has to be known before this service is created.
   */
  private readonly isOnPhone = inject(DeviceService).isMobilePlatform;

  /**
   * `switchMap` drops `user$` as soon as consent is taken back, so later changes to the member are
   * no longer followed. A new consent subscribes again.
   */
  constructor() {
    this.consent.agreement$
      .pipe(
        tap((agreed) => agreed || this.removeProfile()),
        switchMap((agreed) => (agreed ? this.members.user$ : EMPTY)),
      )
      .subscribe(({ data }) => {
        // A record without a name describes nobody and would make an empty profile.
        if (data.name) this.setUserProperties(data);
      });
  }

  /** Runs as long as the app. */
  forgetOnSignOut(memberLeft$: Observable<unknown>): Observable<unknown> {
    // Does nothing until the caller subscribes.
    return memberLeft$.pipe(tap(() => this.removeProfile()));
  }

  /** Gives what the service answers, or null when it wasn't told. */
  logCustomEvent(event: FunnelEvent, locator?: string): Observable<unknown> {
    // The work starts with the call, not with a subscription, so a caller may ignore the result.
    return this.tell('logCustomEvent', async () => {
      const params = this.funnel.getDataByEventType(event, locator);
      if (event !== FunnelEvent.purchase) {
        return this.kit.logEvent({ name: event, properties: { params } });
      }
      const [traveller] = this.reservations.reservationTripActual.ida.checkout.passengers;
      // A member's profile was set on signing in. The first traveller may be somebody else and
      // would overwrite it.
      if (traveller && !this.members.isLogged) {
        // Awaited, so that the purchase is told after the profile it belongs to. If the profile
        // fails, the purchase isn't told.
        await this.kit.setProfile(this.profileOf(asMember(traveller)));
      }
      return this.logPurchase(params);
    });
  }

  setCustomUserAttribute(name: string, value: unknown): void {
    this.tell('setCustomUserAttribute', () => this.kit.setAttribute({ name, value }));
  }

  /**
   * The profile goes first and the attributes follow one by one.
   */
  setUserProperties(member: User['data']): void {
    this.tell('setUserProperties', async () => {
      await this.kit.setProfile(this.profileOf(member));
      const { points: puntos, legal, levelClub, favouriteRoute, largeFamily } = member;
      // Spreading a false value adds nothing, so `familiaNumerosa` is a key just for large
      // families.
      const attributes = {
        loginClub: { puntos, legal, levelClub },
        rutaFavorita: favouriteRoute,
        ...(largeFamily && { familiaNumerosa: largeFamily }),
      };
      for (const [name, value] of Object.entries(attributes)) {
        // A failure ends the loop, and the attributes after it are not sent.
        await this.kit.setAttribute({ name, value });
      }
    });
  }

  /**
   * The route stands for the product: NIB and NFO give 'NIB-NFO'. It counts as one purchase
   * whatever the size of the party, and a missing total is told as 0.
   */
  private logPurchase(params: FunnelEventParams): Promise<void> {
    return this.kit.logPurchase({
      productId: `${params.codigo_origen}-${params.codigo_destion}`,
      price: params.total ?? 0,
      currency: 'EUR',
      quantity: 1,
      properties: { params },
    });
  }

  /**
   * The plus sign is added here, so `phonePrefix` has to come as bare digits such as '34'. A
   * traveller without a country gets their nationality instead.
   */
  private profileOf(traveller: Traveller): EngagementProfile {
    return {
      firstName: traveller.name,
      lastName: `${traveller.surname1} ${traveller.surname2}`,
      email: traveller.email,
      gender: traveller.sex === GenderCode.hombre ? 'male' : 'female',
      country: traveller.country || traveller.nationality,
      homeCity: traveller.township,
      phoneNumber: `+${traveller.phonePrefix}${traveller.phone}`,
      dateOfBirth: DateUtils.toFormat(traveller.birthDate, 'YYYY-MM-DD'),
      language: currentLanguage(this.translate),
      pushSubscription: 'opted_in',
      emailSubscription: 'opted_in',
    };
  }

  /** Whoever takes their consent back is forgotten too. */
  private removeProfile(): void {
    // Uses `call` and not `tell`: when consent has just been taken back, `tell` would refuse to
    // send the removal.
    this.call('removeProfile', () => this.kit.removeProfile());
  }

  private tell(operation: string, send: () => Promise<unknown>): Observable<unknown> {
    // Being async, this turns an exception from the consent check or from `send` into a rejection,
    // which the `catch` in `call` can handle.
    return this.call(operation, async () => (this.consent.getUserConsentStatus() ? send() : null));
  }

  private call(operation: string, send: () => Promise<unknown>): Observable<unknown> {
    // Never with what is sent: it tells who the traveller is.
    console.log(`Engagement Service - ${operation}()`);
    // Gives a value all the same, so callers that wait for one go on.
    if (!this.isOnPhone) return of(null);
    // `send` runs right here. The catch belongs to the promise itself, so a failure is handled
    // even when nobody subscribes.
    const answer = send().catch((error: unknown) => {
      console.warn(`Engagement Service - ${operation}()`, error);
      return null;
    });
    // Made from a promise that is already running: subscribing late still gives the answer, and
    // subscribing twice doesn't send twice.
    return from(answer);
  }
}

/** What a member and a guest who buys have in common. */
type Traveller = Pick<
  User['data'],
  | 'name'
  | 'surname1'
  | 'surname2'
  | 'email'
  | 'sex'
  | 'country'
  | 'nationality'
  | 'township'
  | 'phonePrefix'
  | 'phone'
  | 'birthDate'
>;

/**
 * Gives a passenger the field names of a member, so that `profileOf` serves both. What is named
 * alike, such as `email` and `phone`, comes with the spread; the birthday turns from text into a
 * date.
 */
function asMember(passenger: CheckoutPassenger): Traveller {
  return {
    ...passenger,
    surname1: passenger.lastName,
    surname2: passenger.secondLastName,
    phonePrefix: passenger.prefixPhone,
    birthDate: DateUtils.toDateFromESP(passenger.birthday),
    country: '',
    township: passenger.municipality ?? '',
  };
}
