import { Component, inject, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { IonMenu } from '@ionic/angular/ion-menu';
import { TranslatePipe } from '@ngx-translate/core';
import { filter } from 'rxjs';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { MenuScreensComponent } from './menu-screens.component';

/** The panel that the menu button of the home page opens, with a stack of screens of its own. */
@Component({
  selector: 'app-side-menu',
  imports: [HeaderComponent, IonMenu, MenuScreensComponent, TranslatePipe],
  template: `
    <ion-menu
      #menu
      side="start"
      menuId="first"
      contentId="main"
      [attr.aria-label]="'COMMON.BUTTONS.MENU' | translate"
      (ionWillOpen)="isWanted.set(true)"
      (ionDidClose)="startOver()"
    >
      <app-header [options]="{ buttons: { close: true } }" (buttonPressed)="menu.close()" />
      @defer (on idle; when isWanted()) {
        <app-menu-screens #screens />
      }
    </ion-menu>
  `,
  styles: `
    ion-menu {
      --width: 100%;
      --max-width: 100%;
    }
  `,
})
export class SideMenuComponent {
  private readonly menu = viewChild.required(IonMenu);
  private readonly screens = viewChild<MenuScreensComponent>('screens');
  /** By somebody who is faster than the phone. */
  protected readonly isWanted = signal(false);

  constructor() {
    // A link can open a page under it.
    inject(Router)
      .events.pipe(
        filter((event) => event instanceof NavigationEnd),
        takeUntilDestroyed(),
      )
      .subscribe(() => void this.close());
  }

  /** The kit takes the focus away even from a page under which no menu is open. */
  private async close(): Promise<void> {
    if (await this.menu().isOpen()) await this.menu().close();
  }

  protected async startOver(): Promise<void> {
    await this.screens()?.startOver();
  }
}
