import { inject, Service } from '@angular/core';
import { StorageKey } from '../core/storage/storage-keys';
import { StorageService } from '../core/storage/storage.service';
import {
  type PaidFor,
  type Payment,
  type PaymentState,
  subjectOf,
  type Transaction,
} from './payment';

/** A payment for which money may have moved. Wallets have nothing by which they can be asked for it. */
export interface OpenPayment extends Pick<Transaction, 'hub' | 'completedAt'> {
  readonly payment: Payment;
  readonly openedAt: number;
  /** Earlier versions of the app didn't keep it. */
  readonly state?: PaymentState;
}

/** By then whoever has paid for nothing has seen it on their account, and asked for it. */
const LIFETIME = 60 * 24 * 60 * 60 * 1000;

/** Keeps open payments on the device: phones end an app while its owner is in that of a bank. */
@Service()
export class OpenPaymentsService {
  private readonly storage = inject(StorageService);

  async read(): Promise<readonly OpenPayment[]> {
    return (await this.storage.getList<OpenPayment>(StorageKey.openPayments)).filter(isOpen);
  }

  keep(open: OpenPayment): Promise<void> {
    return this.write(open.payment, [open]);
  }

  drop(payment: PaidFor): Promise<void> {
    return this.write(payment, []);
  }

  private write(payment: PaidFor, open: readonly OpenPayment[]): Promise<void> {
    const subject = subjectOf(payment);
    return (
      this.storage
        .changeList<OpenPayment>(StorageKey.openPayments, (kept) => [
          ...kept.filter((one) => isOpen(one) && subjectOf(one.payment) !== subject),
          ...open,
        ])
        // A full device is no reason not to pay.
        .catch((error: unknown) => console.warn('An open payment could not be kept', error))
    );
  }
}

/** Trips with a card are asked for until they are settled, however long that takes. */
const isOpen = ({ openedAt, payment }: OpenPayment) =>
  payment.cardTrips !== undefined || Date.now() - openedAt < LIFETIME;
