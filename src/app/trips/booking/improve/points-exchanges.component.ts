/*
 * Shows up to two rewards from the shop that have a price in points, with a button to the whole
 * shop. Products and balance are refreshed when the component is created, and the list follows the
 * shop's signal. With no matching reward nothing appears, not even the heading.
 */
import { Component, computed, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { ListComponent } from '../../../club-view/rewards/list.component';
import { pointsOf } from '../../../club-view/rewards/reward';
import { RewardShopService } from '../../../club-view/rewards/reward-shop.service';
import { PointsBalanceService } from '../../../core/club/points-balance.service';
import { UserDataPersService } from '../../../core/member/user-data-pers.service';

/** What a member's points could buy for the trip. */
@Component({
  selector: 'app-points-exchanges',
  imports: [ListComponent, TranslatePipe],
  template: `
    @if (exchanges().length) {
      <h2>
        @if (name()) {
          {{ name() }},
        }
        {{ 'RESERVATION_DATA.TEXTS.TEXT_11' | translate }}
      </h2>
      <app-list [couponsAll]="exchanges()" />
      <button type="button" class="button second" (click)="goToShop()">
        {{ 'RESERVATION_DATA.TEXTS.TEXT_12' | translate }}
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
export class PointsExchangesComponent {
  private readonly shop = inject(RewardShopService).products;
  private readonly navigation = inject(NavController);

  protected readonly name = inject(UserDataPersService).firstName;
  /**
   * Products not loaded yet count as none. The filter drops a reward whose points come out as 0 or
   * undefined, and it runs before the cut: of five products with three priced in points, the first
   * two of those three are shown.
   */
  protected readonly exchanges = computed(() =>
    (this.shop.value() ?? []).filter(pointsOf).slice(0, 2),
  );

  constructor() {
    this.shop.refresh();
    inject(PointsBalanceService).refresh();
  }

  protected goToShop(): void {
    // The shop becomes the root of the navigation, so there is no way back to this page through
    // the stack.
    void this.navigation.navigateRoot('/tabs/shop');
  }
}
