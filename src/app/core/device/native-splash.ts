import { SplashScreen } from '@capacitor/splash-screen';

/** The still picture that the phone shows until the app can draw its own. */
export abstract class NativeSplash {
  abstract hide(): Promise<void>;
}

export class PhoneNativeSplash extends NativeSplash {
  hide(): Promise<void> {
    return SplashScreen.hide();
  }
}

export class BrowserNativeSplash extends NativeSplash {
  async hide(): Promise<void> {}
}
