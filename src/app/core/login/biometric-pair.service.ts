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
    return (await this.kept())?.user ?? null;
  }

  /** False when the owner cancels, or isn't recognised. */
  async keep(pair: LoginCredentials): Promise<boolean> {
    const isKept = await this.biometrics.keep(JSON.stringify(pair));
    if (isKept) await this.storage.setObject(StorageKey.biometricData, { user: pair.user });
    return isKept;
  }

  /** Whoever isn't recognised has to type their password, and is then asked anew. */
  async reveal(): Promise<LoginCredentials | null> {
    const secret = (await this.isLocked()) && (await this.biometrics.reveal());
    if (secret) return JSON.parse(secret) as LoginCredentials;
    await this.forget();
    return null;
  }

  /** Earlier versions of the app left the password open: it goes behind the owner's finger first. */
  private async isLocked(): Promise<boolean> {
    const kept = await this.kept();
    if (!kept?.password) return true;
    return this.keep({ user: kept.user, password: kept.password });
  }

  private kept(): Promise<{ user: string; password?: string } | null> {
    return this.storage.getReplaceableObject(StorageKey.biometricData);
  }

  async forget(): Promise<void> {
    await this.storage.removeItem(StorageKey.biometricData);
    await this.biometrics.forget();
  }
}
