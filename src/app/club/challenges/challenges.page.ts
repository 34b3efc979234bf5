/*
 * Shows the challenges of a member in two lists, pending ones first, and opens the details of a
 * tapped one in a dialog. The lists belong to a service: the page asks for a refresh and then just
 * reads the signals, so nothing is copied here. A placeholder stands in while there is neither a
 * value nor a failure. After a failure the notice appears above whatever lists are still held, and
 * the trophy notice is left for the case that both lists are empty.
 */
import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { ChallengeDetailsComponent } from '../../club-view/challenges/challenge-details.component';
import { MemberChallengesService } from '../../club-view/challenges/member-challenges.service';
import type { LoyaltyCommunication } from '../../core/club/communication';
import { afterPause } from '../../core/device/pause.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { PlaceholderComponent } from '../../ui-kit/placeholder/placeholder.component';
import { MarkedPipe } from '../../ui-kit/punctuation/marked.pipe';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';
import { WarningComponent } from '../../ui-kit/warning/warning.component';
import { ChallengeCompletedComponent } from './challenge-completed.component';
import { CompleteChallengeCardComponent } from './complete-challenge-card.component';
import { IncompleteChallengeCardComponent } from './incomplete-challenge-card.component';

/** What earns the member extra points, and what they have earned with it. */
@Component({
  selector: 'app-challenges',
  imports: [
    CompleteChallengeCardComponent,
    HeaderComponent,
    IncompleteChallengeCardComponent,
    IonContent,
    LoadFailureComponent,
    MarkedPipe,
    PlaceholderComponent,
    TranslatePipe,
    WarningComponent,
  ],
  template: `
    <app-header [heading]="'MY_ACCOUNT.CHALLENGES' | translate" />
    <ion-content>
      <div class="page">
        @if (challenges.hasFailed()) {
          <app-load-failure
            heading="MY_ACCOUNT.CHALLENGES_PAGE.FAILED"
            [isSmall]="challenges.value() !== null"
            (retried)="challenges.refresh()"
          />
        }
        @if (challenges.value(); as lists) {
          @if (lists.incompleted.length) {
            <h2>{{ texts + 'PENDING_CHALLENGES' | translate }}</h2>
            <p class="quiet">
              <strong>{{ texts + 'GAIN_EXTRA' | translate }}</strong>
              {{ texts + 'COMPLETING' | translate }}
            </p>
            @for (challenge of lists.incompleted; track challenge.communication_id) {
              <app-incomplete-challenge-card
                [challenge]="challenge"
                (opened)="openDetailsChallengeModal(challenge)"
              />
            }
          }
          @if (lists.completed.length) {
            <h2>{{ texts + 'ACHIEVED_CHALLENGES' | translate }}</h2>
            <p class="quiet">
              <strong>
                {{ texts + 'CONGRATULATIONS' | translate }} {{ name() | marked: '!' }}
              </strong>
              {{ texts + 'REWARDS' | translate }}
            </p>
            @for (challenge of lists.completed; track challenge.communication_id) {
              <app-complete-challenge-card
                [challenge]="challenge"
                (opened)="openDetailsChallengeCompletedModal(challenge)"
              />
            }
          } @else if (!lists.incompleted.length) {
            <app-warning icon="corvenna-trophy" [heading]="texts + 'NO_CHALLENGES' | translate" />
          }
        } @else if (!challenges.hasFailed()) {
          <app-placeholder shape="trips" [count]="3" />
        }
      </div>
    </ion-content>
  `,
})
export class ChallengesPage implements ViewWillEnter {
  private readonly modals = inject(ModalService);
  /**
   * Failure and value are read apart, so both can be on screen at once. The template tests the
   * value against null to make the failure notice small, so "nothing yet" has to be null and not
   * undefined.
   */
  protected readonly challenges = inject(MemberChallengesService).challenges;

  /**
   * The dot at the end is part of the key: with 'GAIN_EXTRA' it gives
   * 'MY_ACCOUNT.CHALLENGES_PAGE.GAIN_EXTRA'.
   */
  protected readonly texts = 'MY_ACCOUNT.CHALLENGES_PAGE.';
  protected readonly name = inject(UserDataPersService).firstName;

  constructor() {
    // Coming back to the app with this page open is no navigation, so Ionic does not call
    // ionViewWillEnter then.
    afterPause().subscribe(() => this.challenges.refresh());
  }

  /**
   * Ionic may keep a page alive and show it again without a new constructor call. This hook runs
   * on the first entry too, which is why the constructor does not refresh by itself.
   */
  ionViewWillEnter(): void {
    this.challenges.refresh();
  }

  protected openDetailsChallengeModal(challenge: LoyaltyCommunication): void {
    this.modals.show('white', {
      childComponent: ChallengeDetailsComponent,
      parameters: { challenge },
    });
  }

  /**
   * Takes the same type as the method for pending challenges, so the compiler would not notice if
   * the template mixed up the two.
   */
  protected openDetailsChallengeCompletedModal(challenge: LoyaltyCommunication): void {
    this.modals.show('white', {
      childComponent: ChallengeCompletedComponent,
      parameters: { challenge },
    });
  }
}
