import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { stepsOf } from '../../club-view/challenges/challenge';
import { ChallengeSummaryComponent } from '../../club-view/challenges/challenge-summary.component';
import type { LoyaltyCommunication } from '../../core/club/communication';
import { ChallengeTimesComponent } from './challenge-times.component';

/** A challenge that is still to be met. All of the card can be tapped. */
@Component({
  selector: 'app-incomplete-challenge-card',
  imports: [ChallengeSummaryComponent, ChallengeTimesComponent, TranslatePipe],
  template: `
    <button type="button" class="card" (click)="opened.emit()">
      <span class="badge good">{{ 'MY_ACCOUNT.CHALLENGES_PAGE.NEW' | translate }}</span>
      <app-challenge-summary [challenge]="challenge()">
        @if (isRepeated()) {
          <app-challenge-times [challenge]="challenge()" />
        }
      </app-challenge-summary>
    </button>
  `,
  styleUrl: './challenge-card.scss',
})
export class IncompleteChallengeCardComponent {
  readonly challenge = input.required<LoyaltyCommunication>();
  readonly opened = output();

  /** Of steps it is enough to see how many are done. */
  protected readonly isRepeated = computed(() => !stepsOf(this.challenge()));
}
