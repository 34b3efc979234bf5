import { inject, Service } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { LoyaltyService } from '../../core/club/loyalty.service';
import type { RewardProduct } from '../../core/club/rewards';
import { RecordGone } from '../../core/errors/record-gone';
import { memberAnswer } from '../../core/member/member-answer';
import { pointsOf } from './reward';

/** What the club's shop offers the member for their points. */
@Service()
export class RewardShopService {
  private readonly club = inject(LoyaltyService);

  readonly products = memberAnswer('the points shop', () =>
    this.club.getRewardSegments({ platform: 'web' }),
  );

  /** What one of it costs now: it may have been on screen for long. */
  price({ what_cd }: RewardProduct): Observable<number> {
    return this.products.load().pipe(
      map((products) => {
        const product = products.find((one) => one.what_cd === what_cd);
        const points = product && pointsOf(product);
        if (points === undefined) throw new RecordGone();
        return points;
      }),
    );
  }
}
