import { Directive, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { NavController } from '@ionic/angular/nav-controller';
import { NavigateReserDataService } from '../../booking/bookings/navigate-reser-data.service';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { allowsChanges } from '../../booking/rules/booking-kinds';
import { ChangeSessionService } from '../../booking/session/change-session.service';
import { afterPause } from '../../core/device/pause.service';
import { tooLate } from '../../payment/change/too-late';
import { ModalService } from '../../ui-kit/dialog/modal.service';

/** A page whose cards lead to changes of a stored booking, inside `app-change-menu`. */
@Directive()
export abstract class ChangeMenuPage implements ViewWillEnter {
  protected readonly changes = inject(ChangeSessionService);
  protected readonly navigation = inject(NavController);
  protected readonly bookings = inject(NavigateReserDataService);
  protected readonly reservations = inject(ReservationPersService);
  protected readonly modals = inject(ModalService);

  constructor() {
    afterPause().subscribe(() => this.endWithItsDay());
  }

  ionViewWillEnter(): void {
    this.changes.leave();
    this.endWithItsDay();
  }

  protected open(route: string): void {
    void this.navigation.navigateForward(route);
  }

  private endWithItsDay(): void {
    const booking = this.reservations.reservationChangeActual;
    if (!booking || allowsChanges(booking)) return;
    this.modals.show('white', tooLate).subscribe(() => this.bookings.returnToBooking());
  }

  /** To the first menu, from which all others open. */
  protected close(): void {
    void this.navigation.navigateBack('/change-reservation');
  }
}
