import { inject } from '@angular/core';
import { BrowserDevice } from '../device/browser-device';

/** A traveller as the engagement service knows them. */
export interface EngagementProfile {
  readonly firstName: string;
  readonly lastName: string;
  readonly email: string;
  readonly gender: 'male' | 'female';
  readonly country: string;
  readonly homeCity: string;
  readonly phoneNumber: string;
  /** `YYYY-MM-DD` */
  readonly dateOfBirth: string | null;
  readonly language: string;
  readonly pushSubscription: 'opted_in';
  readonly emailSubscription: 'opted_in';
}

interface EngagementPurchase {
  readonly productId: string;
  readonly price: number;
  readonly currency: 'EUR';
  readonly quantity: number;
  readonly properties: { readonly params: object };
}

/**
 * The customer-engagement service. On a phone this is the plugin `CorvennaEngagement` of the native
 * project, which passes the calls on to the kit of the service and holds its key.
 */
export abstract class EngagementKit {
  abstract setProfile(profile: EngagementProfile): Promise<void>;
  abstract setAttribute(attribute: {
    readonly name: string;
    readonly value: unknown;
  }): Promise<void>;
  /** Takes back the profile and its attributes: what comes next is told of somebody unknown. */
  abstract removeProfile(): Promise<void>;
  abstract logEvent(event: {
    readonly name: string;
    readonly properties: { readonly params: object };
  }): Promise<void>;
  abstract logPurchase(purchase: EngagementPurchase): Promise<void>;
}

export class BrowserEngagementKit extends EngagementKit {
  private readonly device = inject(BrowserDevice);

  override setProfile = this.device.recorded('engagement.setProfile');
  override setAttribute = this.device.recorded('engagement.setAttribute');
  override removeProfile = this.device.recorded('engagement.removeProfile');
  override logEvent = this.device.recorded('engagement.logEvent');
  override logPurchase = this.device.recorded('engagement.logPurchase');
}
