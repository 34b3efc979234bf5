import { inject, Service } from '@angular/core';
import { LoyaltyService } from '../../core/club/loyalty.service';
import { memberAnswer } from '../../core/member/member-answer';

/** What the club's shop offers the member for their points. */
@Service()
export class RewardShopService {
  private readonly club = inject(LoyaltyService);

  private readonly answer = memberAnswer('the points shop', () =>
    this.club.getRewardSegments({ platform: 'web' }),
  );
  /** Null as long as nobody knows. */
  readonly products = this.answer.value;
  readonly hasFailed = this.answer.hasFailed;

  refresh(): void {
    this.answer.refresh();
  }
}
