import { ScreenBrightness } from '@capacitor-community/screen-brightness';

/** How bright the phone's screen is: scanners read a dim one badly. */
export abstract class ScreenLight {
  abstract brighten(): Promise<void>;
  /** As the owner had it. */
  abstract restore(): Promise<void>;
}

export class PhoneScreenLight extends ScreenLight {
  private isWanted = false;
  private before: number | undefined;
  /** One after the other, or a quick look would leave the screen bright. */
  private changes: Promise<unknown> = Promise.resolve();

  constructor() {
    super();
    // An iPhone would be as bright in the other apps.
    document.addEventListener('visibilitychange', () => this.change());
  }

  brighten(): Promise<void> {
    this.isWanted = true;
    return this.change();
  }

  restore(): Promise<void> {
    this.isWanted = false;
    return this.change();
  }

  private change(): Promise<void> {
    const changed = this.changes.then(() => this.carryOut());
    this.changes = changed.catch(() => undefined);
    return changed;
  }

  private async carryOut(): Promise<void> {
    const isBright = this.before !== undefined;
    if (isBright === (this.isWanted && !document.hidden)) return;
    const brightness = this.before ?? 1;
    this.before = isBright ? undefined : (await ScreenBrightness.getBrightness()).brightness;
    await ScreenBrightness.setBrightness({ brightness });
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
