import { inject } from '@angular/core';
import { AccessControl, NativeBiometric } from '@capgo/capacitor-native-biometric';
import { BrowserDevice } from './browser-device';
import { askOnPhoneSheet } from './phone-sheet';

/** Keeps one secret that only a finger or the face of the phone's owner opens, never the phone's code. */
export abstract class Biometrics {
  /** False as well for an owner who has given the phone nothing to recognise them by. */
  abstract available(): Promise<boolean>;
  /** False when the owner cancels, or isn't recognised. */
  abstract keep(secret: string): Promise<boolean>;
  /** Null when the owner cancels or isn't recognised, and once the phone knows other fingers. */
  abstract reveal(): Promise<string | null>;
  abstract forget(): Promise<void>;
}

/** The same in every language. */
const PROMPT = { title: 'Title Fingerprint', cancel: 'Cancel' };

/** On Android the plugin gives up each time that a finger couldn't be read. */
const MISREAD = '4';

const key = 'login';
const prompt = { title: PROMPT.title, negativeButtonText: PROMPT.cancel };

/** The phone's hardware holds the key to it. */
export class PhoneBiometrics extends Biometrics {
  async available(): Promise<boolean> {
    const { strongBiometryIsAvailable } = await NativeBiometric.isAvailable({ useFallback: false });
    return strongBiometryIsAvailable;
  }

  async keep(value: string): Promise<boolean> {
    const accessControl = AccessControl.BIOMETRY_CURRENT_SET;
    const kept = NativeBiometric.setData({ key, value, accessControl, ...prompt });
    return (await orNothing(kept.then(() => true))) ?? false;
  }

  async reveal(tries = 5): Promise<string | null> {
    const found = NativeBiometric.getSecureData({ key, reason: PROMPT.title, ...prompt });
    const isMisread = found.then(() => false).catch(({ code }) => code === MISREAD);
    if (tries > 1 && (await isMisread)) return this.reveal(tries - 1);
    return (await orNothing(found))?.value ?? null;
  }

  async forget(): Promise<void> {
    await orNothing(NativeBiometric.deleteData({ key }));
  }
}

/** Whatever keeps it shut, the owner can still type their password. */
function orNothing<T>(answer: Promise<T>): Promise<T | null> {
  return answer.catch((error: { code?: string }) => {
    console.warn('Biometrics', error.code);
    return null;
  });
}

/** Asks on a small sheet. */
export class BrowserBiometrics extends Biometrics {
  private readonly device = inject(BrowserDevice);

  async available(): Promise<boolean> {
    return this.device.hasBiometrics;
  }

  async keep(secret: string): Promise<boolean> {
    const isConfirmed = await this.confirm();
    if (isConfirmed) localStorage.setItem('biometrics', secret);
    return isConfirmed;
  }

  async reveal(): Promise<string | null> {
    return (await this.confirm()) ? localStorage.getItem('biometrics') : null;
  }

  async forget(): Promise<void> {
    localStorage.removeItem('biometrics');
  }

  private confirm(): Promise<boolean> {
    return askOnPhoneSheet({ ...PROMPT, confirm: 'Confirm' });
  }
}
