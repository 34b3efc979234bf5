/*
 * Lists the steps of a challenge with an icon for each and, beside a finished one, the day it was
 * done. The rows are computed from the input, and a challenge without rows shows neither heading
 * nor list. Rows are tracked by position, since a repeated step gives several with the same name.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { LoyaltyCommunication } from '../../core/club/communication';
import { toldByClub } from '../../core/club/told-by-club';
import { DateUtils } from '../../core/utilities/date-utils';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { stepListOf } from './challenge';

/** What the member has done for a challenge, when, and what they still have to do. */
@Component({
  selector: 'app-challenge-steps',
  imports: [IconComponent, TranslatePipe],
  template: `
    @if (steps().length) {
      <h3>{{ 'COMMON.MODALS.MODAL_DETAILS_CHALLENGE.DETAILS' | translate }}</h3>
      <ul>
        @for (step of steps(); track $index) {
          <li class="answer" [class.chosen]="step.isDone">
            <corvenna-icon [name]="step.isDone ? 'corvenna-check-blue' : 'corvenna-clock'" />
            <span>{{ told(step.name) }}</span>
            @if (step.isDone) {
              <span class="small quiet">{{ dayOf(step.doneAt) }}</span>
            }
          </li>
        }
      </ul>
    }
  `,
  styles: `
    :host {
      display: contents;
    }

    ul {
      display: grid;
      gap: 8px;
      margin: 0;
      padding: 0;
      list-style: none;
    }

    li {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: 0 12px;
    }

    span:first-of-type {
      flex: 1;
    }

    .small {
      margin-inline-start: auto;
    }

    corvenna-icon {
      color: var(--sea);
    }
  `,
})
export class ChallengeStepsComponent {
  readonly challenge = input.required<LoyaltyCommunication>();

  protected readonly told = toldByClub();
  /**
   * Steps of the first group come first, then one row per repetition: 2 done of 5 gives five rows,
   * the first two done.
   */
  protected readonly steps = computed(() => stepListOf(this.challenge()));

  /**
   * The template asks only for steps that are done, yet the moment can still be undefined where
   * the history has no entry for that step.
   */
  protected dayOf(moment: string | undefined): string | null {
    return DateUtils.companyDay(moment);
  }
}
