import { inject, Service } from '@angular/core';
import { Biometrics } from '../device/biometrics';
import { StorageKey } from '../storage/storage-keys';
import { StorageService } from '../storage/storage.service';
import type { LoginCredentials } from './auth-data';

/** The login that the phone hands out to its owner's finger or face. It survives a logout. */
@Service()
export class BiometricPairService {
  private readonly biometrics = inject(Biometrics);
  private readonly storage = inject(StorageService);

  /** The document number of the member whose login it is. */
  async owner(): Promise<string | null> {
    const kept = await this.storage.getReadableObject<{ user: string }>(StorageKey.biometricData);
    return kept?.user ?? null;
  }

  async keep(pair: LoginCredentials): Promise<void> {
    const isKept = await this.biometrics.keep(JSON.stringify(pair));
    if (isKept) await this.storage.setObject(StorageKey.biometricData, { user: pair.user });
  }

  /** Whoever isn't recognised has to type their password, and is then asked anew. */
  async reveal(): Promise<LoginCredentials | null> {
    const secret = await this.biometrics.reveal();
    if (secret) return JSON.parse(secret) as LoginCredentials;
    await this.forget();
    return null;
  }

  async forget(): Promise<void> {
    await this.storage.removeItem(StorageKey.biometricData);
    await this.biometrics.forget();
  }
}
