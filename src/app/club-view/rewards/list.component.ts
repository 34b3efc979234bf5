/*
 * Tiles of the points shop, made from the given products and the member's points. The products are
 * first put in shop order, then turned into cards with picture and prices, and filtered if only
 * affordable ones are wanted. Each tile compares its price with the member's points and shows
 * either the button or how many are missing. Opening a tile leads to the detail dialog, where the
 * purchase goes on.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { RewardProduct } from '../../core/club/rewards';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { FormerPriceComponent } from '../../ui-kit/price/former-price.component';
import { WarningComponent } from '../../ui-kit/warning/warning.component';
import { PointsPipe } from '../points/points.pipe';
import { ModalDetailExchangeComponent } from './modal-detail-exchange.component';
import { inShopOrder, otherPointsOf, pictureOf, pointsOf } from './reward';
import { RewardTileComponent } from './reward-tile.component';

/** Products of the points shop. Each says whether the member has enough points for it. */
@Component({
  selector: 'app-list',
  imports: [FormerPriceComponent, PointsPipe, RewardTileComponent, TranslatePipe, WarningComponent],
  template: `
    @for (card of cards(); track card.product) {
      <app-reward-tile
        [name]="card.product.jwhat.product_info.item_sd"
        [image]="card.image"
        (opened)="openPopupExchange(card.product)"
      >
        <span>
          @if (card.otherPoints !== undefined) {
            <app-former-price class="small quiet">
              {{ card.otherPoints | points }} {{ 'SHOP.TEXTS.TEXT_1' | translate }}
            </app-former-price>
          }
          <strong class="figure">{{ card.points | points }}</strong>
          {{ 'SHOP.TEXTS.TEXT_1' | translate }}
        </span>
        @if (card.points > userPoints()) {
          <span class="badge">
            {{ 'COMMON.BUTTONS.YOU_RE_MISSING' | translate }}
            {{ card.points - userPoints() | points }}
          </span>
        } @else {
          <span class="button">{{ 'SHOP.BUTTON.BUTTON_1' | translate }}</span>
        }
      </app-reward-tile>
    } @empty {
      <app-warning
        icon="corvenna-coin"
        [heading]="'SHOP.' + (products().length ? 'TOO_FEW_POINTS' : 'NOTHING_HERE') | translate"
      />
    }
  `,
  styles: `
    app-warning {
      grid-column: 1 / -1;
    }

    app-former-price {
      display: block;
    }
  `,
  host: { class: 'tiles' },
})
export class ListComponent {
  private readonly modals = inject(ModalService);
  private readonly member = inject(UserDataPersService).member;

  readonly couponsAll = input.required<readonly RewardProduct[]>();
  /** Only what the member has enough points for. */
  readonly isChecked = input(false);

  /**
   * Follows the member signal, so that badges, buttons and the filter change with the points
   * without the products being loaded again.
   */
  protected readonly userPoints = computed(() => this.member().userData.puntos);
  /**
   * Kept apart from the cards, because the empty notice needs the unfiltered number: with products
   * but no cards it says that the points are too few, without products that there is nothing here.
   */
  protected readonly products = computed(() => inShopOrder(this.couponsAll()));
  /**
   * A product without a price in points counts as 0 and so passes the filter. For a member with
   * 500 points, one of 500 stays; one of 700 is dropped when isChecked is set, and otherwise shows
   * 200 as missing. Each run makes new card objects, which is why the template tracks them by
   * product.
   */
  protected readonly cards = computed(() =>
    this.products()
      .map((product) => ({
        product,
        image: pictureOf(product.jwhat.product_info),
        points: pointsOf(product) ?? 0,
        otherPoints: otherPointsOf(product),
      }))
      .filter(({ points }) => !this.isChecked() || points <= this.userPoints()),
  );

  /**
   * Also called for products that cost more than the member has; the dialog disables its own
   * button then.
   */
  protected openPopupExchange(product: RewardProduct): void {
    this.modals.show('internalWhite', {
      childComponent: ModalDetailExchangeComponent,
      parameters: { product },
      cssClass: 'modal-100',
    });
  }
}
