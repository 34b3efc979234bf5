import { Capacitor, SystemBars, SystemBarsStyle, SystemBarType } from '@capacitor/core';
import { SplashScreen } from '@capacitor/splash-screen';

/** The still picture that the phone shows until the app can draw its own. */
export abstract class NativeSplash {
  abstract hide(): Promise<void>;
}

export class PhoneNativeSplash extends NativeSplash {
  async hide(): Promise<void> {
    // An Android phone's own keys lie over the foot of the pages, which is white.
    if (Capacitor.getPlatform() === 'android') {
      const keys = { bar: SystemBarType.NavigationBar, style: SystemBarsStyle.Light };
      void SystemBars.setStyle(keys);
    }
    await SplashScreen.hide();
  }
}

export class BrowserNativeSplash extends NativeSplash {
  async hide(): Promise<void> {}
}
