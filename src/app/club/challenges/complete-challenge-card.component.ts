/*
 * Draws one finished challenge as a single button with an icon, the club's text as markup and the
 * times of the challenge. It opens nothing itself: a tap is passed to the parent.
 */
import { Component, input, output } from '@angular/core';
import type { LoyaltyCommunication } from '../../core/club/communication';
import { toldByClub } from '../../core/club/told-by-club';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { SafePipe } from '../../ui-kit/rich-text/safe.pipe';
import { ChallengeTimesComponent } from './challenge-times.component';

/** A challenge that the member has met, or that is over. All of the card can be tapped. */
@Component({
  selector: 'app-complete-challenge-card',
  imports: [ChallengeTimesComponent, IconComponent, SafePipe],
  template: `
    <button type="button" class="card done" (click)="opened.emit()">
      <corvenna-icon class="ring" name="corvenna-completed-challenge" />
      <span>
        <span [innerHTML]="told(challenge().content.item_ld) | safe: 'html'"></span>
        <app-challenge-times [challenge]="challenge()" />
      </span>
    </button>
  `,
  styleUrl: './challenge-card.scss',
})
export class CompleteChallengeCardComponent {
  readonly challenge = input.required<LoyaltyCommunication>();
  /**
   * Carries no challenge, because the parent already has it from its own loop.
   */
  readonly opened = output();

  /**
   * A function, made once for each card, that the template applies to item_ld before the result
   * goes through the pipe into innerHTML.
   */
  protected readonly told = toldByClub();
}
