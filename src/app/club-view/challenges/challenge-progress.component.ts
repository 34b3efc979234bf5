/*
 * Turns the counts that progressOf finds in a challenge into a share for the bar and a written
 * fraction, so both follow the same input signal.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { LoyaltyCommunication } from '../../core/club/communication';
import { progressOf } from './challenge';
import { ProgressBarComponent } from './progress-bar.component';

/** How much of a challenge is done, as a bar and as "1/4". */
@Component({
  selector: 'app-challenge-progress',
  imports: [ProgressBarComponent, TranslatePipe],
  template: `
    <app-progress-bar [percentage]="percentage()" [label]="'MY_ACCOUNT.CHALLENGES' | translate" />
    <strong>{{ progress().done }}/{{ progress().total }}</strong>
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 12px;
    }

    app-progress-bar {
      flex: 1;
    }
  `,
})
export class ChallengeProgressComponent {
  readonly challenge = input.required<LoyaltyCommunication>();

  protected readonly progress = computed(() => progressOf(this.challenge()));
  protected readonly percentage = computed(() => {
    const { done, total } = this.progress();
    // One of four gives 25. A challenge that counts nothing has a total of 0 and gets 0 here
    // instead of NaN; 6 of 5 gives 120, which the bar itself cuts to 100.
    return total ? (100 * done) / total : 0;
  });
}
