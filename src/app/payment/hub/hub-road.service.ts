import { inject, Service } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { PaymentResultCode } from '../../booking/codes/booking-codes';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { BrowserService } from '../../core/device/browser.service';
import { DeviceService } from '../../core/device/device.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { BookingConfirmationService } from '../booking-confirmation.service';
import type { Payment, PaymentEnd, PaymentRoad, Transaction } from '../payment';
import { errorMessage, refusedCard, unconfirmed, unused } from '../payment-messages';
import { ConexflowService } from './conexflow.service';
import type { HubTransaction, PaymentTransaction, PayMode } from './transaction';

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
    const created = await firstValueFrom(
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
    return type === 'V3' ? this.newer(payment, created) : this.older(payment, created);
  }

  /** A payment of an earlier run of the app. Its page is gone, what came of it is still known. */
  find(payment: Payment, hub: HubTransaction): Transaction {
    const isNewer = hub.type === 'V3';
    return {
      hub,
      open: async () => false,
      read: () =>
        isNewer
          ? this.newerResult(payment, hub.transactionId)
          : this.olderResult(payment, hub.transactionId),
    };
  }

  /** The hub itself tells the company what was paid. */
  private newer(payment: Payment, { transactionId, url }: PaymentTransaction): Transaction {
    const page = pageToPay(url);
    const booking = `/${payment.localizador}/${this.device.getPlatformByDefault()}`;
    let hasSucceeded = false;
    return {
      canReopen: true,
      hub: { transactionId, type: 'V3' },
      open: async () => {
        const result = await this.browser.visit(page, ({ url: reached }) => {
          const [, end] = pathOf(reached).split('/paymenthub/v3/transactionresult/');
          const isOurs = reached.endsWith(`&hostedCheckoutId=${transactionId}`);
          return isOurs && end?.includes(booking) ? end.split('/')[0] : undefined;
        });
        hasSucceeded ||= result === 'ok';
        return result !== undefined;
      },
      read: () => this.newerResult(payment, transactionId, hasSucceeded),
    };
  }

  private async newerResult(
    { cardTrips }: Payment,
    transactionId: string,
    hasSucceeded = false,
  ): Promise<PaymentEnd> {
    const asked = this.hub.getTransactionResult(transactionId, 'V3', cardTrips !== undefined);
    const result = await firstValueFrom(asked);
    if (result.error || result.errorCode) {
      return { state: 'refused', message: refusedCard, isFinal: true };
    }
    // Nothing is wrong either with a payment that nobody has made yet.
    const isPaid = hasSucceeded || result.cardNumber;
    return isPaid ? { state: 'paid', cardNumber: result.cardNumber ?? '' } : unused;
  }

  /** The company hears from the app what was paid. */
  private older(payment: Payment, created: PaymentTransaction): Transaction {
    const { transactionId, paymentTypesResponse } = created;
    const cards = paymentTypesResponse?.paymentTypes.find(({ name }) => name === 'EcomBankCard');
    const page = pageToPay(cards?.url);
    return {
      canReopen: true,
      hub: { transactionId, type: 'V2' },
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
    if (!result.resultCode) return unconfirmed;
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

/** Without a page nobody can pay: better to know before it is opened. */
function pageToPay(url: string | undefined): string {
  if (!url) throw new Error('The payment hub has given no page');
  return url;
}

/** The query may hold other addresses, such as the one to return to. */
const pathOf = (url: string) => url.split('?')[0];
