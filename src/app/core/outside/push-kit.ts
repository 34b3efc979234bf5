import { inject } from '@angular/core';
import { BrowserDevice } from '../device/browser-device';

export type PushTags = Readonly<Record<string, string | number | boolean | null | undefined>>;

/**
 * The push-notification service. On a phone this is the plugin `CorvennaPush` of the native project,
 * which passes the calls on to the kit of the service.
 */
export abstract class PushKit {
  abstract initialize(options: { readonly applicationId: string }): Promise<void>;
  /**
   * Asks the phone's owner, also before `initialize`: the service may run only because they say yes.
   * `fallbackToSettings`: who once said no is led to the phone's settings.
   */
  abstract requestPermission(options: {
    readonly fallbackToSettings: boolean;
  }): Promise<{ readonly granted: boolean }>;
  /** Tells who holds this phone, so that messages reach those they are meant for. */
  abstract addTags(tags: PushTags): Promise<void>;
  /** Takes back all that was told of them. */
  abstract removeTags(): Promise<void>;
  /** Values that messages within the app may wait for. */
  abstract addTriggers(triggers: Readonly<Record<string, string>>): Promise<void>;
  abstract shareLocation(options: { readonly shared: boolean }): Promise<void>;
}

export class BrowserPushKit extends PushKit {
  private readonly device = inject(BrowserDevice);

  override initialize = this.device.recorded('push.initialize');
  override requestPermission = this.device.recorded('push.requestPermission', { granted: true });
  override addTags = this.device.recorded('push.addTags');
  override removeTags = this.device.recorded('push.removeTags');
  override addTriggers = this.device.recorded('push.addTriggers');
  override shareLocation = this.device.recorded('push.shareLocation');
}
