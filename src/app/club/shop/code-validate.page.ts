/*
 * Hosts the code entry for the reward held by ChosenRewardService. The choice lives outside the
 * page, so the page reads it on entry, follows its changes while open, and clears it when
 * destroyed.
 */
import { Component, computed, DestroyRef, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { ChosenRewardService } from '../../club-view/rewards/chosen-reward.service';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { ExchangeCodeComponent } from './exchange-code.component';

/** Asks for a code before points are spent. Whoever comes here with nothing chosen is led to the shop. */
@Component({
  selector: 'app-code-validate',
  imports: [ExchangeCodeComponent, HeaderComponent, TranslatePipe],
  template: `
    <!-- To where the reward was chosen: the shop, the home page or a booking. -->
    <app-header
      [heading]="'SHOP.TEXTS.TEXT_13' | translate"
      [options]="{ disabledBackNavigation: true }"
      (buttonPressed)="navigation.back()"
    />
    <!-- Another choice begins anew, with a code of its own. -->
    @for (reward of rewards(); track reward) {
      <app-exchange-code [reward]="reward" />
    }
  `,
})
export class CodeValidatePage implements ViewWillEnter {
  private readonly choice = inject(ChosenRewardService);
  protected readonly navigation = inject(NavController);

  /**
   * A list of one or none, so that the template can track the reward by identity: a new object
   * destroys the old code entry and creates a fresh one.
   */
  protected readonly rewards = computed(() => [this.choice.chosen()].filter((one) => one !== null));

  constructor() {
    // Bound to destruction and not to leaving, so the choice survives while the page is merely
    // covered by another.
    inject(DestroyRef).onDestroy(() => this.choice.forget());
  }

  ionViewWillEnter(): void {
    if (!this.choice.chosen()) void this.navigation.navigateBack('/tabs/shop');
  }
}
