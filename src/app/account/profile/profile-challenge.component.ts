import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { daysLeft } from '../../club-view/challenges/challenge';
import { ChallengeDetailsComponent } from '../../club-view/challenges/challenge-details.component';
import { ChallengeProgressComponent } from '../../club-view/challenges/challenge-progress.component';
import type { LoyaltyCommunication } from '../../core/club/communication';
import { inLanguage } from '../../core/club/texts';
import { currentLanguage } from '../../core/language/current-language';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { SafePipe } from '../../ui-kit/rich-text/safe.pipe';

/** What the club gives for a complete profile. */
@Component({
  selector: 'app-personal-data-points',
  imports: [ChallengeProgressComponent, SafePipe, TranslatePipe],
  template: `
    <button type="button" (click)="openDetailsChallengeModal()">
      <span [innerHTML]="title() | safe: 'html'"></span>
      <span class="small quiet">
        {{ 'MY_ACCOUNT.CHALLENGES_PAGE.EXPIRY_ON' | translate }}
        <strong>{{ days() }} {{ 'COUPONS.COUPONS_PENDING.TEXT.TEXT_2' | translate }}</strong>
      </span>
      <app-challenge-progress [challenge]="challenge()" />
    </button>
  `,
  styles: `
    button {
      display: grid;
      gap: 8px;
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
  private readonly language = currentLanguage(inject(TranslateService));

  readonly challenge = input.required<LoyaltyCommunication>();

  protected readonly title = computed(() =>
    inLanguage(this.challenge().content.item_ld, this.language, 'es'),
  );
  protected readonly days = computed(() => daysLeft(this.challenge()));

  protected openDetailsChallengeModal(): void {
    this.modals.show('white', {
      childComponent: ChallengeDetailsComponent,
      parameters: { challenge: this.challenge() },
    });
  }
}
