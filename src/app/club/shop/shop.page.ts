/*
 * Shows the shop's products, narrowed to one origin, beside the member's points. RewardShopService
 * and PointsBalanceService hold the data; the page keeps the choices and derives `products` from
 * the chosen segment. Entering the page resets the choices and loads, while the return from a
 * pause loads and leaves the choices alone.
 */
import { Component, computed, inject, signal } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { PointsMemberComponent } from '../../club-view/points/points-member.component';
import { ListComponent } from '../../club-view/rewards/list.component';
import { RewardShopService } from '../../club-view/rewards/reward-shop.service';
import { CouponOrigin } from '../../core/club/club-codes';
import { PointsBalanceService } from '../../core/club/points-balance.service';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { afterPause } from '../../core/device/pause.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { ClubGuestComponent } from '../../ui-kit/club-login/club-guest.component';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { PlaceholderComponent } from '../../ui-kit/placeholder/placeholder.component';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';

/** The tab "Club store": what points buy. */
@Component({
  selector: 'app-shop',
  imports: [
    ClubGuestComponent,
    HeaderComponent,
    IonContent,
    ListComponent,
    LoadFailureComponent,
    PlaceholderComponent,
    PointsMemberComponent,
    TranslatePipe,
  ],
  templateUrl: './shop.page.html',
  styles: `
    .segments {
      display: flex;
      flex-wrap: wrap;
      gap: 8px;
    }

    .option > span {
      flex: 1;
    }
  `,
})
export class ShopPage implements ViewWillEnter {
  protected readonly shop = inject(RewardShopService).products;
  protected readonly points = inject(PointsBalanceService);
  private readonly trees = inject(AppConfigurationService).get('shop');

  protected readonly isLoggedIn = inject(UserDataPersService).isSignedIn;

  protected readonly segments = [
    { id: CouponOrigin.all, text: 'SHOP.SEGMENTS.SEGMENT_1' },
    { id: CouponOrigin.corvenna, text: 'SHOP.SEGMENTS.SEGMENT_2' },
    { id: CouponOrigin.partners, text: 'SHOP.SEGMENTS.SEGMENT_3' },
  ] as const;
  /**
   * The type is the union of the ids in `segments`, so a new segment also needs its key in the
   * lookup of `products`.
   */
  protected readonly exchange = signal<(typeof this.segments)[number]['id']>(CouponOrigin.all);
  /** Only what the member has enough points for. */
  protected readonly isChecked = signal(true);

  protected readonly products = computed(() => {
    const { treeIdCorvenna, treeIdPartner } = this.trees;
    // `all` gives undefined and so no filter; `partners` gives `treeIdPartner`, and only products
    // whose `jwhat.treeId` equals it stay.
    const tree = { all: undefined, corvenna: treeIdCorvenna, partners: treeIdPartner }[
      this.exchange()
    ];
    const products = this.shop.value();
    // An origin without a configured tree id shows everything too. While the shop has no value the
    // result is undefined, not an empty list.
    return tree ? products?.filter(({ jwhat }) => jwhat.treeId === tree) : products;
  });

  constructor() {
    afterPause().subscribe(() => this.load());
  }

  ionViewWillEnter(): void {
    // Ionic can keep a page alive under others, and then the constructor does not run again:
    // without this the old choices would still stand.
    this.exchange.set(CouponOrigin.all);
    this.isChecked.set(true);
    this.load();
  }

  protected load(): void {
    this.shop.refresh();
    this.points.refresh();
  }
}
