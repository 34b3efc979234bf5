/*
 * Lists the entries it is given as cards, or shows a notice with a button to the shop when there
 * are none. A tap on a card opens that entry in a dialog. The component neither loads nor sorts:
 * order and content are the parent's.
 */
import { Component, inject, input } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { WarningComponent } from '../../ui-kit/warning/warning.component';
import type { CouponListEntry } from './coupon-list';
import { CouponsCardComponent } from './coupons-card.component';
import { showCoupon } from './modal-detail.component';

/** Vouchers that a tap opens, as many as there are, or the way to the first one. */
@Component({
  selector: 'app-coupons-to-use-now',
  imports: [CouponsCardComponent, TranslatePipe, WarningComponent],
  template: `
    @if (coupons().length) {
      <p class="quiet">{{ texts + 'TEXT_2' | translate }}</p>
      <div class="tiles">
        @for (entry of coupons(); track $index) {
          <corvenna-coupons-card [entry]="entry" (openPopupDetail)="openPopupDetail(entry)" />
        }
      </div>
    } @else {
      <app-warning icon="corvenna-coupon" [heading]="texts + 'TEXT_6' | translate">
        <p>{{ texts + 'TEXT_7' | translate }}</p>
        <button type="button" class="button" (click)="goToShop()">
          {{ 'COUPONS.COUPONS_TO_USE_NOW.BUTTONS.BUTTON_2' | translate }}
        </button>
      </app-warning>
    }
  `,
  styles: `
    /* In the page's own gaps. */
    :host {
      display: contents;
    }
  `,
})
export class CouponsToUseNowComponent {
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);

  /**
   * An empty list brings up the notice. Null isn't accepted, so a parent whose list is still null
   * while loading has to wait before it shows this component.
   */
  readonly coupons = input.required<readonly CouponListEntry[]>();

  /**
   * Ends with a dot, since the template appends the last part of each key.
   */
  protected readonly texts = 'COUPONS.COUPONS_TO_USE_NOW.TEXTS.';

  protected openPopupDetail(entry: CouponListEntry): void {
    // What the dialog answers is left aside, as it has nothing but null to give.
    this.modals.show('internalWhite', showCoupon(entry));
  }

  protected goToShop(): void {
    // Makes the shop the new root of the navigation, so there is no way back to this page from it.
    void this.navigation.navigateRoot('/tabs/shop');
  }
}
