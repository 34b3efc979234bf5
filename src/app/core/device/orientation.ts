import { ScreenOrientation } from '@capacitor/screen-orientation';

/** The shorter side of the smallest tablets, in pixels of the page. */
const TABLET = 600;

export abstract class Orientation {
  /** A phone shows the app upright, however it is held. A tablet turns it. */
  abstract keepUpright(): Promise<void>;
}

export class PhoneOrientation extends Orientation {
  async keepUpright(): Promise<void> {
    const isTablet = Math.min(screen.width, screen.height) >= TABLET;
    if (!isTablet) await ScreenOrientation.lock({ orientation: 'portrait' });
  }
}

export class BrowserOrientation extends Orientation {
  async keepUpright(): Promise<void> {}
}
