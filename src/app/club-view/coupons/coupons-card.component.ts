import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { inLanguage } from '../../core/club/texts';
import { currentLanguage } from '../../core/language/current-language';
import { SafePipe } from '../../ui-kit/rich-text/safe.pipe';
import { RewardPictureComponent } from '../rewards/reward-picture.component';
import { CouponExpiryComponent } from './coupon-expiry.component';
import { type CouponListEntry, isOld } from './coupon-list';

/** A voucher among others. All of it can be tapped. */
@Component({
  selector: 'corvenna-coupons-card',
  imports: [CouponExpiryComponent, RewardPictureComponent, SafePipe, TranslatePipe],
  template: `
    @let state = entry().state;
    <button type="button" class="card tile" (click)="openPopupDetail.emit()">
      <app-reward-picture [url]="entry().image" [class.old]="isOld(entry())" />
      <span class="body">
        <span class="name strong" [innerHTML]="name() | safe: 'html'"></span>
        <app-coupon-expiry [entry]="entry()" />
        @switch (state) {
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
      </span>
    </button>
  `,
  styles: `
    :host {
      display: grid;
    }

    .tile {
      padding: 0;
      border: 0;
      text-align: start;
    }

    .name {
      display: -webkit-box;
      overflow: hidden;
      -webkit-box-orient: vertical;
      -webkit-line-clamp: 4;
    }

    .badge {
      align-self: start;
      margin-block-start: auto;
    }
  `,
})
export class CouponsCardComponent {
  private readonly translate = inject(TranslateService);

  readonly entry = input.required<CouponListEntry>();
  readonly openPopupDetail = output<void>();

  protected readonly name = computed(() =>
    inLanguage(this.entry().name, currentLanguage(this.translate), 'es'),
  );
  protected readonly isOld = isOld;
}
