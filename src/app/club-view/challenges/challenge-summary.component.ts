import { Component, computed, inject, input } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { LoyaltyCommunication } from '../../core/club/communication';
import { inLanguage } from '../../core/club/texts';
import { currentLanguage } from '../../core/language/current-language';
import { SafePipe } from '../../ui-kit/rich-text/safe.pipe';
import { ExpiryComponent } from '../expiry.component';
import { daysLeft, progressOf } from './challenge';
import { ChallengeProgressComponent } from './challenge-progress.component';

/** What a challenge is about, how long it lasts and how far the member has come. Stands within a button. */
@Component({
  selector: 'app-challenge-summary',
  imports: [ChallengeProgressComponent, ExpiryComponent, SafePipe],
  template: `
    <span [innerHTML]="title() | safe: 'html'"></span>
    <app-expiry text="MY_ACCOUNT.CHALLENGES_PAGE.EXPIRY_ON" [value]="days()" />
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
  private readonly translate = inject(TranslateService);

  readonly challenge = input.required<LoyaltyCommunication>();

  protected readonly title = computed(() =>
    inLanguage(this.challenge().content.item_ld, currentLanguage(this.translate), 'es'),
  );
  protected readonly days = computed(
    () =>
      `${daysLeft(this.challenge())} ${this.translate.instant('COUPONS.COUPONS_PENDING.TEXT.TEXT_2')}`,
  );
  protected readonly progress = computed(() => progressOf(this.challenge()));
}
