/*
 * Shows up to two vouchers and up to two recommended products, each group with its heading only if
 * it has something in it. The lists live in the injected services, and the computed signals here
 * cut their share from them. A new number in `visits` has the services refreshed, and the page
 * changes once their signals do.
 */
import { Component, computed, effect, inject, input, untracked } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { CouponsToUseNowComponent } from '../../club-view/coupons/coupons-to-use-now.component';
import { MemberCouponsService } from '../../club-view/coupons/member-coupons.service';
import { PointsMemberComponent } from '../../club-view/points/points-member.component';
import { ListComponent } from '../../club-view/rewards/list.component';
import { RewardShopService } from '../../club-view/rewards/reward-shop.service';
import { PointsBalanceService } from '../../core/club/points-balance.service';

/** What a member's club has for them: the vouchers that end first, and what their points could buy. */
@Component({
  selector: 'app-member-benefits',
  imports: [CouponsToUseNowComponent, ListComponent, PointsMemberComponent, TranslatePipe],
  template: `
    @if (vouchers().length) {
      <h2>{{ 'NEXT_TRIP_PAGE.TEXTS.TEXT_14' | translate }}</h2>
      <app-coupons-to-use-now [coupons]="vouchers()" />
    }
    @if (recommended().length) {
      <h2>{{ 'NEXT_TRIP_PAGE.TEXTS.TEXT_13' | translate }}</h2>
      <app-points-member />
      <app-list [couponsAll]="recommended()" />
      <button type="button" class="button second" (click)="goToShop()">
        {{ 'NEXT_TRIP_PAGE.BUTTONS.BUTTON_1' | translate }}
      </button>
    }
  `,
  styles: `
    /* In the page's own gaps. */
    :host {
      display: contents;
    }
  `,
})
export class MemberBenefitsComponent {
  private readonly coupons = inject(MemberCouponsService);
  private readonly shop = inject(RewardShopService).products;
  /**
   * Only refreshed here; this class reads no balance from it.
   */
  private readonly points = inject(PointsBalanceService);
  private readonly navigation = inject(NavController);

  /** Each visit of the page has all of it asked for anew. */
  readonly visits = input.required<number>();

  /**
   * The first two in the service's own order. Not known yet counts as none, so the heading stays
   * away.
   */
  protected readonly vouchers = computed(() => this.coupons.toUseNow()?.slice(0, 2) ?? []);
  /**
   * Filtered before it is cut: with recommended products in places 3, 5 and 9, those in 3 and 5
   * are shown, where cutting first would leave none.
   */
  protected readonly recommended = computed(() =>
    (this.shop.value() ?? []).filter(({ jwhat }) => jwhat.recommended === true).slice(0, 2),
  );

  /**
   * Reading `visits` ties the effect to it, and it also runs once at the start. Without
   * `untracked`, signals read during a refresh would set it off again.
   */
  constructor() {
    effect(() => {
      this.visits();
      untracked(() => {
        this.coupons.refresh();
        this.shop.refresh();
        this.points.refresh();
      });
    });
  }

  protected goToShop(): void {
    void this.navigation.navigateRoot('/tabs/shop');
  }
}
