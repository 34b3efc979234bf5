import { inject } from '@angular/core';
import { Geolocation as PhoneLocation } from '@capacitor/geolocation';
import { BrowserDevice } from './browser-device';

export interface Coordinates {
  readonly latitude: number;
  readonly longitude: number;
}

export type LocationPermission = 'granted' | 'denied' | 'prompt';

export abstract class Geolocation {
  /** Reads the permission without asking the traveller for it. */
  abstract permission(): Promise<LocationPermission>;
  abstract requestPermission(): Promise<LocationPermission>;
  abstract position(): Promise<Coordinates>;
}

export class PhoneGeolocation extends Geolocation {
  async permission(): Promise<LocationPermission> {
    return permissionOf((await PhoneLocation.checkPermissions()).location);
  }

  async requestPermission(): Promise<LocationPermission> {
    return permissionOf((await PhoneLocation.requestPermissions()).location);
  }

  async position(): Promise<Coordinates> {
    const { latitude, longitude } = (await PhoneLocation.getCurrentPosition()).coords;
    return { latitude, longitude };
  }
}

function permissionOf(
  state: 'granted' | 'denied' | 'prompt' | 'prompt-with-rationale',
): LocationPermission {
  return state === 'prompt-with-rationale' ? 'prompt' : state;
}

/** Where `corvennaDevice.location` says, else where the browser is. */
export class BrowserGeolocation extends Geolocation {
  private readonly device = inject(BrowserDevice);

  async permission(): Promise<LocationPermission> {
    if (this.device.location) return 'granted';
    return (await navigator.permissions.query({ name: 'geolocation' })).state;
  }

  async requestPermission(): Promise<LocationPermission> {
    // A page can only ask by wanting to know the position.
    await this.position().catch(() => undefined);
    return this.permission();
  }

  async position(): Promise<Coordinates> {
    if (this.device.location) return this.device.location;
    const { coords } = await new Promise<GeolocationPosition>((found, failed) =>
      navigator.geolocation.getCurrentPosition(found, failed),
    );
    return { latitude: coords.latitude, longitude: coords.longitude };
  }
}
