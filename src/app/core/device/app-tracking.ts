import { inject } from '@angular/core';
import { AppTrackingTransparency } from 'capacitor-plugin-app-tracking-transparency';
import { BrowserDevice } from './browser-device';

/** Whether the phone lets this app recognise its holder in other companies' apps. Only iOS asks. */
export abstract class AppTracking {
  abstract requestPermission(): Promise<unknown>;
}

export class PhoneAppTracking extends AppTracking {
  requestPermission(): Promise<unknown> {
    return AppTrackingTransparency.requestPermission();
  }
}

export class BrowserAppTracking extends AppTracking {
  override requestPermission = inject(BrowserDevice).recorded('tracking.requestPermission');
}
