/*
 * Shows the vouchers that wait for activation, or a card with a message if there are none. Tapping
 * a voucher opens the dialog in which it can be activated; the list itself changes nothing and
 * follows its input. The heading is drawn in both cases, and as the host has no box of its own,
 * the page measures that heading when it scrolls here.
 */
import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { CouponListEntry } from '../../club-view/coupons/coupon-list';
import { CouponsCardComponent } from '../../club-view/coupons/coupons-card.component';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { ModalDetailActivateComponent } from './modal-detail-activate.component';

/** Presents of the club that wait to be activated. */
@Component({
  selector: 'app-coupons-pending',
  imports: [CouponsCardComponent, IconComponent, TranslatePipe],
  template: `
    <h2>{{ texts + 'TEXT_3' | translate }}</h2>
    @if (coupons().length) {
      <p class="quiet">{{ texts + 'TEXT_4' | translate }}</p>
      <div class="tiles">
        @for (entry of coupons(); track $index) {
          <corvenna-coupons-card [entry]="entry" (openPopupDetail)="openPopupActivate(entry)" />
        }
      </div>
    } @else {
      <p class="card none">
        <corvenna-icon name="corvenna-coupon" />
        <strong>{{ texts + 'TEXT_5' | translate }}</strong>
        <span class="quiet">{{ texts + 'TEXT_6' | translate }}</span>
      </p>
    }
  `,
  styles: `
    /* In the page's own gaps. */
    :host {
      display: contents;
    }

    .none {
      display: grid;
      justify-items: center;
      gap: 4px;
      padding: 16px;
      text-align: center;

      > corvenna-icon {
        color: var(--sea);
      }
    }
  `,
})
export class CouponsPendingComponent {
  private readonly modals = inject(ModalService);

  /**
   * Tracked by position in the template, so two equal entries do not clash, and a changed list
   * reuses the cards in their places.
   */
  readonly coupons = input.required<readonly CouponListEntry[]>();

  protected readonly texts = 'COUPONS.COUPONS_PENDING.TEXT.';

  /**
   * The key in the parameters has to be `entry`, the name of the dialog's required input. The
   * dialog also relies on the entry having a coupon.
   */
  protected openPopupActivate(entry: CouponListEntry): void {
    this.modals.show('internalWhite', {
      childComponent: ModalDetailActivateComponent,
      parameters: { entry },
      cssClass: 'modal-100',
    });
  }
}
