import { inject, Service } from '@angular/core';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { ConfirmChangesComponent } from './confirm-changes.component';

/** The end of every change of a stored booking. */
@Service()
export class ChangesMadeService {
  private readonly reservations = inject(ReservationPersService);
  private readonly modals = inject(ModalService);

  /** "Changes made successfully", and the way back to the booking. */
  tell() {
    const [holder] = this.reservations.reservationTripActual.ida.checkout.passengers;
    return this.modals.show('white', {
      childComponent: ConfirmChangesComponent,
      parameters: { email: holder?.email ?? '' },
    });
  }
}
