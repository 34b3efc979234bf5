import { inject } from '@angular/core';
import { BiometricAuth, BiometryError } from '@aparajita/capacitor-biometric-auth';
import { BrowserDevice } from './browser-device';
import { askOnPhoneSheet } from './phone-sheet';

/** The phone's owner proves who they are with a finger or their face, never with the phone's code. */
export abstract class Biometrics {
  /** False as well for an owner who has given the phone nothing to recognise them by. */
  abstract available(): Promise<boolean>;
  /** False when the owner cancels, or isn't recognised. */
  abstract confirm(): Promise<boolean>;
}

/** The same in every language. */
const PROMPT = { title: 'Title Fingerprint', cancel: 'Cancel' };

export class PhoneBiometrics extends Biometrics {
  async available(): Promise<boolean> {
    return (await BiometricAuth.checkBiometry()).isAvailable;
  }

  async confirm(): Promise<boolean> {
    try {
      await BiometricAuth.authenticate({
        reason: PROMPT.title,
        androidTitle: PROMPT.title,
        cancelTitle: PROMPT.cancel,
        iosFallbackTitle: '',
        allowDeviceCredential: false,
        androidConfirmationRequired: true,
      });
      return true;
    } catch (error) {
      if (error instanceof BiometryError) return false;
      throw error;
    }
  }
}

/** Asks on a small sheet. */
export class BrowserBiometrics extends Biometrics {
  private readonly device = inject(BrowserDevice);

  async available(): Promise<boolean> {
    return this.device.hasBiometrics;
  }

  confirm(): Promise<boolean> {
    return askOnPhoneSheet({ ...PROMPT, confirm: 'Confirm' });
  }
}
