import { Component, ContentChild, ContentChildren, QueryList, ViewChild } from '@angular/core';
import { IonTabs } from '@ionic/angular/common';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { IonTabBar } from '@ionic/angular/ion-tab-bar';

/**
 * The mobile kit's tabs, for pages with addresses. The kit's own component brings every control
 * that any page of the app uses, and the first page would load them all.
 */
@Component({
  // eslint-disable-next-line @angular-eslint/component-selector -- the kit looks for it by this name
  selector: 'ion-tabs',
  imports: [IonRouterOutlet],
  template: `
    <div>
      <ion-router-outlet
        #outlet
        tabs="true"
        (stackWillChange)="onStackWillChange($event)"
        (stackDidChange)="onStackDidChange($event)"
      />
    </div>
    <nav>
      <!-- After this the kit puts its bar. -->
      <i #tabsInner hidden></i>
      <ng-content />
    </nav>
  `,
  styles: `
    :host {
      position: absolute;
      inset: 0;
      display: flex;
      flex-direction: column;
      contain: layout size style;
    }

    div {
      position: relative;
      flex: 1;
      contain: layout size style;
    }
  `,
})
export class TabPagesComponent extends IonTabs {
  @ViewChild('outlet', { read: IonRouterOutlet }) outlet!: IonRouterOutlet;
  @ContentChild(IonTabBar) tabBar!: IonTabBar;
  @ContentChildren(IonTabBar) tabBars!: QueryList<IonTabBar>;
  readonly tabs = new QueryList<never>();
}
