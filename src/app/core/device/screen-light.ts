import { ScreenBrightness } from '@capacitor-community/screen-brightness';

/** How bright the phone's screen is: scanners read a dim one badly. */
export abstract class ScreenLight {
  abstract brighten(): Promise<void>;
  /** As the owner had it. */
  abstract restore(): Promise<void>;
}

export class PhoneScreenLight extends ScreenLight {
  private before: number | undefined;

  async brighten(): Promise<void> {
    this.before ??= (await ScreenBrightness.getBrightness()).brightness;
    await ScreenBrightness.setBrightness({ brightness: 1 });
  }

  async restore(): Promise<void> {
    if (this.before === undefined) return;
    await ScreenBrightness.setBrightness({ brightness: this.before });
    this.before = undefined;
  }
}

/** A page has no say in it. */
export class BrowserScreenLight extends ScreenLight {
  async brighten(): Promise<void> {
    // Nothing to do.
  }

  async restore(): Promise<void> {
    // Nothing to do.
  }
}
