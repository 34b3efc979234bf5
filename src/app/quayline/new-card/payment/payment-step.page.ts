import { Component, computed, inject } from '@angular/core';
import { rxResource, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { AnalyticsService } from '../../../booking/analytics/analytics.service';
import { FlowDataService } from '../../../core/quayline/flow-data.service';
import type { QuaylinePaymentMethod } from '../../../core/quayline/payment-method';
import { PaymentsService } from '../../../core/quayline/payments.service';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { PlaceholderComponent } from '../../../ui-kit/placeholder/placeholder.component';
import { LoadFailureComponent } from '../../../ui-kit/warning/load-failure.component';
import { PaymentMarksComponent } from '../../cards/payment-marks.component';
import { SelectionListComponent } from '../../cards/selection-list.component';
import { paymentRow } from '../../payment-methods/payment-rows';
import { CardWizard } from '../wizard/card-wizard';

/** What pays for the trips with the new card. */
@Component({
  selector: 'corvenna-payment-methods-list',
  imports: [
    IconComponent,
    IonContent,
    LoadFailureComponent,
    PaymentMarksComponent,
    PlaceholderComponent,
    SelectionListComponent,
    TranslatePipe,
  ],
  template: `
    <ion-content>
      <div class="page">
        <h2 class="question">{{ 'FOR_MY.TITLE' | translate }}</h2>
        <p class="quiet">{{ 'FOR_MY.DESCRIPTION' | translate }}</p>
        @if (rows(); as rows) {
          <corvenna-radio-button-list
            [label]="'FOR_MY.TITLE' | translate"
            [list]="rows"
            (selectedOption)="choose($event.data)"
          >
            <ng-template #mark let-row>
              <app-payment-marks [method]="row.data.paymentMethod" />
            </ng-template>
          </corvenna-radio-button-list>
          @if (!rows.length) {
            <p>{{ 'ADD_METHOD_PAYMENT.TITLE_EMPTY' | translate }}</p>
          }
        } @else if (asked.error()) {
          <app-load-failure heading="ADD_METHOD_PAYMENT.FAILED" (retried)="asked.reload()" />
        } @else {
          <app-placeholder shape="rows" />
        }
        <button type="button" class="button text" (click)="addMethod()">
          <corvenna-icon name="corvenna-add-rounded" />
          {{ 'FOR_MY.ADD_OTHER_METHOD' | translate }}
        </button>
      </div>
    </ion-content>
    <footer class="foot">
      <button type="button" class="button" [disabled]="!chosen()" (click)="goOn()">
        {{ 'NEXT_TRIP_PAGE.BUTTONS.BUTTON_CONTINUE' | translate }}
      </button>
    </footer>
  `,
})
export class PaymentStepPage {
  private readonly wizard = inject(CardWizard);
  private readonly payments = inject(PaymentsService);
  private readonly flows = inject(FlowDataService);
  private readonly router = inject(Router);
  private readonly analytics = inject(AnalyticsService);

  private readonly choices = toSignal(this.wizard.choices.data$);
  protected readonly asked = rxResource({ stream: () => this.payments.getPaymentMethods() });
  /** What was chosen before, else the first. */
  protected readonly chosen = computed(() => {
    const methods = this.asked.hasValue() ? this.asked.value() : [];
    const before = this.choices()?.paymentMethod?.quaylinePaymentId;
    return methods.find(({ quaylinePaymentId }) => quaylinePaymentId === before) ?? methods.at(0);
  });
  protected readonly rows = computed(() => {
    if (!this.asked.hasValue()) return undefined;
    return this.asked.value().map((method) => ({
      ...paymentRow(method),
      selected: method === this.chosen(),
    }));
  });

  constructor() {
    this.analytics.logAvailablePaymentMethodsQuayline();
  }

  protected choose(paymentMethod: QuaylinePaymentMethod): void {
    this.wizard.choices.set({ paymentMethod });
  }

  protected goOn(): void {
    this.choose(this.chosen()!);
    this.wizard.goOn();
  }

  /** The payment pages lead back here by the flow. */
  protected addMethod(): void {
    this.analytics.logAddPaymentQuayline();
    const flow = this.flows.syncGetDataFlow() ?? '';
    this.flows.setDataFlow(
      flow.replace(/^(for-[a-z]+|new-activation).*?(-modify)?$/, '$1-add-payment$2'),
    );
    void this.router.navigateByUrl('/quay-line/payment-methods/select');
  }
}
