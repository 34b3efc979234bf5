import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { CouponListEntry } from '../../club-view/coupons/coupon-list';
import { CouponsCardComponent } from '../../club-view/coupons/coupons-card.component';
import { showCoupon } from '../../club-view/coupons/modal-detail.component';
import { ModalService } from '../../ui-kit/dialog/modal.service';

/** Vouchers that were used, or whose day has passed. */
@Component({
  selector: 'app-coupons-out',
  imports: [CouponsCardComponent, TranslatePipe],
  template: `
    <h2>{{ texts + 'TEXT_1' | translate }}</h2>
    @if (coupons().length) {
      <p class="quiet">{{ texts + 'TEXT_5' | translate }}</p>
      <div class="tiles">
        @for (entry of coupons(); track $index) {
          <corvenna-coupons-card [entry]="entry" (openPopupDetail)="openPopupDetail(entry)" />
        }
      </div>
    }
  `,
  styles: `
    /* In the page's own gaps. */
    :host {
      display: contents;
    }
  `,
})
export class CouponsOutComponent {
  private readonly modals = inject(ModalService);

  readonly coupons = input.required<readonly CouponListEntry[]>();

  protected readonly texts = 'COUPONS.COUPONS_OUT.TEXT.';

  protected openPopupDetail(entry: CouponListEntry): void {
    this.modals.show('internalWhite', showCoupon(entry));
  }
}
