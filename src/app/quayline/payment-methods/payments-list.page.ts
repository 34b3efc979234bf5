/*
 * Lists the member's stored payment methods as rows and deletes one after a question. The methods
 * come from a resource, `lastKnown` stands between it and the rows, and `paymentRow` shapes each
 * row. A removal runs in a fixed order: question, request, refresh. The refresh asks again for the
 * methods and for the member's cards, since both depend on what was removed.
 */
import { Component, computed, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, finalize, switchMap } from 'rxjs';
import { AnalyticsService } from '../../booking/analytics/analytics.service';
import { LoadingService } from '../../core/messages/loading.service';
import { MemberCardsService } from '../../core/quayline/member-cards.service';
import type { QuaylinePaymentMethod } from '../../core/quayline/payment-method';
import { PaymentsService } from '../../core/quayline/payments.service';
import { lastKnown } from '../../core/utilities/last-known';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { notice } from '../../ui-kit/dialog/notice.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { PlaceholderComponent } from '../../ui-kit/placeholder/placeholder.component';
import { AboutPipe } from '../../ui-kit/spoken/about.pipe';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';
import { PaymentMarksComponent } from '../cards/payment-marks.component';
import { SelectionListComponent } from '../cards/selection-list.component';
import { paymentRow } from './payment-rows';

/**
 * Only the first button answers `true`. `remove` filters on that answer, so a cancelled question
 * ends there, with no request and no refresh.
 */
const confirmDelete = notice({
  selector: 'corvenna-modal-confirm-delete',
  icon: 'corvenna-warning',
  heading: 'MODAL_DELETED_PAYMENT.TITLE',
  texts: ['MODAL_DELETED_PAYMENT.DESCRIPTION'],
  buttons: [
    { text: 'COMMON.BUTTONS.YES_DELETED', answer: true },
    { text: 'COMMON.BUTTONS.CANCEL', answer: false, look: 'text' },
  ],
  closeAnswer: false,
});

/** What the member has stored to pay their boardings with. */
@Component({
  selector: 'corvenna-payments-list',
  imports: [
    AboutPipe,
    IconComponent,
    IonContent,
    LoadFailureComponent,
    PaymentMarksComponent,
    PlaceholderComponent,
    RouterLink,
    SelectionListComponent,
    TranslatePipe,
  ],
  templateUrl: './payments-list.page.html',
  styles: `
    .button.small {
      justify-self: end;
      margin-inline-end: -16px;
    }
  `,
})
export class PaymentsListPage {
  private readonly payments = inject(PaymentsService);
  private readonly memberCards = inject(MemberCardsService);
  private readonly modals = inject(ModalService);
  private readonly loading = inject(LoadingService);
  protected readonly analytics = inject(AnalyticsService);

  protected readonly asked = rxResource({ stream: () => this.payments.getPaymentMethods() });
  private readonly methods = lastKnown(this.asked);
  /**
   * Stays undefined until there are methods, while a member who has stored nothing gets an empty
   * array, so the two cases can be told apart. Each row is marked as selected on top of what
   * `paymentRow` gives.
   */
  protected readonly rows = computed(() =>
    this.methods()?.map((method) => ({ ...paymentRow(method), selected: true })),
  );

  /**
   * The request is made inside `switchMap`, so nothing is sent before the answer is `true`.
   * `finalize` sits on the inner stream for the same reason: it runs when the removal completes or
   * fails, not when the question is merely closed.
   */
  protected remove({ quaylinePaymentId }: QuaylinePaymentMethod): void {
    this.modals
      .show('white', confirmDelete)
      .pipe(
        filter((isSure) => isSure),
        switchMap(() =>
          this.loading
            .during(this.payments.removeCardPaymentMethod(quaylinePaymentId))
            // Also after a failure: it may be the answer alone that was lost.
            .pipe(finalize(() => this.refresh())),
        ),
      )
      .subscribe();
  }

  private refresh(): void {
    this.asked.reload();
    // The codes of cards that nothing pays for any more board nobody.
    this.memberCards.refresh();
  }
}
