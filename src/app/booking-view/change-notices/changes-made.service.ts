import { inject, Service } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { cheaperTrip } from './cheaper-trip';
import { ConfirmChangesComponent } from './confirm-changes.component';

/** What is told around the save of every change of a stored booking. */
@Service()
export class ChangesMadeService {
  private readonly reservations = inject(ReservationPersService);
  private readonly modals = inject(ModalService);

  /** Before it: whoever pays less than before reads that nothing is given back, and may leave it then. */
  async isWanted(price = 0): Promise<boolean> {
    if (price >= 0) return true;
    return firstValueFrom(this.modals.show('white', cheaperTrip), { defaultValue: false });
  }

  /** "Changes made successfully", and the way back to the booking. */
  tell() {
    const [holder] = this.reservations.reservationTripActual.ida.checkout.passengers;
    return this.modals.show('white', {
      childComponent: ConfirmChangesComponent,
      parameters: { email: holder?.email ?? '' },
    });
  }
}
