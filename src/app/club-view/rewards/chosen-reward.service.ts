import { Service } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { RewardProduct } from '../../core/club/rewards';
import { endsWithMember } from '../../core/member/ends-with-member';

export interface ChosenReward {
  readonly product: RewardProduct;
  readonly units: number;
}

/** What the member is about to buy with their points, for the page that asks for a code. */
@Service()
export class ChosenRewardService {
  private readonly choice = endsWithMember<ChosenReward | null>(null);
  readonly chosen = toSignal(this.choice, { requireSync: true });

  choose(chosen: ChosenReward): void {
    this.choice.next(chosen);
  }

  /** It is bought, or given up. */
  forget(): void {
    this.choice.next(null);
  }
}
