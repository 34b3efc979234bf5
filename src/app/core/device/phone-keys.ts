import { Capacitor, SystemBars, SystemBarsStyle, SystemBarType } from '@capacitor/core';

/** An Android phone's own keys, which lie over the foot of the pages, or below it on older ones. */
export abstract class PhoneKeys {
  /** Has them seen there: the foot of a page is light, unless the page says something else. */
  abstract lieOn(foot: 'light' | 'dark'): void;
}

export class AndroidKeys extends PhoneKeys {
  private foot: 'light' | 'dark' = 'light';
  private isPageBelow = false;

  constructor() {
    super();
    if (Capacitor.getPlatform() !== 'android') return;
    // As high as what the keys cover of the page. The phone tells of it after the start, and nobody else does.
    const covered = document.createElement('div');
    covered.style.cssText =
      'position: fixed; visibility: hidden; block-size: env(safe-area-inset-bottom, 0px)';
    document.body.append(covered);
    new ResizeObserver(([{ contentRect }]) => {
      this.isPageBelow = contentRect.height > 0;
      this.colour();
    }).observe(covered);
  }

  lieOn(foot: 'light' | 'dark'): void {
    this.foot = foot;
    if (Capacitor.getPlatform() === 'android') this.colour();
  }

  /** Where the page ends above them, they lie on the window, which is dark. */
  private colour(): void {
    const isLight = this.isPageBelow && this.foot === 'light';
    const style = isLight ? SystemBarsStyle.Light : SystemBarsStyle.Dark;
    void SystemBars.setStyle({ bar: SystemBarType.NavigationBar, style });
  }
}

/** A browser has none. */
export class NoPhoneKeys extends PhoneKeys {
  lieOn(): void {
    // Nothing to do.
  }
}
