import { inject, Injectable } from '@angular/core';
import { filter, firstValueFrom, map, shareReplay, switchMap, tap } from 'rxjs';
import { Biometrics } from '../../../core/device/biometrics';
import { DeviceService } from '../../../core/device/device.service';
import { ApiService, type LoginConfig } from '../../../core/http/api.service';
import type { LoginCredentials } from '../../../core/login/auth-data';
import { StorageKey } from '../../../core/storage/storage-keys';
import { StorageService } from '../../../core/storage/storage.service';
import { optional } from '../../../core/utilities/streams';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { BiometricRememberComponent } from './biometric-remember.component';
import { NoDeviceCompatibleComponent } from './no-device-compatible.component';

/**
 * Signing in with a finger or a face instead of a password. After a sign-in the member is asked
 * whether they want that; from then on each opening of the form asks the phone first. One instance
 * goes with one opening of the form.
 */
@Injectable()
export class BiometricLogin {
  private readonly api = inject(ApiService);
  private readonly device = inject(DeviceService);
  private readonly storage = inject(StorageService);
  private readonly biometrics = inject(Biometrics);
  private readonly modals = inject(ModalService);

  /** What the device keeps of an earlier sign-in. */
  private pair: LoginCredentials | null = null;
  /** The company switches it on and off for each kind of phone. Off until it has answered. */
  private isEnabled = false;
  private isUnavailable = false;

  private readonly enabled$ = this.api.getLoginConfig().pipe(
    optional('signing in by finger or face'),
    map((config) => this.isEnabledBy(config)),
    tap((isEnabled) => (this.isEnabled = isEnabled)),
    // Who types their password meanwhile is no longer asked, but still gets the offer.
    shareReplay(1),
  );

  /** The member's stored pair, once they have confirmed that it is them. */
  readonly confirmedPair$ = this.enabled$.pipe(
    switchMap((isEnabled) => (isEnabled ? this.readPair() : this.forget())),
    filter(() => this.pair !== null),
    switchMap(() => this.isAvailable()),
    filter(Boolean),
    switchMap(() => this.isConfirmed()),
    map(() => this.pair),
    filter((pair) => pair !== null),
  );

  /** Asks a member who has just signed in whether the phone may do it the next time. */
  async offer(pair: LoginCredentials): Promise<void> {
    if (!this.isEnabled || this.isUnavailable || (await this.isMarked())) return;
    if (await this.storage.getReadableObject(StorageKey.biometricData)) return;
    const isWanted = this.modals.show('white', { childComponent: BiometricRememberComponent });
    if (!(await firstValueFrom(isWanted))) return;

    if (await this.isAvailable()) {
      if (await this.isConfirmed()) await this.storage.setObject(StorageKey.biometricData, pair);
    } else {
      const notice = this.modals.show('white', { childComponent: NoDeviceCompatibleComponent });
      await firstValueFrom(notice);
      await this.storage.setObject(StorageKey.noCompatible, true);
    }
  }

  private isEnabledBy(config: LoginConfig): boolean {
    return (
      (this.device.isIOS && config.enabledBiometricLoginIos) ||
      (this.device.isAndroid && config.enabledBiometricLoginAndroid)
    );
  }

  private async readPair(): Promise<void> {
    if (await this.isMarked()) return;
    this.pair = await this.storage.getReadableObject<LoginCredentials>(StorageKey.biometricData);
  }

  private async forget(): Promise<void> {
    this.pair = null;
    await this.storage.removeItem(StorageKey.biometricData);
  }

  private async isAvailable(): Promise<boolean> {
    const isAvailable = await this.biometrics.available();
    this.isUnavailable = !isAvailable;
    return isAvailable;
  }

  private async isConfirmed(): Promise<boolean> {
    const isConfirmed = await this.biometrics.confirm();
    if (!isConfirmed) await this.forget();
    return isConfirmed;
  }

  /** A phone that turned out to have no biometrics is never asked again. */
  private async isMarked(): Promise<boolean> {
    return (await this.storage.getReadableObject(StorageKey.noCompatible)) === true;
  }
}
