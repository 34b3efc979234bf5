import { Component, inject, signal } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { NotificationPhoneComponent } from '../../booking-view/whatsapp/notification-phone.component';
import { StringUtils } from '../../core/utilities/string-utils';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { BoardingDocumentsService } from './boarding-documents.service';
import type { CardsSelection } from '../../booking/check-in/boarding-pass-card';

/** The boarding pass from which the page was opened. */
export interface SharedBoardingCard {
  readonly localizador: string;
  /** Of the traveller. */
  readonly name: string;
  readonly tarjetaEmbarque: string;
  readonly travelType: CardsSelection;
}

const texts = 'SHARE_BOARDING_CARD.';

/** Takes boarding passes out of the app. */
@Component({
  selector: 'app-share-boarding-card',
  imports: [HeaderComponent, IconComponent, IonContent, TranslatePipe],
  template: `
    <app-header [heading]="texts + 'TITLE' | translate" />
    <ion-content>
      @if (shared(); as card) {
        <div class="page">
          <div class="card">
            <button type="button" class="row" (click)="shareWhatsApp(card)">
              <corvenna-icon name="corvenna-ship-service-whatsapp" />
              <span class="grow">{{ texts + 'BTN_0' | translate }}</span>
              <corvenna-icon name="corvenna-arrow-right" />
            </button>
            @if (documents.hasWallet) {
              <button
                type="button"
                class="row"
                (click)="documents.addToWallet(card.tarjetaEmbarque)"
              >
                <corvenna-icon name="corvenna-wallet" />
                <span class="grow">
                  {{ texts + 'BTN_1' | translate }} {{ nameOf(card.name) }}
                </span>
                <corvenna-icon name="corvenna-arrow-right" />
              </button>
            }
            <button
              type="button"
              class="row"
              (click)="documents.openPdf(card.localizador, card.travelType)"
            >
              <corvenna-icon name="corvenna-download" />
              <span class="grow">{{ texts + 'BTN_2' | translate }}</span>
              <corvenna-icon name="corvenna-arrow-right" />
            </button>
            <button
              type="button"
              class="row"
              (click)="documents.sharePdf(card.localizador, card.travelType)"
            >
              <corvenna-icon name="corvenna-share" />
              <span class="grow">{{ texts + 'BTN_4' | translate }}</span>
              <corvenna-icon name="corvenna-arrow-right" />
            </button>
          </div>
        </div>
      }
    </ion-content>
  `,
})
export class ShareBoardingCardPage implements ViewWillEnter {
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  protected readonly documents = inject(BoardingDocumentsService);

  protected readonly texts = texts;
  protected readonly nameOf = StringUtils.personName;
  protected readonly shared = signal<SharedBoardingCard | undefined>(undefined);

  ionViewWillEnter(): void {
    const shared: Partial<SharedBoardingCard> = history.state ?? {};
    // Without a card there is nothing to share: the other page knows what to show.
    if (shared.localizador) this.shared.set(shared as SharedBoardingCard);
    else void this.navigation.navigateRoot('/boarding-card', { animated: false });
  }

  protected shareWhatsApp({ localizador }: SharedBoardingCard): void {
    this.modals.show('white', {
      childComponent: NotificationPhoneComponent,
      parameters: { localizador },
    });
  }
}
