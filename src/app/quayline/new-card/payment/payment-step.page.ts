/*
 * Lets the member pick a payment method as one step of a card wizard. The choice component holds
 * the selection and the template reads it through its reference: the button stays disabled until
 * something is chosen, then hands the choice to goOn, which stores it with the wizard's choices.
 * Adding another method leaves for a different page and passes the current address along.
 */
import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { AnalyticsService } from '../../../booking/analytics/analytics.service';
import type { QuaylinePaymentMethod } from '../../../core/quayline/payment-method';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { PaymentChoiceComponent } from '../../payment-methods/payment-choice.component';
import { NavigationService } from '../../shell/navigation.service';
import { CardWizard } from '../wizard/card-wizard';

/** What pays for the trips with the new card. */
@Component({
  selector: 'corvenna-payment-methods-list',
  imports: [IconComponent, IonContent, PaymentChoiceComponent, TranslatePipe],
  template: `
    <ion-content>
      <div class="page">
        <h2 class="question">{{ 'FOR_MY.TITLE' | translate }}</h2>
        <p class="quiet">{{ 'FOR_MY.DESCRIPTION' | translate }}</p>
        <app-payment-choice #choice label="FOR_MY.TITLE" marksOne [before]="before" />
        <button type="button" class="button text" (click)="addMethod()">
          <corvenna-icon name="corvenna-add-rounded" />
          {{ 'FOR_MY.ADD_OTHER_METHOD' | translate }}
        </button>
      </div>
    </ion-content>
    <footer class="foot">
      <button
        type="button"
        class="button"
        [disabled]="!choice.chosen()"
        (click)="goOn(choice.chosen()!)"
      >
        {{ 'NEXT_TRIP_PAGE.BUTTONS.BUTTON_CONTINUE' | translate }}
      </button>
    </footer>
  `,
})
export class PaymentStepPage {
  private readonly wizard = inject(CardWizard);
  private readonly navigation = inject(NavigationService);
  private readonly router = inject(Router);
  private readonly analytics = inject(AnalyticsService);

  /**
   * Read once when the page is created, so it doesn't follow later changes of the choices.
   * Undefined while the wizard has no choices yet.
   */
  protected readonly before = this.wizard.choices.data?.paymentMethod;

  constructor() {
    this.analytics.logAvailablePaymentMethodsQuayline();
  }

  /**
   * The template may assert that chosen() is there because the button is disabled without it. The
   * method is stored before the wizard moves, so that the next step finds it.
   */
  protected goOn(paymentMethod: QuaylinePaymentMethod): void {
    this.wizard.choices.set({ paymentMethod });
    this.wizard.goOn();
  }

  protected addMethod(): void {
    this.analytics.logAddPaymentQuayline();
    this.navigation.addPaymentMethod(this.router.url);
  }
}
