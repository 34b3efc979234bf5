import { Component, inject, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { AnalyticsService } from '../../../booking/analytics/analytics.service';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { SheetComponent } from '../../../ui-kit/sheet/sheet.component';
import { ownCardAdvantages } from '../../cards/advantages';
import { CardAdvantagesComponent } from '../../cards/card-advantages.component';
import { HeaderService } from '../../shell/header.service';

/** What a card is good for, for members who have none. */
@Component({
  selector: 'corvenna-info-card',
  imports: [
    CardAdvantagesComponent,
    IconComponent,
    IonContent,
    RouterLink,
    SheetComponent,
    TranslatePipe,
  ],
  template: `
    <ion-content>
      <div class="page">
        <corvenna-icon class="ring large" name="corvenna-card" />
        <!-- The name of the service is marked in it. -->
        <h2 class="question" [innerHTML]="texts + 'TITLE' | translate"></h2>
        <ul class="card points">
          @for (row of rows; track row) {
            <li>
              <corvenna-icon name="corvenna-check-circle" />
              {{ texts + row | translate }}
            </li>
          }
        </ul>
        <button type="button" class="button text" (click)="explain(true)">
          {{ 'MANAGE_CARD.ADVANTAGE' | translate }}
          <corvenna-icon name="corvenna-info" />
        </button>
      </div>
    </ion-content>
    <div class="foot">
      <a
        class="button"
        routerLink="/quay-line/manage-card/new-card/mine/first-one"
        (click)="analytics.logInitSetupQuayline()"
      >
        {{ 'COMMON.BUTTONS.GET_YOUR_CARD_NOW' | translate }}
      </a>
    </div>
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
  protected readonly analytics = inject(AnalyticsService);

  protected readonly texts = 'INFO_QUAY_LINE.';
  protected readonly rows = ['DESC_1', 'DESC_2', 'DESC_3', 'DESC_4'];
  protected readonly advantages = ownCardAdvantages;
  protected readonly isExplained = signal(false);

  constructor() {
    inject(HeaderService).setTitle('INFO_QUAY_LINE.ADVANTAGES_QUAY_LINE');
  }

  protected explain(isExplained: boolean): void {
    this.analytics.logSetupInfoQuayline();
    this.isExplained.set(isExplained);
  }
}
