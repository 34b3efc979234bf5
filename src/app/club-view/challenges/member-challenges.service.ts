/*
 * Asks the club for the member's active communications and gives them both whole and sorted by
 * challengeLists.
 */
import { inject, Service } from '@angular/core';
import { map } from 'rxjs';
import { LoyaltyConstant } from '../../core/club/club-codes';
import { EVERYTHING } from '../../core/club/communication';
import { LoyaltyService } from '../../core/club/loyalty.service';
import { memberAnswer } from '../../core/member/member-answer';
import { challengeLists } from './challenge-lists';

/** What the club challenges the member to. */
@Service()
export class MemberChallengesService {
  private readonly club = inject(LoyaltyService);

  /**
   * The keys written after EVERYTHING win over its own of the same name, and a list named all
   * would likewise replace the whole answer.
   */
  readonly challenges = memberAnswer('the challenges', () =>
    this.club
      .customerList({
        ...EVERYTHING,
        channelId: LoyaltyConstant.channelId,
        location: LoyaltyConstant.locationId,
        show: 'ACTIVE',
      })
      .pipe(map((all) => ({ all, ...challengeLists(all) }))),
  );
}
