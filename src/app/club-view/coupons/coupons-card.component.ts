/*
 * Shows one entry as a tile, with its expiry line and a button or badge chosen by its state. A
 * used entry gets neither, as its expiry line already tells it. The buttons are mere spans: what
 * counts is the tile's `opened`, which is passed on to the parent.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { RewardTileComponent } from '../rewards/reward-tile.component';
import { CouponExpiryComponent } from './coupon-expiry.component';
import { type CouponListEntry, isOld } from './coupon-list';

/** A voucher among others. */
@Component({
  selector: 'corvenna-coupons-card',
  imports: [CouponExpiryComponent, RewardTileComponent, TranslatePipe],
  template: `
    <app-reward-tile
      [name]="entry().name"
      [image]="entry().image"
      [isOld]="isOld(entry())"
      (opened)="openPopupDetail.emit()"
    >
      <app-coupon-expiry [entry]="entry()" />
      @switch (entry().state) {
        @case ('active') {
          <span class="button">{{
            'COUPONS.COUPONS_TO_USE_NOW.BUTTONS.BUTTON_1' | translate
          }}</span>
        }
        @case ('activate') {
          <span class="button second">
            {{ 'COUPONS.COUPONS_PENDING.BUTTONS.BUTTON_1' | translate }}
          </span>
        }
        @case ('expired') {
          <span class="badge">{{ 'COUPONS.COUPONS_OUT.BUTTONS.BUTTON_1' | translate }}</span>
        }
      }
    </app-reward-tile>
  `,
  styles: `
    :host {
      display: grid;
    }

    .badge {
      align-self: start;
      margin-block-start: auto;
    }
  `,
})
export class CouponsCardComponent {
  readonly entry = input.required<CouponListEntry>();
  /**
   * Carries no value, because the parent that drew the card knows its entry.
   */
  readonly openPopupDetail = output<void>();

  /**
   * Lets the template call the imported function, which dims nothing itself but tells the tile
   * whether the entry is used or expired.
   */
  protected readonly isOld = isOld;
}
