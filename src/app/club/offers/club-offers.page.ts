/*
 * Lists the club's offers as cards and opens one in a dialog. The first offers come with the
 * route's data, so the page itself requests nothing when it is created; after a pause it asks the
 * club again and replaces them. The cards are derived from the raw offers, so replacing those is
 * enough to redraw the list.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { switchMap } from 'rxjs';
import type { LoyaltyCommunication } from '../../core/club/communication';
import { LoyaltyService } from '../../core/club/loyalty.service';
import { afterPause } from '../../core/device/pause.service';
import { currentLanguage } from '../../core/language/current-language';
import { optional } from '../../core/utilities/streams';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { type ClubOfferItem, clubOfferItem } from './club-offer-item';
import { OfferModalComponent } from './offer-modal.component';
import { OffersCardComponent } from './offers-card.component';

/** What the club offers its members at the moment. */
@Component({
  selector: 'corvenna-club-offers',
  imports: [HeaderComponent, IonContent, OffersCardComponent, TranslatePipe],
  template: `
    <app-header
      [heading]="'OFFERS_PAGE.TITLE' | translate"
      [options]="{ buttons: { back: true, chat: true } }"
    />
    <ion-content>
      <div class="page">
        <h2>{{ 'OFFERS_PAGE.TITLE' | translate }}</h2>
        @for (offer of offers(); track $index) {
          <corvenna-offers-card
            [imgUrl]="offer.imageSrc"
            [title]="offer.title"
            [expiration]="offer.nDays"
            [buttonTitle]="'CLUB_OFFERS.BTN' | translate"
            (show)="onSeeOffer(offer)"
          />
        }
      </div>
    </ion-content>
  `,
})
export class ClubOffersPage {
  private readonly translate = inject(TranslateService);
  private readonly modals = inject(ModalService);

  /**
   * ClubOffersModule sets no data on its route. A route with an empty path inherits its parent's
   * data, so clubOffers has to be supplied there, as an array, because offers maps over it at
   * once.
   */
  private readonly told = signal<readonly LoyaltyCommunication[]>(
    inject(ActivatedRoute).snapshot.data['clubOffers'],
  );
  protected readonly offers = computed(() =>
    this.told().map((offer) => clubOfferItem(offer, currentLanguage(this.translate))),
  );

  constructor() {
    const club = inject(LoyaltyService);
    afterPause()
      .pipe(switchMap(() => club.getClubOffers().pipe(optional('the latest offers'))))
      .subscribe((offers) => this.told.set(offers));
  }

  protected onSeeOffer({ title, imageSrc, description, nDays }: ClubOfferItem): void {
    this.modals.show('white', {
      childComponent: OfferModalComponent,
      parameters: { title, imageSrc, text: description, expiration: nDays },
    });
  }
}
