import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { LoadingService } from '../core/messages/loading.service';

/** What the overlay says while something is booked or paid. */
export const PaymentConstants = {
  creating: 'CHECKOUT.PAYMENT.TEXT.LOADING_1',
  updating: 'CHECKOUT.PAYMENT.TEXT.LOADING_5',
  loadingPays: 'CHECKOUT.PAYMENT.TEXT.LOADING_6',
  checkingPay: 'CHECKOUT.PAYMENT.TEXT.LOADING_7',
  confirming: 'CHECKOUT.PAYMENT.TEXT.LOADING_8',
} as const;
type PaymentStep = (typeof PaymentConstants)[keyof typeof PaymentConstants];

/** Tells which step is under way. Nobody can leave it: every step ends by itself. */
@Service()
export class PaymentOverlayService {
  private readonly loading = inject(LoadingService);
  private readonly translate = inject(TranslateService);

  show(step: PaymentStep): void {
    // An overlay that is there keeps its text unless it is given back first.
    this.loading.closeLoading();
    this.loading.holdLoading(this.translate.instant(step));
  }

  close(): void {
    this.loading.closeLoading();
  }
}
