/*
 * Lists the vouchers that are over and draws them in portions, so that a long list does not have
 * to be rendered at once. The number of portions grows while the end marker below the tiles is
 * near, and the visible part is cut from the input accordingly.
 */
import { Component, computed, inject, input, viewChild } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { CouponListEntry } from '../../club-view/coupons/coupon-list';
import { CouponsCardComponent } from '../../club-view/coupons/coupons-card.component';
import { showCoupon } from '../../club-view/coupons/modal-detail.component';
import { drawnInTurn } from '../../core/utilities/drawn-in-turn';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { ListEndComponent } from '../../ui-kit/list-end/list-end.component';

/** As many as fit on a screen. */
const STEP = 8;

/** Vouchers that were used, or whose day has passed: over the years there may be a hundred. */
@Component({
  selector: 'app-coupons-out',
  imports: [CouponsCardComponent, ListEndComponent, TranslatePipe],
  template: `
    <h2>{{ texts + 'TEXT_1' | translate }}</h2>
    @if (coupons().length) {
      <p class="quiet">{{ texts + 'TEXT_5' | translate }}</p>
      <div class="tiles">
        @for (entry of shown(); track $index) {
          <corvenna-coupons-card [entry]="entry" (openPopupDetail)="openPopupDetail(entry)" />
        }
        <app-list-end />
      </div>
    }
  `,
  styles: `
    /* In the page's own gaps. */
    :host {
      display: contents;
    }

    .tiles {
      position: relative;
    }
  `,
})
export class CouponsOutComponent {
  private readonly modals = inject(ModalService);

  readonly coupons = input.required<readonly CouponListEntry[]>();

  protected readonly texts = 'COUPONS.COUPONS_OUT.TEXT.';

  private readonly end = viewChild(ListEndComponent);
  /**
   * Counts portions, not vouchers. Rounding up keeps the last, partly filled one: 20 vouchers make
   * 20 / 8 = 2.5, so 3 portions.
   */
  private readonly drawn = drawnInTurn(
    () => Math.ceil(this.coupons().length / STEP),
    1,
    () => this.end()?.isNear() === true,
  );
  /**
   * The end may lie beyond the list: 3 portions ask for 24 of 20 vouchers, and slice gives the 20.
   */
  protected readonly shown = computed(() => this.coupons().slice(0, this.drawn() * STEP));

  protected openPopupDetail(entry: CouponListEntry): void {
    this.modals.show('internalWhite', showCoupon(entry));
  }
}
