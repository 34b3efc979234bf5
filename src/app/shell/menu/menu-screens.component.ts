import { Component, viewChild } from '@angular/core';
import { IonNav } from '@ionic/angular/ion-nav';
import { MenuPage } from './menu.page';

/** The stack of screens in the side menu. */
@Component({
  selector: 'app-menu-screens',
  imports: [IonNav],
  template: `<ion-nav [root]="firstScreen" />`,
  styles: `
    :host {
      flex: 1;
      position: relative;
    }
  `,
})
export class MenuScreensComponent {
  private readonly screens = viewChild.required(IonNav);

  protected readonly firstScreen = MenuPage;

  async startOver(): Promise<void> {
    if (await this.screens().canGoBack()) await this.screens().popToRoot({ animated: false });
  }
}
