import { inject, Service } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { ReservationPersService } from '../reservation/reservation-pers.service';
import { ChangeSessionService } from '../session/change-session.service';

/** Where the detail of a booking was opened from, and so where it leads back to. */
@Service()
export class NavigateReserDataService {
  private readonly navigation = inject(NavController);
  private readonly reservations = inject(ReservationPersService);
  private readonly changes = inject(ChangeSessionService);

  private fromHome = false;
  private fromConfirmation = false;

  get isHomeActual(): boolean {
    return this.fromHome;
  }

  get isConfirmActual(): boolean {
    return this.fromConfirmation;
  }

  setIsHomePersistence(fromHome: boolean): void {
    this.fromHome = fromHome;
  }

  setIsConfirmPersistence(fromConfirmation: boolean): void {
    this.fromConfirmation = fromConfirmation;
  }

  /** For the detail that is opened again: it leads back to where it did before. */
  visitOf(localizador: string | undefined) {
    return { localizador, confirmacion: this.fromConfirmation, home: this.fromHome };
  }

  /** To the detail of the stored booking. A change that isn't saved ends here. */
  returnToBooking(): void {
    this.changes.leave();
    const { locator } = this.reservations.getModifyinbReservation();
    void this.navigation.navigateForward('/reservation-data', { state: this.visitOf(locator) });
  }
}
