import { inject, injectAsync, Service } from '@angular/core';
import { catchError, concat, defer, EMPTY, type Observable, switchMap, timer } from 'rxjs';
import { AppConfigurationService } from '../configuration/app-configuration.service';
import { Geolocation } from '../device/geolocation';
import { StorageKey } from '../storage/storage-keys';
import { StorageService } from '../storage/storage.service';
import { ConsentService } from './consent.service';
import { PushKit, type PushTags } from './push-kit';
import { TrackingPermissionService } from './tracking-permission.service';

const LOCATION_DENIED = 'El permiso de geolocalización ha sido denegado';

/** Messages to the phone, and the permissions that they want. A failure never troubles the traveller. */
@Service()
export class PushNotificationService {
  private readonly kit = inject(PushKit);
  private readonly consent = inject(ConsentService);
  private readonly configuration = inject(AppConfigurationService);
  private readonly storage = inject(StorageService);
  private readonly geolocation = inject(Geolocation);
  private readonly tracking = inject(TrackingPermissionService);
  private readonly toasts = injectAsync(() =>
    import('@ionic/angular/toast-controller').then((m) => m.ToastController),
  );

  private started: Promise<void> | undefined;
  /** What the traveller has not let the service know yet. */
  private heldBack: PushTags = {};

  constructor() {
    this.consent.agreed$.subscribe(() => void this.tellTags());
  }

  /** Takes half a minute to ask for everything, while somebody listens. */
  initialize(): Observable<unknown> {
    return concat(
      defer(() => this.tell(async () => undefined)),
      this.requestPermissions(),
    );
  }

  /** One after the other, so that the traveller is not met by three questions at once. */
  requestPermissions(): Observable<unknown> {
    return concat(
      defer(() => this.askForNotifications()),
      timer(20_000).pipe(switchMap(() => this.checkLocation())),
      timer(1000).pipe(switchMap(() => this.askForTracking())),
    ).pipe(
      catchError((error: unknown) => {
        console.warn('Push Notification Service - requestPermissions()', error);
        return EMPTY;
      }),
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
    this.heldBack = {};
    void this.tell(() => this.kit.removeTags());
  }

  sendAppVersionToOS(version: string): void {
    void this.tell(() => this.kit.addTriggers({ current_app_version: version }));
  }

  enableLocationSharing(shared: boolean): void {
    void this.tell(() => this.kit.shareLocation({ shared }));
  }

  private addTags(tags: PushTags): void {
    this.heldBack = { ...this.heldBack, ...tags };
    void this.tellTags();
  }

  private async tellTags(): Promise<void> {
    await this.tell(async () => {
      const tags = this.heldBack;
      this.heldBack = {};
      if (Object.keys(tags).length > 0) await this.kit.addTags(tags);
    });
  }

  /** Once and for all: the answer holds for as long as the app is installed. */
  private async askForNotifications(): Promise<void> {
    const answer = await this.storage.getReadableObject<boolean>(StorageKey.notifications);
    if (typeof answer === 'boolean') return;
    const given = await this.tell(() => this.kit.requestPermission({ fallbackToSettings: true }));
    if (given) await this.storage.setObject(StorageKey.notifications, given.granted);
  }

  private async checkLocation(): Promise<void> {
    // A phone whose location is switched off altogether refuses to tell.
    const permission = await this.geolocation.permission().catch(() => undefined);
    this.enableLocationSharing(permission === 'granted');
    if (permission !== 'denied') return;
    const toasts = await this.toasts();
    const toast = await toasts.create({
      message: LOCATION_DENIED,
      htmlAttributes: { lang: 'es' },
      position: 'bottom',
      // It lies over the tabs.
      duration: 8000,
      buttons: ['Ok'],
    });
    await toast.present();
  }

  private async askForTracking(): Promise<void> {
    if (this.storage.getConsentGiven()) await this.tracking.requestPermission();
  }

  /** Nothing without the traveller's consent, nor where the service doesn't know the app. */
  private async tell<Answer>(send: () => Promise<Answer>): Promise<Answer | undefined> {
    try {
      await this.consent.ready;
      const applicationId = this.configuration.get('pushApplicationId');
      if (!applicationId || !this.consent.getUserConsentStatus()) return undefined;
      await (this.started ??= this.kit.initialize({ applicationId }));
      return await send();
    } catch (error) {
      console.warn('Push Notification Service', error);
      return undefined;
    }
  }
}
