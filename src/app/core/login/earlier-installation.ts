import { inject } from '@angular/core';
import { DeviceStorage } from '../device/device-storage';
import { DeviceService } from '../device/device.service';
import { SECURE_KEYS, StorageKey } from '../storage/storage-keys';
import { StorageService } from '../storage/storage.service';
import { BiometricPairService } from './biometric-pair.service';

/** What every version of the app has left on a phone that it was used on, each in a form of its own. */
const TRACES = [StorageKey.versionApp, StorageKey.firstTime, StorageKey.bookingList];

/**
 * An iPhone keeps the passwords of an app that was deleted. Whoever installs it anew starts signed
 * out all the same: the phone may have changed hands.
 */
export async function forgetEarlierInstallation(): Promise<void> {
  const storage = inject(StorageService);
  const plain = inject(DeviceStorage);
  const biometricPair = inject(BiometricPairService);
  if (!inject(DeviceService).isIOS) return;
  try {
    if (await storage.getReadableObject(StorageKey.installed)) return;
    const traces = await Promise.all(TRACES.map((key) => plain.get(key)));
    if (traces.every((trace) => trace === null)) {
      await Promise.all([...SECURE_KEYS].map((key) => storage.removeItem(key)));
      await biometricPair.forget();
    }
    await storage.setObject(StorageKey.installed, true);
  } catch (error) {
    console.warn('What an earlier installation left may still be there', error);
  }
}
