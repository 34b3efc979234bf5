import { inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { BrowserDevice } from './browser-device';

/**
 * Hands over the message that an Android phone finds to be meant for this app, without the right to
 * read any other: the plugin `CorvennaSmsReader` of the native project.
 */
export abstract class SmsReader {
  /** What such a message has to end with. */
  abstract getAppHash(): Promise<{ readonly hash: string }>;
  /** The next one. The phone watches for five minutes, and fails then. */
  abstract nextMessage(): Promise<{ readonly text: string }>;
}

/** `corvennaDevice.receiveSms('Code: 123456')` in the console. */
export class BrowserSmsReader extends SmsReader {
  private readonly device = inject(BrowserDevice);

  async getAppHash(): Promise<{ readonly hash: string }> {
    return { hash: 'FA+9qCX9VSu' };
  }

  async nextMessage(): Promise<{ readonly text: string }> {
    return { text: await firstValueFrom(this.device.messages$) };
  }
}
