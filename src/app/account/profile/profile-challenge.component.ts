/*
 * A button that wraps the short summary of a challenge and opens its details in a modal. The
 * challenge comes in through the required input and goes out as a modal parameter, so summary and
 * details start from the same record.
 */
import { Component, inject, input } from '@angular/core';
import { ChallengeDetailsComponent } from '../../club-view/challenges/challenge-details.component';
import { ChallengeSummaryComponent } from '../../club-view/challenges/challenge-summary.component';
import type { LoyaltyCommunication } from '../../core/club/communication';
import { ModalService } from '../../ui-kit/dialog/modal.service';

/** What the club gives for a complete profile. */
@Component({
  selector: 'app-personal-data-points',
  imports: [ChallengeSummaryComponent],
  template: `
    <button type="button" (click)="openDetailsChallengeModal()">
      <app-challenge-summary [challenge]="challenge()" />
    </button>
  `,
  styles: `
    button {
      inline-size: 100%;
      padding: 16px;
      border: 0;
      background: none;
      text-align: start;
    }
  `,
})
export class ProfileChallengeComponent {
  private readonly modals = inject(ModalService);

  readonly challenge = input.required<LoyaltyCommunication>();

  protected openDetailsChallengeModal(): void {
    // The input is read at the click, so the modal gets the record that the summary shows then, as
    // a plain value and not as a signal.
    this.modals.show('white', {
      childComponent: ChallengeDetailsComponent,
      parameters: { challenge: this.challenge() },
    });
  }
}
