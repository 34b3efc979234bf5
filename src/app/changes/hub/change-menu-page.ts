import { Directive, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { NavController } from '@ionic/angular/nav-controller';
import { ChangeSessionService } from '../../booking/session/change-session.service';

/** A page whose cards lead to changes of a stored booking, inside `app-change-menu`. */
@Directive()
export abstract class ChangeMenuPage implements ViewWillEnter {
  protected readonly changes = inject(ChangeSessionService);
  protected readonly navigation = inject(NavController);

  ionViewWillEnter(): void {
    this.changes.leave();
  }

  protected open(route: string): void {
    void this.navigation.navigateForward(route);
  }

  /** To the first menu, from which all others open. */
  protected close(): void {
    void this.navigation.navigateBack('/change-reservation');
  }
}
