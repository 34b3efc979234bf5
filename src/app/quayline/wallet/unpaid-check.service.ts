import { inject, Injectable, injectAsync, signal } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { UserCardsService } from '../../core/quayline/user-cards.service';
import { StorageService } from '../../core/storage/storage.service';

/** Whether a trip with one of the member's cards is still to be paid: until then none of them boards anybody. */
@Injectable()
export class UnpaidCheckService {
  private readonly cards = inject(UserCardsService);
  private readonly storage = inject(StorageService);
  private readonly payments = injectAsync(() =>
    import('../../payment/payment.service').then((m) => m.PaymentService),
  );

  private readonly unpaid = signal(this.storage.getUnpaid() === true);
  readonly isUnpaid = this.unpaid.asReadonly();

  async run(): Promise<void> {
    // What was paid the company may not have heard yet.
    await (await this.payments()).settleTrips();
    const { hasPaymentError } = await firstValueFrom(this.cards.getDispoQR());
    this.storage.setUnpaid(hasPaymentError);
    this.unpaid.set(hasPaymentError);
  }
}
