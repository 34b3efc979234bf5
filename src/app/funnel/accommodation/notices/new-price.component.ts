import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { TripLeg } from '../../../booking/codes/trip-codes';
import type { Rate } from '../../../booking/reservation/rate';
import { Currency } from '../../../core/utilities/currency';
import { ModalBase } from '../../../shell/dialogs/modal-base';
import { DialogComponent } from '../../../ui-kit/dialog/dialog.component';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { RenderPricePipe } from '../../../ui-kit/price/render-price.pipe';

export interface NewPriceAnswer {
  /** False: the normal fare is accepted. True: the other leg is to be chosen again. */
  readonly isModified: boolean;
  /** The leg that the notice was about. */
  readonly direction: TripLeg;
}

/** One leg has an offer, the other a normal fare, and they aren't sold together. */
@Component({
  selector: 'app-new-price-code-modal',
  imports: [DialogComponent, IconComponent, RenderPricePipe, TranslatePipe],
  template: `
    <corvenna-dialog
      icon="corvenna-warning"
      [heading]="texts + 'TITLE_' + leg() | translate"
      (closed)="answer(true)"
    >
      <p class="quiet">{{ texts + 'BODY_' + leg() + '_1' | translate }}</p>
      @if (rate(); as rate) {
        <p class="notice strong">
          {{ texts + 'NEW_PRICE_' + leg() | translate }}
          <span class="amount">{{ rate.importeTarifa | renderPrice }} {{ currency }}</span>
        </p>
      }
      <p class="quiet">{{ texts + 'BODY_' + leg() + '_2' | translate }}</p>
      <p>
        <span class="band">
          <corvenna-icon name="corvenna-badge-percent-blue" />
          {{ texts + 'OFFER' | translate }}
        </span>
      </p>
      <ng-container actions>
        @if (rate()) {
          <button type="button" class="button" (click)="answer(false)">
            {{ texts + 'ACCEPT' | translate }}
          </button>
        }
        <button type="button" class="button second" (click)="answer(true)">
          {{ texts + 'MODIFY_' + leg() | translate }}
        </button>
      </ng-container>
    </corvenna-dialog>
  `,
  styles: `
    .notice {
      display: flex;
      justify-content: space-between;
      gap: 10px;
    }

    .amount {
      white-space: nowrap;
    }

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
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NewPriceComponent extends ModalBase<NewPriceAnswer> {
  /** The leg that would lose its offer. */
  readonly direction = input.required<TripLeg>();
  /** The normal fare that it would have instead. Without one there is nothing to accept. */
  readonly rate = input<Rate>();

  protected readonly texts = 'COMMON.MODALS.MODAL_NEW_PRICE.';
  protected readonly currency = Currency.euro;
  protected readonly leg = computed(() => (this.direction() === TripLeg.ida ? 'GO' : 'LAP'));

  protected answer(isModified: boolean): void {
    this.close({ isModified, direction: this.direction() });
  }
}
