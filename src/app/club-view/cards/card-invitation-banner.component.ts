import { Component, inject, input } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { AnalyticsService } from '../../booking/analytics/analytics.service';
import { FlowDataService } from '../../core/quayline/flow-data.service';

/** Tells a member without a card what one is good for, or who has sent them one. */
@Component({
  selector: 'corvenna-banner-info-quay-line',
  imports: [TranslatePipe],
  template: `
    <img src="assets/images/Logo.svg" alt="Corvenna" />
    <h2>
      {{
        texts + (invitation() ? 'TITLE_INVITATION' : 'TITLE') | translate: { name: invitation() }
      }}
    </h2>
    <p class="quiet">
      {{ texts + 'DESCRIPTION_1' | translate }}
      <strong>{{ texts + 'DESCRIPTION_2' | translate }}</strong>
      {{ texts + 'DESCRIPTION_3' | translate }}
    </p>
    <button type="button" id="get-your-cards" class="button second" (click)="getYourCard()">
      {{
        'COMMON.BUTTONS.' + (invitation() ? 'ACTIVATE_YOUR_CARD' : 'DISCOVER_HOW_WORK') | translate
      }}
    </button>
  `,
  styles: `
    :host {
      display: grid;
      gap: 8px;
      padding: 16px;
    }

    img {
      block-size: 24px;
    }

    .button {
      margin-block-start: 6px;
    }
  `,
  host: { class: 'card' },
})
export class CardInvitationBannerComponent {
  private readonly analytics = inject(AnalyticsService);
  private readonly flow = inject(FlowDataService);
  private readonly navigation = inject(NavController);

  /** The name of who has sent a card. */
  readonly invitation = input('');

  protected readonly texts = 'NEXT_TRIP_PAGE.BANNER.QUAY_LINE_INFO.';

  protected getYourCard(): void {
    this.analytics.logFirstStartQuayline();
    this.flow.setDataFlow('new-activation');
    void this.navigation.navigateRoot('/quay-line/manage-card/info');
  }
}
