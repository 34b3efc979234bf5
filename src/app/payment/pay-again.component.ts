import { Component, DestroyRef, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogComponent } from '../ui-kit/dialog/dialog.component';
import { ModalBase } from '../ui-kit/dialog/modal-base';

/** Nobody knows what became of a payment, and something is to be paid beside it. */
@Component({
  selector: 'app-pay-again',
  imports: [DialogComponent, TranslatePipe],
  template: `
    <corvenna-dialog
      icon="corvenna-warning"
      [heading]="texts + 'TITLE' | translate"
      (closed)="close({ accepted: false })"
    >
      <p class="quiet">{{ texts + 'TEXT' | translate: details() }}</p>
      <ng-container actions>
        <button type="button" class="button" (click)="close({ accepted: false })">
          {{ texts + 'WAIT' | translate }}
        </button>
        <button type="button" class="button second" (click)="close({ accepted: true })">
          {{ texts + 'PAY' | translate }}
        </button>
      </ng-container>
    </corvenna-dialog>
  `,
})
export class PayAgainComponent extends ModalBase<{ readonly accepted: boolean }> {
  protected readonly texts = 'CHECKOUT.PAYMENT.PAY_AGAIN.';

  /** Of the payment that may still arrive. */
  readonly details = input.required<Readonly<Record<string, string>>>();

  constructor() {
    super();
    // However the question goes away, nobody pays again without an answer.
    inject(DestroyRef).onDestroy(() => this.close({ accepted: false }));
  }
}
