import { inject } from '@angular/core';
import { App } from '@capacitor/app';
import { Observable } from 'rxjs';
import { BrowserDevice } from './browser-device';

export abstract class AppEvents {
  /** Addresses that the phone opens the app with, the one that started it included. */
  abstract readonly openedLinks$: Observable<string>;
  /** The traveller is back from another app. */
  abstract readonly resumed$: Observable<void>;
  /** Lays the app aside, as Android does with any app whose first page is left by the back key. */
  abstract minimize(): Promise<void>;
}

export class PhoneAppEvents extends AppEvents {
  // The plugin keeps the address that started the app until somebody listens.
  readonly openedLinks$ = new Observable<string>((listener) => {
    const registration = App.addListener('appUrlOpen', ({ url }) => listener.next(url));
    return () => void registration.then((handle) => handle.remove());
  });

  readonly resumed$ = new Observable<void>((listener) => {
    const registration = App.addListener('resume', () => listener.next());
    return () => void registration.then((handle) => handle.remove());
  });

  minimize(): Promise<void> {
    return App.minimizeApp();
  }
}

export class BrowserAppEvents extends AppEvents {
  private readonly device = inject(BrowserDevice);

  readonly openedLinks$ = this.device.openedLinks$;
  readonly resumed$ = this.device.resumed$;

  async minimize(): Promise<void> {
    // A page stays where it is.
  }
}
