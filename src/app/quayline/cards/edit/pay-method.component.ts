import { Component, computed, inject, input, signal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { CardSaveService } from '../../../club-view/cards/card-save.service';
import { LoadingService } from '../../../core/messages/loading.service';
import type { QuaylinePaymentMethod } from '../../../core/quayline/payment-method';
import { PaymentsService } from '../../../core/quayline/payments.service';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { PlaceholderComponent } from '../../../ui-kit/placeholder/placeholder.component';
import { LoadFailureComponent } from '../../../ui-kit/warning/load-failure.component';
import { paymentRow } from '../../payment-methods/payment-rows';
import { PaymentMarksComponent } from '../payment-marks.component';
import { SelectionListComponent } from '../selection-list.component';

/** Lets another stored method pay for a card. It closes when that is saved, or to register a new one. */
@Component({
  selector: 'corvenna-pay-method',
  imports: [
    DialogComponent,
    IconComponent,
    LoadFailureComponent,
    PaymentMarksComponent,
    PlaceholderComponent,
    SelectionListComponent,
    TranslatePipe,
  ],
  template: `
    <corvenna-dialog
      [heading]="'CARD_QR.TITLE_PAY_METHOD' | translate"
      (closed)="close('unchanged')"
    >
      @if (asked.error()) {
        <app-load-failure
          heading="ADD_METHOD_PAYMENT.FAILED"
          [isSmall]="true"
          (retried)="asked.reload()"
        />
      } @else if (rows(); as rows) {
        <corvenna-radio-button-list
          [label]="'CARD_QR.TITLE_PAY_METHOD' | translate"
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
      } @else {
        <app-placeholder shape="rows" />
      }
      <ng-container actions>
        <button type="button" class="button" [disabled]="!chosen()" (click)="save(chosen()!)">
          {{ 'COMMON.BUTTONS.CONFIRM_CHANGES' | translate }}
        </button>
        <button type="button" class="button text" (click)="close('new method')">
          <corvenna-icon name="corvenna-add-rounded" />
          {{ 'FOR_MY.ADD_METHOD' | translate }}
        </button>
      </ng-container>
    </corvenna-dialog>
  `,
})
export class PayMethodComponent extends ModalBase<'changed' | 'new method' | 'unchanged'> {
  private readonly payments = inject(PaymentsService);
  private readonly cards = inject(CardSaveService);
  private readonly loading = inject(LoadingService);

  readonly card = input.required<QuaylineCard>();

  protected readonly asked = rxResource({ stream: () => this.payments.getPaymentMethods() });
  /** None is marked: the card keeps what it has until another is chosen. */
  protected readonly rows = computed(
    () =>
      this.asked.hasValue() &&
      this.asked.value().map((method) => ({ ...paymentRow(method), selected: false })),
  );
  protected readonly chosen = signal<QuaylinePaymentMethod | undefined>(undefined);

  protected save({ quaylinePaymentId }: QuaylinePaymentMethod): void {
    this.loading
      .during(this.cards.changeCard(this.card(), { quaylinePaymentId }))
      .subscribe(() => this.close('changed'));
  }
}
