import { computed, inject, Service } from '@angular/core';
import { filter, forkJoin, map, type Observable } from 'rxjs';
import { LoyaltyConstant } from '../../core/club/club-codes';
import { LoyaltyService } from '../../core/club/loyalty.service';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { memberAnswer } from '../../core/member/member-answer';
import { isKept, newestOf } from './coupon';
import {
  advantageEntry,
  couponEntry,
  type CouponListEntry,
  entriesToActivate,
  entriesToUseNow,
  isAdvantage,
  oldEntries,
} from './coupon-list';

/** Where the club tells of its partners' advantages. */
const ADVANTAGES = 19;

/** The member's vouchers, and what partners offer them. */
@Service()
export class MemberCouponsService {
  private readonly club = inject(LoyaltyService);
  private readonly trees = inject(AppConfigurationService).get('shop');

  private readonly answer = memberAnswer('the vouchers', () =>
    forkJoin({
      coupons: this.club
        .getAssignsCodes()
        .pipe(map((all) => all.filter((coupon) => isKept(coupon, this.trees)))),
      advantages: this.club
        .customerList({ channelId: LoyaltyConstant.channelId, location: ADVANTAGES })
        .pipe(map((all) => all.filter(isAdvantage))),
    }),
  );

  /** Each null as long as nobody knows. */
  readonly toUseNow = computed(() => {
    const answer = this.answer.value();
    return answer && entriesToUseNow(answer.coupons, answer.advantages, this.trees);
  });
  readonly toActivate = computed(() => {
    const answer = this.answer.value();
    return answer && entriesToActivate(answer.coupons, this.trees);
  });
  readonly old = computed(() => {
    const answer = this.answer.value();
    return answer && oldEntries(answer.coupons, answer.advantages, this.trees);
  });
  readonly hasFailed = this.answer.hasFailed;

  constructor() {
    // Points buy vouchers, and so does the activation of a present.
    this.club.pointsMoved$
      .pipe(filter(() => this.answer.value() !== null))
      .subscribe(() => this.refresh());
  }

  refresh(): void {
    this.answer.refresh();
  }

  /** What the member has just got for a product of the shop: a voucher, or an advantage of a partner. */
  newest(code: string): Observable<CouponListEntry | undefined> {
    return this.answer.load().pipe(
      map(({ coupons, advantages }) => {
        const coupon = newestOf(code, coupons);
        if (coupon) return couponEntry(coupon, 'active', this.trees);
        const advantage = advantages.find((one) => one.communication_id === Number(code));
        return advantage && advantageEntry(advantage);
      }),
    );
  }
}
