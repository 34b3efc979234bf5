import { inject, Service, signal } from '@angular/core';
import { catchError, map, of, Subscription } from 'rxjs';
import { promotionConditions } from '../../../booking/planning/promotion-conditions';
import { PromotionService } from '../../../booking/planning/promotion.service';

/** Tells why a search with a promotion code finds nothing. */
@Service()
export class RefusedPromotionService {
  private readonly promotions = inject(PromotionService);

  private request = Subscription.EMPTY;

  readonly isOpen = signal(false);
  readonly conditions = signal('');

  explain(promoCode: string): void {
    this.cancel();
    this.request = this.promotions
      .getPromoCodeConditions(promoCode)
      .pipe(
        map(promotionConditions),
        // Without its conditions the code doesn't hold either, and the traveller has to know.
        catchError(() => of('')),
      )
      .subscribe((conditions) => {
        this.conditions.set(conditions);
        this.isOpen.set(true);
      });
  }

  cancel(): void {
    this.request.unsubscribe();
    this.isOpen.set(false);
  }
}
