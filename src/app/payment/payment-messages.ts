import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { firstValueFrom, map, type Observable, take, takeUntil } from 'rxjs';
import { NetworkService } from '../core/device/network.service';
import { serverText } from '../core/errors/server-text';
import { PopMessageService } from '../core/messages/pop-message.service';
import type { Payment, PaymentEnd, PaymentMessage } from './payment';

export const refusedCard: PaymentMessage = {
  title: 'CHECKOUT.PAYMENT.ERROR_MESSAGE.GENERAL_TITLE',
  text: 'CHECKOUT.PAYMENT.ERROR_MESSAGE.GENERAL_DESC_REJECTED',
};

export const failedPayment: PaymentMessage = {
  title: 'CHECKOUT.PAYMENT.ERROR_MESSAGE.GENERAL_TITLE',
  text: 'CHECKOUT.PAYMENT.ERROR_MESSAGE.GENERAL_DESC',
};

export const unexpectedError: PaymentMessage = {
  title: 'COMMON.MESSAGE_ERRORS.ERROR_1',
  text: 'COMMON.MESSAGE_ERRORS.ERROR_2',
};

export const unconfirmed: PaymentEnd & { state: 'unknown' } = {
  state: 'unknown',
  message: {
    title: 'CHECKOUT.PAYMENT.ERROR_MESSAGE.UNCONFIRMED_TITLE',
    text: 'CHECKOUT.PAYMENT.ERROR_MESSAGE.UNCONFIRMED_DESC',
  },
};

export const unused: PaymentEnd = { ...unconfirmed, isUnused: true };

/** Of a payment that was open when the traveller turned to something else. */
export const arrived = ({ localizador }: Pick<Payment, 'localizador'>): PaymentMessage => ({
  title: 'CHECKOUT.PAYMENT.ARRIVED_TITLE',
  text: 'CHECKOUT.PAYMENT.ARRIVED_DESC',
  values: { booking: localizador },
});

export function errorMessage(reason: string | undefined): PaymentMessage {
  return {
    title: 'COMMON.MESSAGE_ERRORS.ERROR_3',
    text: reason || 'COMMON.MESSAGE_ERRORS.ERROR_2',
  };
}

export const failureMessage = (error: unknown) => errorMessage(serverText(error));

/** Tells how a payment has ended, where there is anything to tell. */
@Service()
export class PaymentMessagesService {
  private readonly panel = inject(PopMessageService);
  private readonly translate = inject(TranslateService);
  private readonly network = inject(NetworkService);

  tell(message: PaymentMessage | undefined): void {
    if (!message) return;
    if (message.text === unexpectedError.text && this.network.tellsReason()) return;
    // A server's text is no key, and comes out as it is.
    const { text, title, values } = message;
    this.translate
      .get([text, title], values)
      .pipe(take(1))
      .subscribe((texts) => this.panel.open(texts[text], texts[title]));
  }

  /** Waits until it has been read: true, or false when `gone$` came first. */
  isRead(message: PaymentMessage, gone$: Observable<void>): Promise<boolean> {
    const read$ = this.panel.close$.pipe(
      map(() => true),
      takeUntil(gone$),
    );
    const isRead = firstValueFrom(read$, { defaultValue: false });
    this.tell(message);
    return isRead;
  }
}
