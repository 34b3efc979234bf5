/*
 * Presents the advantages of a card and starts the way to one. A stored invitation, read once on
 * creation, decides the texts and what the button does. An invited member who already has a card
 * accepts the invitation on this very page, which then changes to GuestCardComponent. Everybody
 * else is sent to the document step of the wizard, with the flow set beforehand. The same
 * acceptance also starts without a press when the address asks for it.
 */
import { Component, inject, signal } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { AnalyticsService } from '../../../booking/analytics/analytics.service';
import { CardSaveService } from '../../../club-view/cards/card-save.service';
import { LoadingService } from '../../../core/messages/loading.service';
import { FlowDataService } from '../../../core/quayline/flow-data.service';
import { MemberCardsService } from '../../../core/quayline/member-cards.service';
import { CardKind } from '../../../core/quayline/card-kinds';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import { StorageService } from '../../../core/storage/storage.service';
import { StringUtils } from '../../../core/utilities/string-utils';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { InPlaceDirective } from '../../../ui-kit/in-place/in-place.directive';
import { SheetComponent } from '../../../ui-kit/sheet/sheet.component';
import { ownCardAdvantages } from '../../cards/advantages';
import { CardAdvantagesComponent } from '../../cards/card-advantages.component';
import { HeaderService } from '../../shell/header.service';
import { GuestCardComponent } from '../invitation/guest-card.component';
import { CardStep, stepAddress } from '../wizard/card-step';

/** What a card is good for, for members who have none, and for those whom another member has sent one. */
@Component({
  selector: 'corvenna-info-card',
  imports: [
    CardAdvantagesComponent,
    GuestCardComponent,
    IconComponent,
    InPlaceDirective,
    IonContent,
    SheetComponent,
    TranslatePipe,
  ],
  template: `
    @if (isAccepted()) {
      <app-guest-card
        appInPlace
        [heading]="texts + 'TITLE_ACTIVATION_QL' | translate: { name: inviter }"
        [inviter]="inviter"
      />
    } @else {
      <ion-content>
        <div class="page">
          <corvenna-icon class="ring large" name="corvenna-card" />
          @if (invited) {
            <h2 class="question">
              {{ texts + 'TITLE_ACTIVATION' | translate: { name: inviter } }}
            </h2>
          } @else {
            <!-- The name of the service is marked in it. -->
            <h2 class="question" [innerHTML]="texts + 'TITLE' | translate"></h2>
          }
          <ul class="card points">
            @for (row of rows; track row) {
              <li>
                <corvenna-icon name="corvenna-check-circle" />
                {{ texts + row | translate: { name: inviter } }}
              </li>
            }
          </ul>
          <button type="button" class="button text" (click)="explain(true)">
            {{ 'MANAGE_CARD.ADVANTAGE' | translate }}
            <corvenna-icon name="corvenna-info" />
          </button>
        </div>
      </ion-content>
      <footer class="foot">
        <button type="button" class="button" (click)="getCard()">
          {{
            'COMMON.BUTTONS.' + (invited ? 'ACTIVATE_YOUR_CARD' : 'GET_YOUR_CARD_NOW') | translate
          }}
        </button>
      </footer>
    }
    <corvenna-sheet
      [isOpen]="isExplained()"
      [heading]="'MANAGE_CARD.ADVANTAGE' | translate"
      [height]="1"
      (closed)="isExplained.set(false)"
    >
      <corvenna-card-advantages [advantages]="advantages" (understood)="explain(false)" />
    </corvenna-sheet>
  `,
})
export class InfoCardPage {
  private readonly analytics = inject(AnalyticsService);
  private readonly router = inject(Router);
  private readonly flow = inject(FlowDataService);
  private readonly cards = inject(MemberCardsService);
  private readonly saves = inject(CardSaveService);
  private readonly loading = inject(LoadingService);

  protected readonly texts = 'INFO_QUAY_LINE.';
  /** Only with the card at hand: an address alone invites nobody. */
  protected readonly invited = inject(StorageService).getDataInvitationCard();
  /**
   * Depends on the invitation above, as rows does, so the order of these fields matters. The name
   * goes into the translated rows and headings.
   */
  protected readonly inviter = StringUtils.personName(this.invited?.blockedUser ?? '');
  /**
   * Swaps the whole page for the guest's one. It turns true only after the acceptance has
   * delivered a value, and until then the button stays on screen.
   */
  protected readonly isAccepted = signal(false);
  /**
   * Only the last two rows differ for an invited member.
   */
  protected readonly rows = this.invited
    ? ['DESC_1', 'DESC_2', 'DESC_3_A', 'DESC_4_A']
    : ['DESC_1', 'DESC_2', 'DESC_3', 'DESC_4'];
  protected readonly advantages = ownCardAdvantages;
  protected readonly isExplained = signal(false);

  constructor() {
    inject(HeaderService).setTitle('INFO_QUAY_LINE.ADVANTAGES_QUAY_LINE');
    // The link of whoever has a card already has led here.
    const isWanted = inject(ActivatedRoute).snapshot.paramMap.get('quaylineEnabled') === 'true';
    // Both are needed: the parameter without a stored invitation changes nothing, and an
    // invitation without the parameter waits for the button.
    if (this.invited && isWanted) this.accept(this.invited);
  }

  /**
   * There are three outcomes. Invited with a card, the member accepts here; invited without one,
   * they enter the wizard as 'invitation'; not invited, they enter it as 'new-activation'. The
   * start is logged in each case.
   */
  protected getCard(): void {
    this.analytics.logInitSetupQuayline();
    if (this.invited && this.cards.hasCard()) {
      this.accept(this.invited);
      return;
    }
    // Set before navigating, because isNoInvitedStart takes a flow that is still null for a fresh
    // start of the app and sends an invited member to the home page.
    this.flow.setDataFlow(this.invited ? 'invitation' : 'new-activation');
    void this.router.navigateByUrl(stepAddress(CardKind.mine, CardStep.document));
  }

  /**
   * Logs both the opening and the closing by the button inside the sheet. When the sheet reports
   * itself closed, the template sets the signal directly and nothing is logged.
   */
  protected explain(isExplained: boolean): void {
    this.analytics.logSetupInfoQuayline();
    this.isExplained.set(isExplained);
  }

  /** The card service knows already who they are. */
  private accept(card: QuaylineCard): void {
    // Shared by the constructor and getCard(). The loading service accompanies the request, and
    // the page changes only in the subscription, so nothing is announced as accepted before the
    // answer.
    this.loading
      .during(this.saves.acceptInvitation(card))
      .subscribe(() => this.isAccepted.set(true));
  }
}
