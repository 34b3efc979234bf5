import { Component, computed, inject, input, viewChild } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { CodeDestinationComponent } from '../../club-view/code-entry/code-destination.component';
import { CodeEntryComponent } from '../../club-view/code-entry/code-entry.component';
import { pointsKept } from '../../club-view/points/points-kept';
import { UnclearPointsComponent } from '../../club-view/points/unclear-points.component';
import {
  type ChosenReward,
  ChosenRewardService,
} from '../../club-view/rewards/chosen-reward.service';
import { CodeConfirmService } from '../../core/club/code-confirm.service';
import { purchaseOf } from '../../core/club/exchange';
import { LoyaltyService } from '../../core/club/loyalty.service';
import { type PointsKept, PointsSpendingService } from '../../core/club/points-spending.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { RefusalService } from '../../core/messages/refusal.service';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { PlaceholderComponent } from '../../ui-kit/placeholder/placeholder.component';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';
import { ExchangedComponent } from './exchanged.component';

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
        form="one-time-code"
        [disabled]="!entry()?.isComplete() || spending.isUnclear()"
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
  private readonly club = inject(LoyaltyService);
  private readonly members = inject(UserDataPersService);
  private readonly refusals = inject(RefusalService);
  private readonly modals = inject(ModalService);
  private readonly choice = inject(ChosenRewardService);
  private readonly navigation = inject(NavController);
  protected readonly spending = inject(PointsSpendingService);

  readonly reward = input.required<ChosenReward>();

  protected readonly entry = viewChild(CodeEntryComponent);
  protected readonly phone = rxResource({ stream: () => this.codes.getCodePhone() });
  protected readonly reference = computed(() => String(this.reward().product.what_id));

  /** Its end is told wherever the member is by then: they may have left while nobody knew it. */
  protected exchange(lost?: PointsKept): void {
    const { product, units } = this.reward();
    const purchase = purchaseOf(product.what_cd, units, this.members.userData.userData.email);
    this.spending.spend(this.club.setExchangesChange(purchase), lost).subscribe((end) => {
      if (end.state === 'done') void this.congratulate(product.what_cd);
      else if (end.state === 'refused') this.refusals.tell(end.refusal);
      // Nobody may take it for another try of what they have chosen since.
      else if (this.choice.chosen() === this.reward()) this.offerAnotherTry(end);
    });
  }

  /** Over the shop, so that no way leads back to the code. */
  private async congratulate(code: string): Promise<void> {
    if (this.choice.chosen()) {
      this.choice.forget();
      await this.navigation.navigateBack('/tabs/shop');
    }
    this.modals.show('internalWhite', {
      childComponent: ExchangedComponent,
      parameters: { code },
      cssClass: 'modal-100',
    });
  }

  private offerAnotherTry(end: PointsKept): void {
    this.modals.show('white', pointsKept).subscribe((isWanted) => {
      if (isWanted) this.exchange(end);
    });
  }
}
