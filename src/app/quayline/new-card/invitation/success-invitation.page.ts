/*
 * Shows GuestCardComponent for the card that has just been saved, with the inviter's name and the
 * residence bonus taken from it.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CardSaveService } from '../../../club-view/cards/card-save.service';
import { StringUtils } from '../../../core/utilities/string-utils';
import { HeaderService } from '../../shell/header.service';
import { GuestCardComponent } from './guest-card.component';

/** Ends the way on which a guest has accepted their first card. */
@Component({
  selector: 'corvenna-success-invitation',
  imports: [GuestCardComponent, TranslatePipe],
  template: `
    <app-guest-card
      [heading]="'PERSONALIZE.SUCCESS.TITLE' | translate"
      [inviter]="inviter"
      [isResident]="card.bonusResidence"
    />
  `,
})
export class SuccessInvitationPage {
  /**
   * Has to be there before the page is created, because the next field reads nameInvitation from
   * it at once. hasAcceptedCard checks for such a card.
   */
  protected readonly card = inject(CardSaveService).savedCard!;
  protected readonly inviter = StringUtils.personName(this.card.nameInvitation);

  constructor() {
    inject(HeaderService).setTitle('QUAYLINE_HEADERS.INVITATION');
  }
}
