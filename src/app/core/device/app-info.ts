import { inject } from '@angular/core';
import { App } from '@capacitor/app';
import { BrowserDevice } from './browser-device';

export interface InstalledApp {
  /** For example "3.10.240". */
  readonly version: string;
  readonly build: string;
}

export abstract class AppInfo {
  /** Nothing when the phone does not tell: no flow may stop for want of a version. */
  abstract installed(): Promise<InstalledApp | undefined>;

  /** For requests that have to name some version. */
  async version(otherwise = '3.10.240'): Promise<string> {
    return (await this.installed())?.version ?? otherwise;
  }
}

export class PhoneAppInfo extends AppInfo {
  async installed(): Promise<InstalledApp | undefined> {
    try {
      const { version, build } = await App.getInfo();
      return { version, build };
    } catch (error) {
      console.warn('The app version cannot be read', error);
      return undefined;
    }
  }
}

export class BrowserAppInfo extends AppInfo {
  private readonly device = inject(BrowserDevice);

  async installed(): Promise<InstalledApp | undefined> {
    const { appVersion, appBuild } = this.device;
    return appVersion ? { version: appVersion, build: appBuild } : undefined;
  }
}
