import { DestroyRef, inject, Injectable, injectAsync, signal } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { ConfirmChangesComponent } from '../../../booking-view/change-notices/confirm-changes.component';
import { UserCardsService } from '../../../core/quayline/user-cards.service';
import { StorageService } from '../../../core/storage/storage.service';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import type { UnpaidEnd } from './unpaid-trips.component';

/** Sees to it that trips with the member's cards are paid: until then no card boards anybody. */
@Injectable()
export class UnpaidCheckService {
  private readonly cards = inject(UserCardsService);
  private readonly storage = inject(StorageService);
  private readonly modals = inject(ModalService);
  private readonly page = inject(DestroyRef);
  // The codes don't wait for any of this.
  private readonly payments = injectAsync(() =>
    import('../../../payment/payment.service').then((m) => m.PaymentService),
  );

  private readonly unpaid = signal(this.storage.getUnpaid() === true);
  readonly isUnpaid = this.unpaid.asReadonly();

  /** False when the member doesn't want to pay what is due. */
  async run(): Promise<boolean> {
    const isUnpaid = (await this.hasPaymentError()) && (await this.owesAnything());
    this.tell(isUnpaid);
    if (!isUnpaid || this.page.destroyed) return true;
    const end = await this.takePayment();
    if (!end) return false;
    this.tell(false);
    if (end === 'nothing due') return true;
    this.modals.show('white', { childComponent: ConfirmChangesComponent });
    // Where it didn't get through at once.
    await (await this.payments()).settleTrips();
    return true;
  }

  /** Without an answer what was known holds. Its dialog says so, and tries again. */
  private async hasPaymentError(): Promise<boolean> {
    try {
      return (await firstValueFrom(this.cards.getDispoQR())).hasPaymentError;
    } catch (error) {
      if (this.isUnpaid()) return true;
      throw error;
    }
  }

  /**
   * Nobody is asked for what they have paid here, also when the list of what is due doesn't come. Where
   * nothing was paid here the dialog asks for it again.
   */
  private async owesAnything(): Promise<boolean> {
    const payments = await this.payments();
    return payments.unpaidTrips().then(
      (trips) => trips.length > 0,
      () => !payments.hasPaidTrips(),
    );
  }

  private tell(isUnpaid: boolean): void {
    this.storage.setUnpaid(isUnpaid);
    this.unpaid.set(isUnpaid);
  }

  private async takePayment(): Promise<UnpaidEnd> {
    const { UnpaidTripsComponent } = await import('./unpaid-trips.component');
    const end$ = this.modals.show('white', { childComponent: UnpaidTripsComponent });
    return firstValueFrom(end$, { defaultValue: undefined });
  }
}
