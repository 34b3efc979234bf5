import { inject, Service } from '@angular/core';
import { LoyaltyService } from '../../core/club/loyalty.service';
import { memberAnswer } from '../../core/member/member-answer';

/** What the club's shop offers the member for their points. */
@Service()
export class RewardShopService {
  private readonly club = inject(LoyaltyService);

  readonly products = memberAnswer('the points shop', () =>
    this.club.getRewardSegments({ platform: 'web' }),
  );
}
