import { inject, Service } from '@angular/core';
import { type DeviceDetails, DeviceInfo, DevicePlatform } from './device-info';

/** The device as callers want it: at once. The app starts only after `load`. */
@Service()
export class DeviceService {
  private readonly device = inject(DeviceInfo);
  private details: DeviceDetails | undefined;

  async load(): Promise<void> {
    try {
      this.details = await this.device.details();
    } catch (error) {
      console.warn('Device Service - load', error);
    }
  }

  get platform(): DevicePlatform | undefined {
    return this.device.platform;
  }

  get isAndroid(): boolean {
    return this.platform === DevicePlatform.android;
  }

  get isIOS(): boolean {
    return this.platform === DevicePlatform.ios;
  }

  get isMobilePlatform(): boolean {
    return this.platform !== undefined;
  }

  /** The sales channel that bookings and searches carry. */
  get deviceType(): 'XMLI2' | 'XMLA2' {
    return this.isIOS ? 'XMLI2' : 'XMLA2';
  }

  get uuid(): string | undefined {
    return this.details?.identifier;
  }

  get manufacturer(): string | undefined {
    return this.details?.manufacturer;
  }

  get versionAndroid(): string | undefined {
    return this.details?.systemVersion;
  }

  get sdkVersion(): number | undefined {
    return this.details?.sdkVersion;
  }

  getPlatformByDefault(otherwise: DevicePlatform = DevicePlatform.android): DevicePlatform {
    return this.platform ?? otherwise;
  }
}
