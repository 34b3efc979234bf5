/*
 * Leads from a code to a purchase with points. First the phone is fetched that the code goes to,
 * and the code entry appears once it is known. When the entry accepts the code, the current price
 * is requested and, if it differs from the one seen, the member is asked to agree. Only then are
 * the points spent, and the outcome goes to SpendingEndService.
 */
import { Component, computed, inject, input, linkedSignal, viewChild } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { firstValueFrom, timeout } from 'rxjs';
import { CodeDestinationComponent } from '../../club-view/code-entry/code-destination.component';
import { CodeEntryComponent } from '../../club-view/code-entry/code-entry.component';
import { pointsPriceChanged } from '../../club-view/points/points-price-changed';
import { SpendingEndService } from '../../club-view/points/spending-end.service';
import { UnclearPointsComponent } from '../../club-view/points/unclear-points.component';
import type { ChosenReward } from '../../club-view/rewards/chosen-reward.service';
import { pointsOf } from '../../club-view/rewards/reward';
import { RewardShopService } from '../../club-view/rewards/reward-shop.service';
import { CodeConfirmService } from '../../core/club/code-confirm.service';
import { PointsSpendingService } from '../../core/club/points-spending.service';
import { TIME_LIMIT } from '../../core/http/time-limit';
import { LoadingService } from '../../core/messages/loading.service';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { PlaceholderComponent } from '../../ui-kit/placeholder/placeholder.component';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';

/** Buys a reward once its code is right. */
@Component({
  selector: 'app-exchange-code',
  imports: [
    CodeDestinationComponent,
    CodeEntryComponent,
    IonContent,
    LoadFailureComponent,
    PlaceholderComponent,
    TranslatePipe,
    UnclearPointsComponent,
  ],
  template: `
    <ion-content>
      <div class="page">
        @if (phone.hasValue()) {
          <app-code-destination [phone]="phone.value()" />
          <app-code-entry
            #entry
            again="SHOP.BUTTON.BUTTON_4"
            [reference]="reference()"
            [phone]="phone.value()"
            (accepted)="exchange()"
          />
        } @else if (phone.error()) {
          <app-load-failure (retried)="phone.reload()" />
        } @else {
          <app-placeholder shape="rows" [count]="1" />
        }
        <app-unclear-points />
      </div>
    </ion-content>
    <footer class="foot">
      <button
        class="button"
        [attr.form]="entry()?.formId"
        [disabled]="!entry()?.isComplete() || spending.unclear()"
      >
        {{ 'COMMON.BUTTONS.CONTINUE' | translate }}
      </button>
    </footer>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class ExchangeCodeComponent {
  private readonly codes = inject(CodeConfirmService);
  private readonly shop = inject(RewardShopService);
  private readonly ends = inject(SpendingEndService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalService);
  private readonly timeLimit = inject(TIME_LIMIT);
  protected readonly spending = inject(PointsSpendingService);

  readonly reward = input.required<ChosenReward>();

  /**
   * Absent until the phone has loaded. The button in the footer lies outside the entry's form, so
   * it is tied to it by formId and stays disabled until then.
   */
  protected readonly entry = viewChild(CodeEntryComponent);
  /**
   * Depends on no signal, so it loads once and again only when the member retries.
   */
  protected readonly phone = rxResource({ stream: () => this.codes.getCodePhone() });
  protected readonly reference = computed(() => String(this.reward().product.what_id));
  /** Of one unit, as the member has seen it. */
  private readonly price = linkedSignal(() => pointsOf(this.reward().product) ?? 0);

  protected async exchange(): Promise<void> {
    // Read before the first wait, so product and units are those for which the code was accepted.
    const { product, units } = this.reward();
    const price = await this.acceptedPrice();
    if (price === undefined) return;
    const purchase = {
      kind: 'purchase',
      code: product.what_cd,
      name: product.jwhat.product_info.item_sd,
      units,
      points: price * units,
    } as const;
    await this.ends.tell(this.spending.spend(purchase));
  }

  /** Of one unit. Undefined where the member doesn't want to pay what it costs now, or to wait for that. */
  private async acceptedPrice(): Promise<number | undefined> {
    const { product, units } = this.reward();
    // Without the limit, a price that never arrives would leave the exchange waiting for good.
    const price$ = this.shop.price(product).pipe(timeout(this.timeLimit));
    // The default turns a stream that ends without a value into undefined, where firstValueFrom
    // would otherwise reject.
    const price = await firstValueFrom(this.loading.during(price$), { defaultValue: undefined });
    // Compared per unit, so an unchanged price needs no question.
    if (price === undefined || price === this.price()) return price;
    // The member is shown totals: with 2 units, a rise from 500 to 600 is presented as 1000
    // against 1200.
    const changed = pointsPriceChanged(this.price() * units, price * units);
    // A dialog that ends without an answer counts as a refusal, and nothing is spent.
    const isWanted = await firstValueFrom(this.modals.show('white', changed), {
      defaultValue: false,
    });
    if (!isWanted) return undefined;
    // Remembers what was agreed to, so another attempt at the same price doesn't ask again. A
    // different reward would reset it to that product's own price.
    this.price.set(price);
    return price;
  }
}
