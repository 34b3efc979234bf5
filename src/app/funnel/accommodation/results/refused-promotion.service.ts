import { inject, Service, signal } from '@angular/core';
import { catchError, of, Subscription } from 'rxjs';
import { PromotionCheckService } from '../../../booking/planning/promotion-check.service';

/** Tells why a search with a promotion code finds nothing. */
@Service()
export class RefusedPromotionService {
  private readonly promotions = inject(PromotionCheckService);

  private request = Subscription.EMPTY;

  readonly isOpen = signal(false);
  readonly conditions = signal('');

  /** Takes the code as it was typed. */
  explain(promoCodeValue: string): void {
    this.cancel();
    this.request = this.promotions
      .getConditions(promoCodeValue)
      // Without its conditions the code doesn't hold either, and the traveller has to know.
      .pipe(catchError(() => of('')))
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
