import { inject, Service } from '@angular/core';
import { LoyaltyService } from '../../core/club/loyalty.service';
import { memberAnswer } from '../../core/member/member-answer';
import { daysOf, MovementPeriod } from './movement-period';

/** The member's movements of points of the last year. */
@Service()
export class MemberMovementsService {
  private readonly club = inject(LoyaltyService);

  /** In the order of the club. */
  readonly movements = memberAnswer('the movements of points', () =>
    this.club.memberActivities(daysOf(MovementPeriod.last12)),
  );
}
