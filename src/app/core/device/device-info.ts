import { inject } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { Device } from '@capacitor/device';
import { BrowserDevice } from './browser-device';

/** The names that the company's servers know. */
export const DevicePlatform = { android: 'Android', ios: 'iOS' } as const;
export type DevicePlatform = (typeof DevicePlatform)[keyof typeof DevicePlatform];

export interface DeviceDetails {
  /** Stays the same for this installation. */
  readonly identifier: string;
  readonly model: string;
  readonly manufacturer: string;
  readonly systemVersion: string;
  /** Android only. */
  readonly sdkVersion?: number;
}

export abstract class DeviceInfo {
  /** None off the phone. */
  abstract readonly platform: DevicePlatform | undefined;
  abstract details(): Promise<DeviceDetails>;
}

export class PhoneDeviceInfo extends DeviceInfo {
  readonly platform =
    Capacitor.getPlatform() === 'ios' ? DevicePlatform.ios : DevicePlatform.android;

  async details(): Promise<DeviceDetails> {
    const [{ identifier }, info] = await Promise.all([Device.getId(), Device.getInfo()]);
    return {
      identifier,
      model: info.model,
      manufacturer: info.manufacturer,
      systemVersion: info.osVersion,
      sdkVersion: info.androidSDKVersion,
    };
  }
}

export class BrowserDeviceInfo extends DeviceInfo {
  private readonly device = inject(BrowserDevice);

  get platform(): DevicePlatform | undefined {
    return this.device.platform;
  }

  async details(): Promise<DeviceDetails> {
    return {
      identifier: 'browser-device',
      model: 'Browser',
      manufacturer: 'Corvenna',
      systemVersion: '0',
    };
  }
}
