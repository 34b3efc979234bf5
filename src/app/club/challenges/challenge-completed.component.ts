/*
 * Presents a challenge that was met: its description, instructions, steps and a bar that is fixed
 * at 100 percent. Every text of the club passes through told() before it is shown, and what is
 * derived from the challenge is computed anew when the input changes. The button to the voucher
 * appears only if the challenge's clickLink yields an address.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { repeatedOf, stepsOf } from '../../club-view/challenges/challenge';
import { ChallengeStepsComponent } from '../../club-view/challenges/challenge-steps.component';
import { ProgressBarComponent } from '../../club-view/challenges/progress-bar.component';
import type { LoyaltyCommunication } from '../../core/club/communication';
import { toldByClub } from '../../core/club/told-by-club';
import { CompanyLinkService } from '../../core/links/company-link.service';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { plainText } from '../../ui-kit/rich-text/clean-html';
import { SafePipe } from '../../ui-kit/rich-text/safe.pipe';

/** What was done for a challenge, and the way to the voucher that it has brought. */
@Component({
  selector: 'app-details-challenge-completed-modal',
  imports: [
    ChallengeStepsComponent,
    DialogComponent,
    IconComponent,
    ProgressBarComponent,
    SafePipe,
    TranslatePipe,
  ],
  template: `
    <corvenna-dialog
      icon="corvenna-completed-challenge"
      [heading]="texts + 'HEADER' | translate"
      (closed)="close({})"
    >
      <div [innerHTML]="told(challenge().content.item_ld) | safe: 'html'"></div>
      <p class="quiet">{{ instructions() }}</p>
      <ul class="points">
        <li>
          <corvenna-icon name="corvenna-ticket-food" />
          <span>{{ texts + 'WIN_COUPON' | translate }}</span>
        </li>
      </ul>
      <p class="times">
        <app-progress-bar [percentage]="100" [label]="'MY_ACCOUNT.CHALLENGES' | translate" />
        <strong>{{ times() }}</strong>
      </p>
      <app-challenge-steps [challenge]="challenge()" />
      <ng-container actions>
        @if (link(); as link) {
          <button type="button" class="button" (click)="links.open(link)">
            {{ texts + 'SEE_COUPON' | translate }}
          </button>
        }
      </ng-container>
    </corvenna-dialog>
  `,
  styles: `
    .times {
      display: flex;
      align-items: center;
      gap: 12px;
    }

    app-progress-bar {
      flex: 1;
    }
  `,
})
export class ChallengeCompletedComponent extends ModalBase<object> {
  protected readonly links = inject(CompanyLinkService);

  /**
   * Reading it before it is set throws. The values below are computed signals, which don't run
   * until the template asks for them, and by then it is there.
   */
  readonly challenge = input.required<LoyaltyCommunication>();

  protected readonly texts = 'COMMON.MODALS.MODAL_DETAILS_CHALLENGE.';
  protected readonly told = toldByClub();
  /**
   * The template prints this as text and not as markup, so tags have to be removed first. Missing
   * instructions become an empty string.
   */
  protected readonly instructions = computed(() =>
    plainText(this.told(this.challenge().content.instructions)?.mobile ?? ''),
  );
  /** It stands among the achieved, so it was met once at least. */
  protected readonly times = computed(() => {
    // The steps' counts win; those of a repeated challenge serve only where there are no steps.
    const met = stepsOf(this.challenge()) ?? repeatedOf(this.challenge());
    // Zero, null, undefined and anything that isn't a number become 1. Counts of 2 and 5 give
    // '2/5', 0 and 3 give '1/3', and a challenge without any counts gives '1/1'.
    const atLeastOne = (count: unknown) => Number(count) || 1;
    return `${atLeastOne(met?.accomplishment_quantity)}/${atLeastOne(met?.max_accomplishment_quantity)}`;
  });
  /**
   * Without an address the template leaves the button out.
   */
  protected readonly link = computed(() =>
    this.links.addressOf(this.told(this.challenge().content.clickLink)),
  );
}
