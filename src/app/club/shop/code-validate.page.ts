import { Component, computed, DestroyRef, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { ChosenRewardService } from '../../club-view/rewards/chosen-reward.service';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { ExchangeCodeComponent } from './exchange-code.component';
import { ExchangedComponent } from './exchanged.component';

/** Asks for a code before points are spent. Whoever comes here with nothing chosen is led to the shop. */
@Component({
  selector: 'app-code-validate',
  imports: [ExchangeCodeComponent, HeaderComponent, TranslatePipe],
  template: `
    <app-header [heading]="'SHOP.TEXTS.TEXT_13' | translate" />
    <!-- Another choice begins anew, with a code of its own. -->
    @for (reward of rewards(); track reward) {
      <app-exchange-code [reward]="reward" (exchanged)="congratulate(reward.product.what_cd)" />
    }
  `,
})
export class CodeValidatePage implements ViewWillEnter {
  private readonly choice = inject(ChosenRewardService);
  private readonly navigation = inject(NavController);
  private readonly modals = inject(ModalService);

  protected readonly rewards = computed(() => [this.choice.chosen()].filter((one) => one !== null));

  constructor() {
    inject(DestroyRef).onDestroy(() => this.choice.forget());
  }

  ionViewWillEnter(): void {
    if (!this.choice.chosen()) void this.goToShop();
  }

  /** Over the shop, so that no way leads back to the code. */
  protected async congratulate(code: string): Promise<void> {
    this.choice.forget();
    await this.goToShop();
    this.modals.show('internalWhite', {
      childComponent: ExchangedComponent,
      parameters: { code },
      cssClass: 'modal-100',
    });
  }

  private async goToShop(): Promise<void> {
    await this.navigation.navigateBack('/tabs/shop');
  }
}
