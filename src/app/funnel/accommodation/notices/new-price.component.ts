import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { TripLeg } from '../../../booking/codes/trip-codes';
import type { Rate } from '../../../booking/reservation/rate';
import { ModalBase } from '../../../ui-kit/dialog/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { RenderPricePipe } from '../../../ui-kit/price/render-price.pipe';

export interface NewPriceAnswer {
  /** False: the normal fare is accepted. True: the other leg is to be chosen again. */
  readonly isModified: boolean;
  /** So it is where nobody has said anything. */
  readonly isClosed?: boolean;
}

const textsOfLeg = {
  ida: {
    heading: 'COMMON.MODALS.MODAL_NEW_PRICE.TITLE_GO',
    conflict: 'COMMON.MODALS.MODAL_NEW_PRICE.BODY_GO_1',
    price: 'COMMON.MODALS.MODAL_NEW_PRICE.NEW_PRICE_GO',
    advice: 'COMMON.MODALS.MODAL_NEW_PRICE.BODY_GO_2',
    modify: 'COMMON.MODALS.MODAL_NEW_PRICE.MODIFY_GO',
  },
  vuelta: {
    heading: 'COMMON.MODALS.MODAL_NEW_PRICE.TITLE_LAP',
    conflict: 'COMMON.MODALS.MODAL_NEW_PRICE.BODY_LAP_1',
    price: 'COMMON.MODALS.MODAL_NEW_PRICE.NEW_PRICE_LAP',
    advice: 'COMMON.MODALS.MODAL_NEW_PRICE.BODY_LAP_2',
    modify: 'COMMON.MODALS.MODAL_NEW_PRICE.MODIFY_LAP',
  },
};

/** One leg has an offer, the other a normal fare, and they aren't sold together. */
@Component({
  selector: 'app-new-price-code-modal',
  imports: [DialogComponent, IconComponent, RenderPricePipe, TranslatePipe],
  template: `
    <corvenna-dialog
      icon="corvenna-warning"
      [heading]="texts().heading | translate"
      (closed)="close({ isModified: true, isClosed: true })"
    >
      <p class="quiet">{{ texts().conflict | translate }}</p>
      @if (rate(); as rate) {
        <p class="notice price-row strong">
          <span>{{ texts().price | translate }}</span>
          <span>{{ rate.importeTarifa | renderPrice }}</span>
        </p>
      }
      <p class="quiet">{{ texts().advice | translate }}</p>
      <p>
        <span class="band">
          <corvenna-icon name="corvenna-badge-percent-blue" />
          {{ 'COMMON.MODALS.MODAL_NEW_PRICE.OFFER' | translate }}
        </span>
      </p>
      <ng-container actions>
        @if (rate()) {
          <button type="button" class="button" (click)="close({ isModified: false })">
            {{ 'COMMON.MODALS.MODAL_NEW_PRICE.ACCEPT' | translate }}
          </button>
        }
        <button type="button" class="button second" (click)="close({ isModified: true })">
          {{ texts().modify | translate }}
        </button>
      </ng-container>
    </corvenna-dialog>
  `,
  styles: `
    .band {
      display: inline-flex;
      align-items: center;
      gap: 6px;
    }

    .band > corvenna-icon {
      inline-size: 16px;
      block-size: 16px;
    }
  `,
})
export class NewPriceComponent extends ModalBase<NewPriceAnswer> {
  /** The leg that would lose its offer. */
  readonly direction = input.required<TripLeg>();
  /** The normal fare that it would have instead. Without one there is nothing to accept. */
  readonly rate = input<Rate>();

  protected readonly texts = computed(() => textsOfLeg[this.direction()]);
}
