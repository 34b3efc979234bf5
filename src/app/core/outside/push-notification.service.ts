import { inject, injectAsync, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { concat, defer, type Observable, switchMap, timer } from 'rxjs';
import { AppConfigurationService } from '../configuration/app-configuration.service';
import { Geolocation } from '../device/geolocation';
import { StorageKey } from '../storage/storage-keys';
import { StorageService } from '../storage/storage.service';
import { ConsentService } from './consent.service';
import { PushKit, type PushTags } from './push-kit';
import { TrackingPermissionService } from './tracking-permission.service';

/**
 * Messages to the phone, and the permissions that they want. The service runs for whoever wants messages
 * or lets the app be measured; who and where they are it learns only from the latter. A failure never
 * troubles the traveller.
 */
@Service()
export class PushNotificationService {
  private readonly kit = inject(PushKit);
  private readonly translate = inject(TranslateService);
  private readonly consent = inject(ConsentService);
  private readonly configuration = inject(AppConfigurationService);
  private readonly storage = inject(StorageService);
  private readonly geolocation = inject(Geolocation);
  private readonly tracking = inject(TrackingPermissionService);
  private readonly toasts = injectAsync(() =>
    import('@ionic/angular/toast-controller').then((m) => m.ToastController),
  );

  private started: Promise<void> | undefined;
  /** What the service is still to hear, once it runs and may know it. */
  private version: string | undefined;
  private hasMemberLeft = false;
  private tags: PushTags = {};

  constructor() {
    this.consent.agreement$.subscribe((agreed) => {
      if (agreed) return void this.tellNews();
      this.forgetMember();
      this.enableLocationSharing(false);
    });
  }

  /** Takes half a minute to ask for everything, one after the other, while somebody listens. */
  initialize(): Observable<unknown> {
    return concat(
      defer(() => quietly(() => this.askForNotifications())),
      timer(20_000).pipe(switchMap(() => quietly(() => this.checkLocation()))),
      timer(1000).pipe(switchMap(() => this.askForTracking())),
    );
  }

  setUserPoints(points: number): void {
    this.addTags({ event_club: 'login', club_socio: true, club_puntos: points });
  }

  /** The name of the level, in the traveller's language. */
  setClubLevelUser(level: string): void {
    this.addTags({ club_nivel: level });
  }

  setBookingData(tags: PushTags): void {
    this.addTags(tags);
  }

  setQuaylineData(tags: PushTags): void {
    this.addTags(tags);
  }

  forgetMember(): void {
    this.tags = {};
    this.hasMemberLeft = true;
    void this.tellNews();
  }

  sendAppVersionToOS(version: string): void {
    this.version = version;
    void this.tellNews();
  }

  enableLocationSharing(shared: boolean): void {
    void this.tell(() => this.kit.shareLocation({ shared }));
  }

  private addTags(tags: PushTags): void {
    this.tags = { ...this.tags, ...tags };
    void this.tellNews();
  }

  private async tellNews(): Promise<void> {
    await this.tell(async () => {
      const { version, hasMemberLeft } = this;
      this.version = undefined;
      this.hasMemberLeft = false;
      if (version) await this.kit.addTriggers({ current_app_version: version });
      if (hasMemberLeft) await this.kit.removeTags();

      if (!this.consent.getUserConsentStatus()) return;
      const { tags } = this;
      this.tags = {};
      if (Object.keys(tags).length > 0) await this.kit.addTags(tags);
    });
  }

  /** Once and for all: the answer holds for as long as the app is installed. */
  private async askForNotifications(): Promise<void> {
    if (
      !this.configuration.get('pushApplicationId') ||
      (await this.notificationAnswer()) !== null
    ) {
      return;
    }
    const { granted } = await this.kit.requestPermission({ fallbackToSettings: true });
    await this.storage.setObject(StorageKey.notifications, granted);
    await this.tellNews();
  }

  /** None before the traveller was asked. */
  private async notificationAnswer(): Promise<boolean | null> {
    const answer = await this.storage.getReadableObject<unknown>(StorageKey.notifications);
    return typeof answer === 'boolean' ? answer : null;
  }

  private async checkLocation(): Promise<void> {
    if (!this.consent.getUserConsentStatus()) return;
    // A phone whose location is switched off altogether refuses to tell.
    const permission = await this.geolocation.permission().catch(() => undefined);
    this.enableLocationSharing(permission === 'granted');
    if (permission !== 'denied') return;
    const toasts = await this.toasts();
    const toast = await toasts.create({
      message: this.translate.instant('COMMON.LOCATION_DENIED'),
      position: 'bottom',
      // It lies over the tabs.
      duration: 8000,
      buttons: ['Ok'],
    });
    await toast.present();
  }

  private async askForTracking(): Promise<void> {
    if (this.consent.getUserConsentStatus()) await this.tracking.requestPermission();
  }

  private tell(send: () => Promise<unknown>): Promise<void> {
    return quietly(async () => {
      if (await this.isRunning()) await send();
    });
  }

  private async isRunning(): Promise<boolean> {
    const applicationId = this.configuration.get('pushApplicationId');
    if (!applicationId) return false;
    if (!this.started) {
      const isWanted = this.consent.getUserConsentStatus() || (await this.notificationAnswer());
      if (!isWanted) return false;
    }
    await (this.started ??= this.kit.initialize({ applicationId }));
    return true;
  }
}

async function quietly(run: () => Promise<unknown>): Promise<void> {
  try {
    await run();
  } catch (error) {
    console.warn('Push Notification Service', error);
  }
}
