/*
 * Dialog with the picture, texts, conditions and price of one product, a counter for the units and
 * the button to buy. The button spends nothing yet: it leaves product and units in
 * ChosenRewardService and goes to the page that asks for the code. Price and affordability are
 * derived from the product and the member, so the counter and the button follow both.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import type { RewardProduct } from '../../core/club/rewards';
import { toldByClub } from '../../core/club/told-by-club';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { CounterComponent } from '../../ui-kit/counter/counter.component';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { SafePipe } from '../../ui-kit/rich-text/safe.pipe';
import { PointsPipe } from '../points/points.pipe';
import { ChosenRewardService } from './chosen-reward.service';
import { pictureOf, pointsOf } from './reward';
import { RewardHeadComponent } from './reward-head.component';

/** A product of the points shop in full, and the way to buy it. */
@Component({
  selector: 'app-modal-detail-exchange',
  imports: [
    CounterComponent,
    DialogComponent,
    PointsPipe,
    RewardHeadComponent,
    SafePipe,
    TranslatePipe,
  ],
  template: `
    <corvenna-dialog [heading]="'SHOP.TEXTS.TEXT_4' | translate" (closed)="close(null)">
      <article class="card">
        <app-reward-head [name]="info().item_sd" [image]="picture()" [brand]="brand() | translate">
          <div [innerHTML]="told(info().item_ld) | safe: 'html'"></div>
          <p class="price-row">
            <span>
              <strong class="figure">{{ points() | points }}</strong>
              {{ 'SHOP.TEXTS.TEXT_1' | translate }}
            </span>
            <app-counter
              [name]="'SHOP.UNITS' | translate"
              [value]="units()"
              [canRemove]="isAffordable() && units() > 1"
              [canAdd]="isAffordable()"
              (removed)="change(-1)"
              (added)="change(1)"
            />
          </p>
        </app-reward-head>
      </article>
      @if (told(info().instructions)?.email; as conditions) {
        <h3>{{ 'SHOP.TEXTS.TEXT_6' | translate }}</h3>
        <div class="quiet" [innerHTML]="conditions | safe: 'html'"></div>
      }
      <button
        actions
        type="button"
        class="button"
        [disabled]="!isAffordable()"
        (click)="sendCodeConfirm()"
      >
        @if (isAffordable()) {
          {{ 'SHOP.BUTTON.BUTTON_1' | translate }}
        } @else {
          {{ 'COMMON.BUTTONS.YOU_RE_MISSING' | translate }} {{ points() - userPoints() | points }}
        }
      </button>
    </corvenna-dialog>
  `,
  styles: `
    .price-row {
      align-items: center;
    }
  `,
})
export class ModalDetailExchangeComponent extends ModalBase<null> {
  private readonly trees = inject(AppConfigurationService).get('shop');
  private readonly rewards = inject(ChosenRewardService);
  private readonly navigation = inject(NavController);
  private readonly member = inject(UserDataPersService).member;

  readonly product = input.required<RewardProduct>();

  protected readonly told = toldByClub();
  /**
   * Computed rather than read once, because a required input has no value yet while the class is
   * being constructed, and reading it then throws.
   */
  protected readonly info = computed(() => this.product().jwhat.product_info);
  protected readonly picture = computed(() => pictureOf(this.info()));
  /**
   * Gives a translation key, which the template translates. Only the first classification counts,
   * even if the product has several; the optional access covers a product that has none.
   */
  protected readonly brand = computed(() => {
    const { treeIdCorvenna, treeIdPartner } = this.trees;
    const tree = this.product().classification?.[0];
    if (tree === treeIdCorvenna) return 'SHOP.SEGMENTS.SEGMENT_2';
    return tree === treeIdPartner ? 'SHOP.SEGMENTS.SEGMENT_3' : '';
  });

  /**
   * Compared with the price of a single unit. With 500 points and a price of 700 the button is
   * disabled and shows 200 as missing; with exactly 700 it is enabled, and stays so when two units
   * are chosen.
   */
  protected readonly userPoints = computed(() => this.member().userData.puntos);
  /** Of one unit, however many are chosen. */
  protected readonly points = computed(() => pointsOf(this.product()) ?? 0);
  /**
   * Lives only as long as the dialog, until sendCodeConfirm copies it into the choice.
   */
  protected readonly units = signal(1);
  /** Whether the points are enough for more than one is for the club to say. */
  protected readonly isAffordable = computed(() => this.userPoints() >= this.points());

  /**
   * Checks no limits itself. The template keeps the number from falling below 1 by allowing
   * removal only above 1, and blocks both directions when one unit is too expensive. A new caller
   * would have to keep to the same bounds.
   */
  protected change(by: 1 | -1): void {
    this.units.update((units) => units + by);
  }

  protected sendCodeConfirm(): void {
    // Closed before the navigation, so that the dialog isn't left standing over the next page.
    this.close(null);
    // Has to come before the navigation, since the choice is how product and units reach the code
    // page. It replaces an earlier choice.
    this.rewards.choose({ product: this.product(), units: this.units() });
    // Forward, so that the way back leads to the shop. The promise is deliberately not awaited, as
    // nothing follows.
    void this.navigation.navigateForward('/tabs/shop/code-validate');
  }
}
