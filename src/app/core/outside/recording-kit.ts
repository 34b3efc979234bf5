/*
 * Declares how screen recording is started and stopped, with a browser version that only has
 * `BrowserDevice` record the calls.
 */
import { inject } from '@angular/core';
import { BrowserDevice } from '../device/browser-device';

/** The screen-recording service: the plugin `CorvennaRecording` of the native project. */
export abstract class RecordingKit {
  abstract start(options: { readonly projectKey: string }): Promise<void>;
  abstract stop(): Promise<void>;
}

export class BrowserRecordingKit extends RecordingKit {
  /**
   * Stays above the overrides: fields are initialized in order, and they use it.
   */
  private readonly device = inject(BrowserDevice);

  override start = this.device.recorded('recording.start');
  override stop = this.device.recorded('recording.stop');
}
