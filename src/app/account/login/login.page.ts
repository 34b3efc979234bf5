import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { HeaderButton, type HeaderOptions, HeaderTheme } from '../../ui-kit/header/header-options';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** The door to the club account: sign in, join, or go on as a guest. */
@Component({
  selector: 'app-login',
  imports: [HeaderComponent, IconComponent, IonContent, TranslatePipe],
  templateUrl: './login.page.html',
  styleUrl: './login.page.scss',
})
export class LoginPage {
  private readonly navigation = inject(NavController);
  private readonly search = inject(NextTripPersService);

  protected readonly headerOptions: HeaderOptions = {
    buttons: { close: true },
    centerTitle: false,
    theme: HeaderTheme.transparent,
  };

  protected open(path: string): void {
    void this.navigation.navigateForward(path);
  }

  protected onButtonPressed(button: HeaderButton): void {
    if (button === HeaderButton.close) this.goHome();
  }

  protected goHome(): void {
    // Who came from their confirmed booking to join the club does not go back to it from here.
    this.search.setConfirmBackPassGuard(false);
    void this.navigation.navigateRoot('/tabs', { animationDirection: 'back' });
  }
}
