import { Service } from '@angular/core';
import { BehaviorSubject, ReplaySubject, Subject } from 'rxjs';
import type { DevicePlatform } from './device-info';
import type { Coordinates } from './geolocation';

/**
 * The phone that a plain browser plays. The console and journeys reach it as `corvennaDevice`:
 *
 *     corvennaDevice.online = false              // the connection is lost
 *     corvennaDevice.openLink('corvenna://trayecto/DEN-IBZ')
 *     corvennaDevice.pressBack()                 // the phone's back key
 *
 * What has to hold from the first moment is put there before the app starts:
 *
 *     await page.addInitScript(() => { window.corvennaDevice = { platform: 'iOS', appVersion: '3.9.0' }; });
 */
@Service()
export class BrowserDevice {
  appVersion: string | undefined = '3.10.240';
  appBuild = '1';
  /** None: the app knows that it runs in a browser. */
  platform: DevicePlatform | undefined;
  /** None: the browser's own location. */
  location: Coordinates | undefined;
  /** Whether it could recognise its owner; the owner then answers on a sheet. */
  hasBiometrics = true;
  /** Whether its Google Pay holds a card; the owner then pays on a sheet. */
  hasGoogleWallet = true;
  /** Files that some app of it can open. Without the second one it has no wallet for passes. */
  openedTypes = ['application/pdf', 'application/vnd.apple.pkpass', 'image/png'];
  /** What outside services with a kit for phones would have been told, oldest first. */
  readonly outsideCalls: [call: string, details: unknown][] = [];

  private readonly onlineNow = new BehaviorSubject(true);
  /** As a phone does, it keeps the address that started the app until somebody listens. */
  private readonly links = new ReplaySubject<string>(1);
  private readonly departures = new Subject<void>();
  private readonly resumes = new Subject<void>();
  private readonly messages = new Subject<string>();

  readonly online$ = this.onlineNow.asObservable();
  readonly openedLinks$ = this.links.asObservable();
  readonly left$ = this.departures.asObservable();
  readonly resumed$ = this.resumes.asObservable();
  readonly messages$ = this.messages.asObservable();

  constructor() {
    const wishes = window.corvennaDevice;
    if (!(wishes instanceof BrowserDevice)) Object.assign(this, wishes);
    window.corvennaDevice = this;
    document.addEventListener('visibilitychange', () =>
      document.hidden ? this.leave() : this.resume(),
    );
  }

  get online(): boolean {
    return this.onlineNow.value;
  }

  set online(online: boolean) {
    this.onlineNow.next(online);
  }

  /** As if another app had opened this address. */
  openLink(url: string): void {
    this.links.next(url);
  }

  /** As if the traveller went to another app, or put the phone away. */
  leave(): void {
    this.departures.next();
  }

  /** As if the traveller came back from another app. */
  resume(): void {
    this.resumes.next();
  }

  /** As if the phone got this message. */
  receiveSms(text: string): void {
    this.messages.next(text);
  }

  /** Takes the place of a kit's function. */
  recorded<Answer = void>(call: string, answer?: Answer): (details?: unknown) => Promise<Answer> {
    return async (details) => {
      this.outsideCalls.push([call, details]);
      return answer as Answer;
    };
  }

  pressBack(): void {
    document.dispatchEvent(new Event('backbutton'));
  }
}

declare global {
  interface Window {
    corvennaDevice?: Partial<BrowserDevice>;
  }
}
