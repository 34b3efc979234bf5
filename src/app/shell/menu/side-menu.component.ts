import { ChangeDetectionStrategy, Component, inject, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { IonMenu } from '@ionic/angular/ion-menu';
import { IonNav } from '@ionic/angular/ion-nav';
import { TranslatePipe } from '@ngx-translate/core';
import { filter } from 'rxjs';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { MenuPage } from './menu.page';

/** The panel that the menu button of the home page opens, with a stack of screens of its own. */
@Component({
  selector: 'app-side-menu',
  imports: [HeaderComponent, IonMenu, IonNav, TranslatePipe],
  template: `
    <ion-menu
      #menu
      side="start"
      menuId="first"
      contentId="main"
      [attr.aria-label]="'COMMON.BUTTONS.MENU' | translate"
      (ionWillOpen)="rememberOpener()"
      (ionDidClose)="startOver()"
    >
      <app-header [options]="{ buttons: { close: true } }" (buttonPressed)="menu.close()" />
      <ion-nav [root]="firstScreen" />
    </ion-menu>
  `,
  styles: `
    ion-menu {
      --width: 100%;
      --max-width: 100%;
    }

    ion-nav {
      flex: 1;
      position: relative;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SideMenuComponent {
  private readonly menu = viewChild.required(IonMenu);
  private readonly screens = viewChild.required(IonNav);

  protected readonly firstScreen = MenuPage;
  private opener: Element | null = null;

  constructor() {
    // A link can open a page under it.
    inject(Router)
      .events.pipe(
        filter((event) => event instanceof NavigationEnd),
        takeUntilDestroyed(),
      )
      .subscribe(() => void this.menu().close());
  }

  protected rememberOpener(): void {
    this.opener = document.activeElement;
  }

  protected async startOver(): Promise<void> {
    if (this.opener instanceof HTMLElement) this.opener.focus({ preventScroll: true });
    if (await this.screens().canGoBack()) await this.screens().popToRoot({ animated: false });
  }
}
