import { inject } from '@angular/core';
import { BrowserDevice } from '../device/browser-device';

/** The screen-recording service: the plugin `CorvennaRecording` of the native project. */
export abstract class RecordingKit {
  abstract start(options: { readonly projectKey: string }): Promise<void>;
}

export class BrowserRecordingKit extends RecordingKit {
  override start = inject(BrowserDevice).recorded('recording.start');
}
