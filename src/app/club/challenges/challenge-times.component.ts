/*
 * Shows a trophy beside the number of times that a challenge was met, using what timesOf() makes
 * of the communication.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { LoyaltyCommunication } from '../../core/club/communication';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { timesOf } from '../../club-view/challenges/challenge-lists';

/** How often the member has met a challenge. */
@Component({
  selector: 'app-challenge-times',
  imports: [IconComponent, TranslatePipe],
  template: `
    <corvenna-icon name="corvenna-trophy" />
    <span>
      {{ texts + 'GOT' | translate }}
      <strong>
        {{ times().text }} {{ texts + (times().isPlural ? 'TIMES' : 'TIME') | translate }}
      </strong>
    </span>
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 6px;
      font-size: 0.88rem;
    }

    corvenna-icon {
      inline-size: 20px;
      block-size: 20px;
      color: var(--ok);
    }
  `,
})
export class ChallengeTimesComponent {
  readonly challenge = input.required<LoyaltyCommunication>();

  protected readonly texts = 'COMMON.MODALS.MODAL_DETAILS_CHALLENGE.';
  /**
   * Number and plural come from the same result, so the template can't pair a new number with an
   * old word. It is worked out again when the challenge changes.
   */
  protected readonly times = computed(() => timesOf(this.challenge()));
}
