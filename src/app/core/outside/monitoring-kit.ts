import { inject } from '@angular/core';
import { BrowserDevice } from '../device/browser-device';

interface MonitoringOptions {
  /** The company's key for the platform that the app runs on. */
  readonly key: string;
  readonly instanceAddress: string;
  readonly appVersion: string;
  readonly appName: string;
  readonly logLevel: 'debug';
  /** A visit ends with a reload, or after so many minutes. */
  readonly keepVisitOnReload: boolean;
  readonly visitMinutes: number;
  readonly screenshotsOnEvents: boolean;
  readonly rageClicks: { readonly screenshots: boolean; readonly screenshotShare: number };
  readonly detectViews: boolean;
}

/** The app-monitoring service: the plugin `CorvennaMonitoring` of the native project. */
export abstract class MonitoringKit {
  abstract start(options: MonitoringOptions): Promise<void>;
  abstract stop(): Promise<void>;
}

export class BrowserMonitoringKit extends MonitoringKit {
  private readonly device = inject(BrowserDevice);

  override start = this.device.recorded('monitoring.start');
  override stop = this.device.recorded('monitoring.stop');
}
