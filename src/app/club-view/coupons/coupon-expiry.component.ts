/*
 * Turns the state of a coupon into one line of text about its time. A used one gets a plain text,
 * an expired one its last day, and the others the days that are left. Null days choose a text
 * without a number, while 0 is a number like any other and is shown.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DateUtils } from '../../core/utilities/date-utils';
import { ExpiryComponent } from '../expiry.component';
import type { CouponListEntry } from './coupon-list';

/** Until when a voucher can be used or activated. Nobody knows on which day a used one was. */
@Component({
  selector: 'app-coupon-expiry',
  imports: [ExpiryComponent, TranslatePipe],
  template: `
    @let days = entry().daysLeft;
    @switch (entry().state) {
      @case ('used') {
        <strong>{{ 'COUPONS.COUPONS_OUT.TEXT.TEXT_3' | translate }}</strong>
      }
      @case ('expired') {
        <app-expiry text="COUPONS.COUPONS_OUT.TEXT.TEXT_4" [day]="lastDay()" />
      }
      @case ('activate') {
        @if (days === null) {
          <app-expiry text="COUPONS.COUPONS_PENDING.TEXT.TEXT_8" />
        } @else {
          <app-expiry text="COUPONS.COUPONS_PENDING.TEXT.TEXT_1" [days]="days" />
        }
      }
      @default {
        @if (days === null) {
          <app-expiry text="COUPONS.ACTIVATE.TEXTS.TEXT_7" />
        } @else {
          <app-expiry text="COUPONS.COUPONS_TO_USE_NOW.TEXTS.TEXT_3" [days]="days" />
        }
      }
    }
  `,
})
export class CouponExpiryComponent {
  readonly entry = input.required<Pick<CouponListEntry, 'state' | 'end' | 'daysLeft'>>();

  /**
   * Read for an expired entry only. The empty string stands in when there is no day to tell,
   * because `day` of `app-expiry` takes a string.
   */
  protected readonly lastDay = computed(() => DateUtils.companyDay(this.entry().end) ?? '');
}
