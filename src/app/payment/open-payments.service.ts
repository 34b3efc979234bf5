import { inject, Service } from '@angular/core';
import { StorageKey } from '../core/storage/storage-keys';
import { StorageService } from '../core/storage/storage.service';
import type { HubTransaction } from './hub/transaction';
import type { Payment } from './payment';

/** A payment for which money may have moved. */
interface OpenPayment {
  readonly payment: Payment;
  /** Where it can be asked for; wallets have nothing of the kind. */
  readonly hub?: HubTransaction;
  readonly openedAt: number;
}

/** By then the company has given the places of an unpaid booking to others. */
const LIFETIME = 3 * 24 * 60 * 60 * 1000;

/** Keeps open payments on the device: phones end an app while its owner is in that of a bank. */
@Service()
export class OpenPaymentsService {
  private readonly storage = inject(StorageService);

  async read(): Promise<readonly OpenPayment[]> {
    return (await this.storage.getList<OpenPayment>(StorageKey.openPayments)).filter(isOpen);
  }

  keep(open: OpenPayment): Promise<void> {
    return this.write(open.payment.localizador, [open]);
  }

  drop(localizador: string): Promise<void> {
    return this.write(localizador, []);
  }

  private write(localizador: string, open: readonly OpenPayment[]): Promise<void> {
    return (
      this.storage
        .changeList<OpenPayment>(StorageKey.openPayments, (kept) => [
          ...kept.filter((one) => isOpen(one) && one.payment.localizador !== localizador),
          ...open,
        ])
        // A full device is no reason not to pay.
        .catch((error: unknown) => console.warn('An open payment could not be kept', error))
    );
  }
}

const isOpen = ({ openedAt }: OpenPayment) => Date.now() - openedAt < LIFETIME;
