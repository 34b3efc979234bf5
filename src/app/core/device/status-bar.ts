import { StatusBar as PhoneBar, Style } from '@capacitor/status-bar';

export type StatusBarStyle = 'light' | 'dark' | 'default';

export interface SafeArea {
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
  readonly left: number;
}

export abstract class StatusBar {
  /** "light" goes with light backgrounds: the bar's own texts are dark then. */
  abstract setStyle(style: StatusBarStyle): Promise<void>;
  abstract setBackgroundColor(color: string): Promise<void>;
  /** Lets the app draw under the bar. */
  abstract overlay(): Promise<void>;
  abstract height(): Promise<number>;
  /** The parts of the screen that the phone keeps for itself, in pixels of the page. */
  abstract safeArea(): Promise<SafeArea>;
}

export class PhoneStatusBar extends StatusBar {
  setStyle(style: StatusBarStyle): Promise<void> {
    return PhoneBar.setStyle({
      style: { light: Style.Light, dark: Style.Dark, default: Style.Default }[style],
    });
  }

  setBackgroundColor(color: string): Promise<void> {
    return PhoneBar.setBackgroundColor({ color });
  }

  overlay(): Promise<void> {
    return PhoneBar.setOverlaysWebView({ overlay: true });
  }

  async height(): Promise<number> {
    return (await PhoneBar.getInfo()).height;
  }

  async safeArea(): Promise<SafeArea> {
    return measuredSafeArea();
  }
}

export class BrowserStatusBar extends StatusBar {
  async setStyle(): Promise<void> {}
  async setBackgroundColor(): Promise<void> {}
  async overlay(): Promise<void> {}

  async height(): Promise<number> {
    return 0;
  }

  async safeArea(): Promise<SafeArea> {
    return { top: 0, right: 0, bottom: 0, left: 0 };
  }
}

/** The web view tells its insets to style sheets only, so an unseen element has to carry them. */
function measuredSafeArea(): SafeArea {
  const probe = document.createElement('div');
  probe.style.cssText = `position: fixed; visibility: hidden; padding:
    env(safe-area-inset-top) env(safe-area-inset-right)
    env(safe-area-inset-bottom) env(safe-area-inset-left)`;
  document.body.append(probe);
  const { paddingTop, paddingRight, paddingBottom, paddingLeft } = getComputedStyle(probe);
  const [top, right, bottom, left] = [paddingTop, paddingRight, paddingBottom, paddingLeft].map(
    parseFloat,
  );
  probe.remove();
  return { top, right, bottom, left };
}
