/*
 * Shows the answers collected for the other adult's card in four blocks, each with a way to change
 * it, and a button to create the card. A change goes through `wizard.correct`, which remembers the
 * present answers and opens that step; the wizard then comes back here with either the new answers
 * or the remembered ones. The page keeps no copy of its own and reads the wizard's choices.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { AnalyticsService } from '../../../booking/analytics/analytics.service';
import { CardPaymentComponent } from '../../cards/card-payment.component';
import { DetailsCardComponent } from '../../cards/details-card.component';
import { HolderDetailsComponent } from '../../cards/holder-details.component';
import { CardStep } from '../wizard/card-step';
import { AdultCardWizard } from './adult-wizard';

/** All that was told of another adult's card, to be corrected or sent. */
@Component({
  selector: 'corvenna-adult-summary',
  imports: [
    CardPaymentComponent,
    DetailsCardComponent,
    HolderDetailsComponent,
    IonContent,
    TranslatePipe,
  ],
  template: `
    <ion-content>
      <div class="page">
        <h2 class="question">{{ texts + 'TITLE' | translate }}</h2>
        <p class="quiet">{{ texts + 'DESCRIPTION_CHILD' | translate }}</p>
        @if (adult(); as adult) {
          <app-details-card
            [heading]="texts + 'PERSONAL_DATA'"
            (modified)="wizard.correct(steps.adult)"
          >
            <app-holder-details [holder]="adult" [isMember]="false" />
          </app-details-card>
          <app-details-card
            [heading]="texts + 'METHOD_PAY'"
            (modified)="wizard.correct(steps.payment)"
          >
            @if (adult.paymentMethod; as method) {
              <app-card-payment class="strong" [method]="method" />
            }
          </app-details-card>
          <app-details-card
            [heading]="texts + 'DETAIL_CARD'"
            (modified)="wizard.correct(steps.alias)"
          >
            <p class="price-row">
              {{ texts + 'ALIAS' | translate }} <strong>{{ adult.aliasCard }}</strong>
            </p>
          </app-details-card>
          <app-details-card
            [heading]="texts + 'EMAIL_INVITATTION'"
            (modified)="wizard.correct(steps.email)"
          >
            <p>{{ adult.email }}</p>
          </app-details-card>
        }
      </div>
    </ion-content>
    <footer class="foot">
      <button type="button" class="button" (click)="create()">
        {{ texts + 'CREATE_CARD_BUTTON' | translate }}
      </button>
    </footer>
  `,
})
export class AdultSummaryPage {
  /**
   * Injected as AdultCardWizard rather than the base CardWizard, because `correct` is declared on
   * this subclass.
   */
  protected readonly wizard = inject(AdultCardWizard);
  private readonly analytics = inject(AnalyticsService);

  protected readonly steps = CardStep;
  protected readonly texts = 'FOR_OTHER_ADULT.SUMMARY.';
  /**
   * Undefined until `data$` emits, and until then the template leaves out the blocks.
   */
  protected readonly adult = toSignal(this.wizard.choices.data$);

  protected create(): void {
    this.analytics.logPersonalDataConfirmedQuayline();
    // By the time the summary is shown, `mayOpen` has put the flow back to `for-other`, so this
    // takes the inherited way on instead of opening the summary again.
    this.wizard.goOn();
  }
}
