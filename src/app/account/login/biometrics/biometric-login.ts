import { inject, Injectable } from '@angular/core';
import { filter, firstValueFrom, map, shareReplay, switchMap, tap } from 'rxjs';
import { Biometrics } from '../../../core/device/biometrics';
import { DeviceService } from '../../../core/device/device.service';
import { ApiService, type LoginConfig } from '../../../core/http/api.service';
import type { LoginCredentials } from '../../../core/login/auth-data';
import { BiometricPairService } from '../../../core/login/biometric-pair.service';
import { StorageKey } from '../../../core/storage/storage-keys';
import { StorageService } from '../../../core/storage/storage.service';
import { optional } from '../../../core/utilities/streams';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { biometricRemember, noDeviceCompatible } from './notices';

/** Milliseconds for which a phone that could recognise nobody is left in peace. */
const REST = 30 * 86_400_000;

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
  private readonly pairs = inject(BiometricPairService);
  private readonly modals = inject(ModalService);

  /** What the phone has handed out. */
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

  /** The member's login, once the phone has recognised them. */
  readonly confirmedPair$ = this.enabled$.pipe(
    switchMap((isEnabled) => (isEnabled ? this.reveal() : this.pairs.forget())),
    map(() => this.pair),
    filter((pair) => pair !== null),
  );

  /** Asks a member who has just signed in whether the phone may do it the next time. */
  async offer(pair: LoginCredentials): Promise<void> {
    if (pair === this.pair || !this.isEnabled || this.isUnavailable) return;
    const owner = await this.pairs.owner();
    if ((owner !== null && owner !== pair.user) || (await this.isMarked())) return;
    // A typed password may be a new one.
    if (owner) await this.pairs.forget();

    if (!(await firstValueFrom(this.modals.show('white', biometricRemember)))) return;
    if (await this.isAvailable()) {
      await this.pairs.keep(pair);
      return;
    }
    await firstValueFrom(this.modals.show('white', noDeviceCompatible));
    await this.storage.setObject(StorageKey.noCompatible, Date.now());
  }

  /** The club has refused this login. Asked with it again and again, it would lock the account. */
  async forgetRefused(pair: LoginCredentials): Promise<void> {
    if (pair === this.pair) await this.pairs.forget();
  }

  private isEnabledBy(config: LoginConfig): boolean {
    return (
      (this.device.isIOS && config.enabledBiometricLoginIos) ||
      (this.device.isAndroid && config.enabledBiometricLoginAndroid)
    );
  }

  private async reveal(): Promise<void> {
    if (!(await this.pairs.owner()) || (await this.isMarked())) return;
    if (await this.isAvailable()) this.pair = await this.pairs.reveal();
  }

  private async isAvailable(): Promise<boolean> {
    const isAvailable = await this.biometrics.available();
    this.isUnavailable = !isAvailable;
    return isAvailable;
  }

  /** A phone that can't today may be able to after an update, or with a first finger on it. */
  private async isMarked(): Promise<boolean> {
    const marked = await this.storage.getReadableObject<number>(StorageKey.noCompatible);
    return Date.now() - Number(marked) < REST;
  }
}
