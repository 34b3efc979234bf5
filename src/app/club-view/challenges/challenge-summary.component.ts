/*
 * Shows the text, the days left and, where there is something to count, the progress of one
 * challenge. What the parent puts inside stands between the expiry and the bar.
 */
import { Component, computed, input } from '@angular/core';
import type { LoyaltyCommunication } from '../../core/club/communication';
import { toldByClub } from '../../core/club/told-by-club';
import { SafePipe } from '../../ui-kit/rich-text/safe.pipe';
import { ExpiryComponent } from '../expiry.component';
import { daysLeft, progressOf } from './challenge';
import { ChallengeProgressComponent } from './challenge-progress.component';

/** What a challenge is about, how long it lasts and how far the member has come. Stands within a button. */
@Component({
  selector: 'app-challenge-summary',
  imports: [ChallengeProgressComponent, ExpiryComponent, SafePipe],
  template: `
    <span [innerHTML]="told(challenge().content.item_ld) | safe: 'html'"></span>
    <app-expiry text="MY_ACCOUNT.CHALLENGES_PAGE.EXPIRY_ON" [days]="days()" />
    <ng-content />
    @if (progress().total) {
      <app-challenge-progress [challenge]="challenge()" />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 10px;
    }
  `,
})
export class ChallengeSummaryComponent {
  readonly challenge = input.required<LoyaltyCommunication>();

  protected readonly told = toldByClub();
  /**
   * 0 both for a challenge that has ended and for one without an end time.
   */
  protected readonly days = computed(() => daysLeft(this.challenge()));
  /**
   * Read here only for its total, which decides whether the bar is shown; the bar counts again
   * from the same challenge.
   */
  protected readonly progress = computed(() => progressOf(this.challenge()));
}
