/*
 * Asks the traveller whether to go on at a new price and hands the answer back as accepted, true
 * or false. PriceChangeService opens it when the two sums differ by more than two cents, and
 * awaits one answer through firstValueFrom. Opening it closes the payment overlay, and accepting
 * shows that again in its creating state. Leaving in whatever other way counts as a refusal.
 */
import { Component, DestroyRef, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { RenderPricePipe } from '../../ui-kit/price/render-price.pipe';
import { PaymentConstants, PaymentOverlayService } from '../payment-overlay.service';

/** The company asks another price than the traveller has seen. */
@Component({
  selector: 'corvenna-change-final-price-modal',
  imports: [DialogComponent, IconComponent, RenderPricePipe, TranslatePipe],
  template: `
    <corvenna-dialog
      onCard
      [heading]="'MODAL_CHANGE_PRICE.TITLE' | translate"
      (closed)="onCloseModal()"
    >
      <corvenna-icon class="ring" name="corvenna-info-primary-light" />
      <h3>{{ 'MODAL_CHANGE_PRICE.BODY' | translate }}</h3>
      <p class="price-row">
        <span>{{ 'MODAL_CHANGE_PRICE.LAST_PRICE' | translate }}</span>
        <span>{{ oldPrice() | renderPrice }}</span>
      </p>
      <p class="notice price-row strong">
        <span>{{ 'MODAL_CHANGE_PRICE.NEW_PRICE' | translate }}</span>
        <span class="price">{{ newPrice() | renderPrice }}</span>
      </p>
      <button actions type="button" class="button" (click)="onAccept()">
        {{ 'MODAL_CHANGE_PRICE.BUY' | translate }}
      </button>
    </corvenna-dialog>
  `,
})
export class ChangeFinalPriceModalComponent extends ModalBase<{ readonly accepted: boolean }> {
  private readonly overlay = inject(PaymentOverlayService);

  /** Euros. */
  readonly oldPrice = input<number>();
  readonly newPrice = input<number>();

  constructor() {
    super();
    this.overlay.close();
    // However the question goes away, nothing is bought without an answer.
    inject(DestroyRef).onDestroy(() => this.onCloseModal());
  }

  /**
   * Also runs when the component is destroyed, thus after an acceptance too. The first answer
   * stands, as firstValueFrom takes only one.
   */
  protected onCloseModal(): void {
    this.close({ accepted: false });
  }

  /**
   * The overlay is up before the answer goes out, so whoever awaits it goes on with the overlay
   * already showing.
   */
  protected onAccept(): void {
    this.overlay.show(PaymentConstants.creating);
    this.close({ accepted: true });
  }
}
