import { inject } from '@angular/core';
import { Geolocation as PhoneLocation, type PermissionStatus } from '@capacitor/geolocation';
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
    return permissionOf(await PhoneLocation.checkPermissions());
  }

  async requestPermission(): Promise<LocationPermission> {
    return permissionOf(
      await PhoneLocation.requestPermissions({ permissions: ['coarseLocation'] }),
    );
  }

  async position(): Promise<Coordinates> {
    const { latitude, longitude } = (await PhoneLocation.getCurrentPosition()).coords;
    return { latitude, longitude };
  }
}

/** It is enough to know roughly where the phone is. */
function permissionOf({ coarseLocation }: PermissionStatus): LocationPermission {
  // An Android phone says so once its owner has refused: it would ask them once more.
  return coarseLocation === 'prompt-with-rationale' ? 'denied' : coarseLocation;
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
