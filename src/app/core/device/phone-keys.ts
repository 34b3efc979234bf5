import { Capacitor, SystemBars, SystemBarsStyle, SystemBarType } from '@capacitor/core';

/** An Android phone's own keys, which lie over the foot of the pages. */
export abstract class PhoneKeys {
  /** Has them seen there: the foot of a page is light, unless the page says something else. */
  abstract lieOn(foot: 'light' | 'dark'): void;
}

export class AndroidKeys extends PhoneKeys {
  lieOn(foot: 'light' | 'dark'): void {
    if (Capacitor.getPlatform() !== 'android') return;
    const style = foot === 'dark' ? SystemBarsStyle.Dark : SystemBarsStyle.Light;
    void SystemBars.setStyle({ bar: SystemBarType.NavigationBar, style });
  }
}

/** A browser has none. */
export class NoPhoneKeys extends PhoneKeys {
  lieOn(): void {
    // Nothing to do.
  }
}
