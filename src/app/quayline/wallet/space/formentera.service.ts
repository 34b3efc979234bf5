import { inject, Service } from '@angular/core';
import {
  type Coordinates,
  Geolocation,
  type LocationPermission,
} from '../../../core/device/geolocation';
import { StorageService } from '../../../core/storage/storage.service';

/** Milliseconds that a phone gets to find out where it is. */
const PATIENCE = 10_000;

/** Finds out on which of the islands the member waits for a ship. */
@Service()
export class FormenteraService {
  private readonly geolocation = inject(Geolocation);
  private readonly storage = inject(StorageService);

  /** Of a phone whose location is switched off altogether nobody can tell. */
  permission(): Promise<LocationPermission> {
    return this.geolocation.permission().catch(() => 'denied');
  }

  askPermission(): Promise<LocationPermission> {
    return this.geolocation.requestPermission().catch(() => 'denied');
  }

  /** False when the phone can't say where it is. */
  async locate(): Promise<boolean> {
    const tooLate = new Promise<never>((_found, fail) => setTimeout(fail, PATIENCE));
    try {
      const position = await Promise.race([this.geolocation.position(), tooLate]);
      this.storage.setWeAreInFormentera(isOnFormentera(position));
      return true;
    } catch {
      return false;
    }
  }
}

export function isOnFormentera({ latitude, longitude }: Coordinates): boolean {
  const isWithin = (degrees: number, least: number, most: number) => {
    const hundredths = Math.round(degrees * 100);
    return hundredths >= least && hundredths <= most;
  };
  return isWithin(latitude, 3865, 3878) && isWithin(longitude, 135, 150);
}
