import { inject } from '@angular/core';
import { App } from '@capacitor/app';
import type { PluginListenerHandle } from '@capacitor/core';
import { Observable } from 'rxjs';
import { BrowserDevice } from './browser-device';

export abstract class AppEvents {
  /** Addresses that the phone opens the app with, the one that started it included. */
  abstract readonly openedLinks$: Observable<string>;
  /** The traveller goes to another app, or puts the phone away. */
  abstract readonly left$: Observable<void>;
  /** They are back. */
  abstract readonly resumed$: Observable<void>;
  /** Lays the app aside, as Android does with any app whose first page is left by the back key. */
  abstract minimize(): Promise<void>;
}

/** What the plugin tells of, as long as somebody listens. */
const told = <T>(listen: (tell: (value: T) => void) => Promise<PluginListenerHandle>) =>
  new Observable<T>((listener) => {
    const registration = listen((value) => listener.next(value));
    return () => void registration.then((handle) => handle.remove());
  });

export class PhoneAppEvents extends AppEvents {
  // The plugin keeps the address that started the app until somebody listens.
  readonly openedLinks$ = told<string>((tell) =>
    App.addListener('appUrlOpen', ({ url }) => tell(url)),
  );
  readonly left$ = told<void>((tell) => App.addListener('pause', tell));
  readonly resumed$ = told<void>((tell) => App.addListener('resume', tell));

  minimize(): Promise<void> {
    return App.minimizeApp();
  }
}

export class BrowserAppEvents extends AppEvents {
  private readonly device = inject(BrowserDevice);

  readonly openedLinks$ = this.device.openedLinks$;
  readonly left$ = this.device.left$;
  readonly resumed$ = this.device.resumed$;

  async minimize(): Promise<void> {
    // A page stays where it is.
  }
}
