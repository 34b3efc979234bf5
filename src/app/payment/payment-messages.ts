import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { firstValueFrom, map, type Observable, take, takeUntil } from 'rxjs';
import { buysSeats } from '../booking/check-in/seat-products';
import { NetworkService } from '../core/device/network.service';
import { serverText } from '../core/errors/server-text';
import { PopMessageService } from '../core/messages/pop-message.service';
import { timeOf } from '../core/utilities/company-time';
import { DateUtils } from '../core/utilities/date-utils';
import { ModalService } from '../ui-kit/dialog/modal.service';
import { RenderPricePipe } from '../ui-kit/price/render-price.pipe';
import { PayAgainComponent } from './pay-again.component';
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

/** Somebody may have paid while the app was closed, and nobody will ever say so. */
export const unheard: PaymentMessage = {
  title: 'CHECKOUT.PAYMENT.ERROR_MESSAGE.UNCONFIRMED_TITLE',
  text: 'CHECKOUT.PAYMENT.ERROR_MESSAGE.UNCONFIRMED_CHANGE_DESC',
};

/** The money was taken, and the company has still to confirm what it was for. */
export const unbooked: PaymentEnd = {
  state: 'unknown',
  isCharged: true,
  message: {
    title: 'CHECKOUT.PAYMENT.ERROR_MESSAGE.UNCONFIRMED_BOOKING_TITLE',
    text: 'CHECKOUT.PAYMENT.ERROR_MESSAGE.UNCONFIRMED_BOOKING_DESC',
  },
};

/** The money was taken, and the change that it was for can't be booked any more. */
export const inVain: PaymentEnd = {
  state: 'in vain',
  message: {
    title: 'RESERVATION_DATA.TEXTS.TEXT_17',
    text: 'CHECKOUT.PAYMENT.ARRIVED_IN_VAIN',
  },
};

/** As far as anybody can tell but the company's books, which don't know of card trips. */
export const unused: typeof unconfirmed = { ...unconfirmed, isUnused: true };

/** Of a payment that was open when the traveller turned to something else. */
export const arrived = ({ localizador, importe, change }: Payment): PaymentMessage => ({
  title: 'CHECKOUT.PAYMENT.ARRIVED_TITLE',
  text: `CHECKOUT.PAYMENT.ARRIVED_${change ? (buysSeats(change) ? 'SEATS' : 'CHANGE') : 'DESC'}`,
  values: { booking: localizador, amount: new RenderPricePipe().transform(importe) },
});

/** By which the company's support finds a payment, and its owner knows it again. */
export function detailsOf({
  payment: { localizador, importe },
  openedAt,
}: {
  readonly payment: Payment;
  readonly openedAt: number;
}) {
  const moment = new Date(openedAt);
  return {
    booking: localizador,
    amount: new RenderPricePipe().transform(importe),
    time: `${DateUtils.companyDay(moment)}, ${timeOf(moment)}`,
  };
}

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
  private readonly modals = inject(ModalService);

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

  /** Whether to pay beside a payment that may still arrive, of which the traveller reads first. */
  isPaidAgain(details: ReturnType<typeof detailsOf>): Promise<boolean> {
    const options = { childComponent: PayAgainComponent, parameters: { details } };
    const answer$ = this.modals.show('internalWhite', options);
    return firstValueFrom(answer$.pipe(map(({ accepted }) => accepted)));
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
