import { inject, Service } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { PaymentMethodCode, PaymentResultCode } from '../../booking/codes/booking-codes';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { BrowserService } from '../../core/device/browser.service';
import { DeviceService } from '../../core/device/device.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { BookingConfirmationService } from '../booking-confirmation.service';
import {
  note,
  type Payment,
  type PaymentEnd,
  type PaymentRoad,
  type Transaction,
} from '../payment';
import { errorMessage, refusedCard, unconfirmed, unused } from '../payment-messages';
import { ConexflowService } from './conexflow.service';
import type { HubTransaction, PayMode } from './transaction';

/** Cards, PayPal and Apple Pay: the traveller pays on a page of the payment hub. */
@Service()
export class HubRoad implements PaymentRoad {
  private readonly hub = inject(ConexflowService);
  private readonly browser = inject(BrowserService);
  private readonly device = inject(DeviceService);
  private readonly reservations = inject(ReservationPersService);
  private readonly members = inject(UserDataPersService);
  private readonly confirmation = inject(BookingConfirmationService);

  async ask(payment: Payment): Promise<Transaction> {
    const { localizador, importe, method, cardTrips, checkout } = payment;
    const mode = await firstValueFrom(this.hub.getPayMode());
    // Only the checkout minds a protocol that it doesn't know.
    const type = (checkout || mode === 'V3' ? mode : 'V2') as PayMode;
    const [holder] = this.reservations.reservationTripActual.ida.checkout.passengers;
    const payer = cardTrips ? this.members.userData.userData.numDoc : holder?.documentId;
    const { transactionId, url, paymentTypesResponse } = await firstValueFrom(
      this.hub.createTransaction({
        type,
        merchantTransactionId: `BOOKING-APP-${localizador}`,
        transactionAmount: importe,
        localizador,
        paymentMethodValue: method,
        nifUser: payer ?? null,
        isQuayline: cardTrips !== undefined,
        isVeldrun: checkout?.isVeldrun,
      }),
    );
    const cards = paymentTypesResponse?.paymentTypes.find(({ name }) => name === 'EcomBankCard');
    const page = type === 'V3' ? url : cards?.url;
    // Without a page nobody can pay, nor know whether it was: better now than once it is opened.
    if (!page || !transactionId) throw new Error('The payment hub has given no page');
    return this.find(payment, { transactionId, type, page });
  }

  /** Also a payment of an earlier run of the app. */
  find(payment: Payment, hub: HubTransaction): Transaction {
    return hub.type === 'V3' ? this.newer(payment, hub) : this.older(payment, hub);
  }

  /** The hub itself tells the company what was paid. */
  private newer(payment: Payment, kept: HubTransaction): Transaction {
    const { transactionId, page } = kept;
    const booking = `/${payment.localizador}/${this.device.getPlatformByDefault()}`;
    let hub = kept;
    return {
      get canReopen() {
        return hub.hasSucceeded === undefined;
      },
      get hub() {
        return hub;
      },
      open: async () => {
        const result = await this.browser.visit(page, ({ url: reached }) => {
          const [, end] = pathOf(reached).split('/paymenthub/v3/transactionresult/');
          const isOurs = reached.endsWith(`&hostedCheckoutId=${transactionId}`);
          return isOurs && end?.includes(booking) ? end.split('/')[0] : undefined;
        });
        if (result) hub = { ...hub, hasSucceeded: result === 'ok' };
        return result !== undefined;
      },
      read: () => this.newerResult(payment, hub),
    };
  }

  private async newerResult(
    payment: Payment,
    { transactionId, hasSucceeded }: HubTransaction,
  ): Promise<PaymentEnd> {
    const { cardTrips, method } = payment;
    const asked = this.hub.getTransactionResult(transactionId, 'V3', cardTrips !== undefined);
    const result = await firstValueFrom(asked).catch((error: unknown) => {
      // Whatever it says, a server in trouble knows nothing of the payment. Its page may have told.
      if (hasSucceeded !== false) throw error;
      note(error);
      return undefined;
    });
    const hasCode = Boolean(result?.error || result?.errorCode);
    if (!hasCode && (hasSucceeded || result?.cardNumber)) {
      return { state: 'paid', cardNumber: result?.cardNumber ?? '' };
    }
    if (hasCode || hasSucceeded === false) {
      return { state: 'refused', message: refusedCard, isFinal: true };
    }
    // Nothing is wrong either with a payment that nobody has made yet. One by PayPal looks the same when
    // it is made.
    return method === PaymentMethodCode.creditCard ? { ...unused, isSure: true } : unused;
  }

  /** The company hears from the app what was paid. */
  private older(payment: Payment, hub: HubTransaction): Transaction {
    const { transactionId, page } = hub;
    return {
      canReopen: true,
      hub,
      open: async () => {
        const hasEnded = await this.browser.visit(page, ({ url: reached }) => {
          const isResult = pathOf(reached).includes('/api/paymenthub/transactionresult');
          return (isResult && reached.endsWith(`transactionId=${transactionId}`)) || undefined;
        });
        return hasEnded === true;
      },
      read: () => this.olderResult(payment, transactionId),
    };
  }

  private async olderResult(payment: Payment, transactionId: string): Promise<PaymentEnd> {
    const result = await firstValueFrom(this.hub.getTransactionResult(transactionId, 'V2'));
    if (!result.resultCode) return { ...unconfirmed, isSure: true };
    const { cardNumber = '', ncError, ncErrorPlus } = result.ecomBankCardResultInfo ?? {};
    if (result.resultCode === PaymentResultCode.zero) {
      return this.confirmation.confirm(payment, transactionId, 'V2', cardNumber);
    }
    return {
      state: 'refused',
      message: errorMessage([ncError, ncErrorPlus].filter(Boolean).join(': ')),
      isFinal: result.resultCode === PaymentResultCode.five,
    };
  }
}

/** The query may hold other addresses, such as the one to return to. */
const pathOf = (url: string) => url.split('?')[0];
