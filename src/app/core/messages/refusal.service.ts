import { inject, Service } from '@angular/core';
import { serverText } from '../errors/server-text';
import { PopMessageService } from './pop-message.service';

/** Tells in a server's own words why it refuses something. */
@Service()
export class RefusalService {
  private readonly messages = inject(PopMessageService);

  /** A failure without such words goes on to the app's general message. */
  tell(error: unknown): void {
    const reason = serverText(error);
    if (!reason) throw error;
    this.messages.open(reason, 'COMMON.MESSAGE_ERRORS.ERROR_3');
  }
}
