import { DOCUMENT, inject, Service } from '@angular/core';
import { DeviceService } from './device.service';
import { StatusBar } from './status-bar';

/** Tells style sheets how much of the screen the phone keeps for itself. */
@Service()
export class SafeAreaInjector {
  private readonly bar = inject(StatusBar);
  private readonly device = inject(DeviceService);
  private readonly page = inject(DOCUMENT).documentElement;

  injectCSSVariables(): void {
    void this.addStatusBarHeight();
    void this.addSafeAreaVariables();
  }

  async addStatusBarHeight(): Promise<void> {
    try {
      this.set('--status-bar-height', await this.bar.height());
    } catch (error) {
      console.warn('Safe Area Injector - addStatusBarHeight', error);
    }
  }

  async addSafeAreaVariables(): Promise<void> {
    try {
      const insets = Object.entries(await this.bar.safeArea());
      for (const [side, inset] of insets) {
        this.set(`--safe-area-inset-${side}`, this.device.isMobilePlatform ? inset : 0);
      }
    } catch (error) {
      console.warn('Safe Area Injector - addSafeAreaVariables', error);
    }
  }

  private set(variable: string, pixels: number): void {
    this.page.style.setProperty(variable, `${pixels}px`);
  }
}
