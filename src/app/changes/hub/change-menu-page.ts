import { Directive, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { NavController } from '@ionic/angular/nav-controller';
import { ChangeSessionService } from '../../booking/session/change-session.service';
import { ChangesMadeService } from '../../booking-view/change-notices/changes-made.service';
import { afterPause } from '../../core/device/pause.service';

/** A page whose cards lead to changes of a stored booking, inside `app-change-menu`. */
@Directive()
export abstract class ChangeMenuPage implements ViewWillEnter {
  protected readonly changes = inject(ChangeSessionService);
  protected readonly navigation = inject(NavController);
  private readonly changesMade = inject(ChangesMadeService);

  constructor() {
    afterPause().subscribe(() => this.changesMade.isInTime());
  }

  ionViewWillEnter(): void {
    this.changes.leave();
    this.changesMade.isInTime();
  }

  protected open(route: string): void {
    void this.navigation.navigateForward(route);
  }

  /** To the first menu, from which all others open. */
  protected close(): void {
    void this.navigation.navigateBack('/change-reservation');
  }
}
