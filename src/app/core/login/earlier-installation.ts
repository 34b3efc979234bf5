import { inject } from '@angular/core';
import { DeviceService } from '../device/device.service';
import { SECURE_KEYS, StorageKey } from '../storage/storage-keys';
import { StorageService } from '../storage/storage.service';
import { BiometricPairService } from './biometric-pair.service';

/**
 * An iPhone keeps the passwords of an app that was deleted. Whoever installs it anew starts signed
 * out all the same: the phone may have changed hands.
 */
export async function forgetEarlierInstallation(): Promise<void> {
  const storage = inject(StorageService);
  const biometricPair = inject(BiometricPairService);
  if (!inject(DeviceService).isIOS) return;
  try {
    if (await storage.getReadableObject(StorageKey.installed)) return;
    // Consent was asked for: only the app is newer than its installation.
    const isUpdate = (await storage.getReadableObject(StorageKey.versionApp)) !== null;
    if (!isUpdate) {
      await Promise.all([...SECURE_KEYS].map((key) => storage.removeItem(key)));
      await biometricPair.forget();
    }
    await storage.setObject(StorageKey.installed, true);
  } catch (error) {
    console.warn('What an earlier installation left may still be there', error);
  }
}
