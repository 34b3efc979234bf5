import { Component, computed, inject, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ViewDidEnter, ViewDidLeave, ViewWillEnter, ViewWillLeave } from '@ionic/angular';
import { IonTabBar } from '@ionic/angular/ion-tab-bar';
import { IonTabButton } from '@ionic/angular/ion-tab-button';
import { TranslatePipe } from '@ngx-translate/core';
import { OfferStorageService } from '../../core/club/offer-storage.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { FlowDataService } from '../../core/quayline/flow-data.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { tabName } from './tab-name';
import { TabPagesComponent } from './tab-pages.component';
import { TabsSelectedService } from './tabs-selected.service';

/** The bar at the foot of the screen, with the page of the selected tab above it. */
@Component({
  selector: 'app-tabs',
  imports: [TabPagesComponent, IonTabBar, IonTabButton, IconComponent, TranslatePipe],
  templateUrl: './tabs.page.html',
  styleUrl: './tabs.page.scss',
})
export class TabsPage implements ViewWillEnter, ViewDidEnter, ViewWillLeave, ViewDidLeave {
  private readonly selectedTab = inject(TabsSelectedService);
  private readonly flow = inject(FlowDataService);
  private readonly tabs = viewChild.required(TabPagesComponent);

  private readonly members = inject(UserDataPersService);
  private readonly offers = toSignal(inject(OfferStorageService).getOfferAvailable$());

  protected readonly isLogged = this.members.isSignedIn;
  protected readonly name = computed(() =>
    this.isLogged() ? tabName(this.members.member().userData.nombre) : '',
  );
  protected readonly newOffers = computed(() => (this.isLogged() && this.offers()) || 0);

  /** The page that was on screen when another one was laid over the tabs. */
  private covered: Element | null = null;

  protected selectTab(tab: string): void {
    this.selectedTab.setTabsPersistence(tab);
    if (tab === 'my-account') this.flow.setDataFlow('my-account');
  }

  // The kit tells only the tab bar that a page outside the tabs has come or gone.
  ionViewWillEnter(): void {
    this.passOn('ionViewWillEnter');
  }

  ionViewDidEnter(): void {
    this.passOn('ionViewDidEnter');
    this.covered = null;
  }

  ionViewWillLeave(): void {
    this.covered = this.pageOnScreen;
    this.passOn('ionViewWillLeave');
  }

  ionViewDidLeave(): void {
    this.passOn('ionViewDidLeave');
  }

  /** A page that has changed meanwhile hears from the kit itself. */
  private passOn(event: string): void {
    if (this.covered === this.pageOnScreen) this.covered?.dispatchEvent(new CustomEvent(event));
  }

  private get pageOnScreen(): Element | null {
    return this.tabs().outlet.nativeEl.querySelector(':scope > .ion-page:not(.ion-page-hidden)');
  }
}
