/*
 * Loads the stored payment methods and shows them as a list to choose from, with a placeholder
 * meanwhile and a retry after a failure. The loaded list feeds `chosen`, and both together make
 * the rows; a tap writes to `chosen`, which marks the rows anew.
 */
import { booleanAttribute, Component, computed, inject, input, linkedSignal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import type { QuaylinePaymentMethod } from '../../core/quayline/payment-method';
import { PaymentsService } from '../../core/quayline/payments.service';
import { PlaceholderComponent } from '../../ui-kit/placeholder/placeholder.component';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';
import { PaymentMarksComponent } from '../cards/payment-marks.component';
import { SelectionListComponent } from '../cards/selection-list.component';
import { paymentRow } from './payment-rows';

/**
 * Which of the member's stored methods is to pay for a card. `choice.chosen()` tells it:
 *
 *     <app-payment-choice #choice label="FOR_MY.TITLE" />
 */
@Component({
  selector: 'app-payment-choice',
  imports: [
    LoadFailureComponent,
    PaymentMarksComponent,
    PlaceholderComponent,
    SelectionListComponent,
    TranslatePipe,
  ],
  template: `
    @if (rows(); as rows) {
      <corvenna-radio-button-list
        [label]="label() | translate"
        [list]="rows"
        (selectedOption)="chosen.set($event.data)"
      >
        <ng-template #mark let-row>
          <app-payment-marks [method]="row.data.paymentMethod" />
        </ng-template>
      </corvenna-radio-button-list>
      @if (!rows.length) {
        <p class="quiet">{{ 'ADD_METHOD_PAYMENT.TITLE_EMPTY' | translate }}</p>
      }
    } @else if (asked.error()) {
      <app-load-failure
        heading="ADD_METHOD_PAYMENT.FAILED"
        [isSmall]="true"
        (retried)="asked.reload()"
      />
    } @else {
      <app-placeholder shape="rows" />
    }
  `,
})
export class PaymentChoiceComponent {
  private readonly payments = inject(PaymentsService);

  /** A key, for screen readers. */
  readonly label = input.required<string>();
  /** One is marked to begin with: that of before, else the first. */
  readonly marksOne = input(false, { transform: booleanAttribute });
  /**
   * Compared by its id, so it needn't be the same object as the one in the loaded list.
   */
  readonly before = input<QuaylinePaymentMethod>();

  protected readonly asked = rxResource({ stream: () => this.payments.getPaymentMethods() });
  /**
   * With the ids 3203 and 3204 loaded, a `before` of 3204 gives the second method, and one that is
   * no longer stored gives the first. An empty list, or `marksOne` not set, gives undefined. A tap
   * overrides this until an input or the loaded list changes; then it is worked out again.
   */
  readonly chosen = linkedSignal(() => {
    const methods = this.marksOne() && this.asked.hasValue() ? this.asked.value() : [];
    const before = this.before()?.quaylinePaymentId;
    return methods.find(({ quaylinePaymentId: id }) => id === before) ?? methods.at(0);
  });
  protected readonly rows = computed(() => {
    // Reading `value()` after a failed load would throw. Undefined sends the template on to the
    // failure or the placeholder, while an empty list still counts as loaded and shows the text
    // for no methods.
    if (!this.asked.hasValue()) return undefined;
    return this.asked
      .value()
      .map((method) => ({ ...paymentRow(method), selected: method === this.chosen() }));
  });
}
