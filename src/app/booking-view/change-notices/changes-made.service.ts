import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { filter, firstValueFrom } from 'rxjs';
import { NavigateReserDataService } from '../../booking/bookings/navigate-reser-data.service';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { allowsChanges } from '../../booking/rules/booking-kinds';
import { isTurnedAway, type PassportTerms } from '../../booking/rules/passports';
import { stillHere } from '../../core/utilities/page-left';
import { StringUtils } from '../../core/utilities/string-utils';
import { changesOver } from '../../payment/change/too-late';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { cheaperTrip } from './cheaper-trip';
import { ConfirmChangesComponent } from './confirm-changes.component';
import { passportsNeeded } from './passports-needed';

/** What is told around the save of every change of a stored booking. */
@Service()
export class ChangesMadeService {
  private readonly reservations = inject(ReservationPersService);
  private readonly modals = inject(ModalService);
  private readonly bookingDetail = inject(NavigateReserDataService);
  private readonly router = inject(Router);

  /** From the day of departure on the port takes over: whoever has a change open still reads so, and is led back. */
  isInTime(): boolean {
    const booking = this.reservations.reservationChangeActual;
    if (!booking || allowsChanges(booking)) return true;
    this.modals.show('white', changesOver).subscribe(() => this.bookingDetail.returnToBooking());
    return false;
  }

  /** Before it: whoever pays less than before reads that nothing is given back, and may leave it then. */
  async isWanted(price = 0): Promise<boolean> {
    if (price >= 0) return true;
    return firstValueFrom(this.modals.show('white', cheaperTrip), { defaultValue: false });
  }

  /** Before its price is accepted: whoever would be turned away at the quay is named. Passports get renewed. */
  async isGoodFor(terms: PassportTerms): Promise<boolean> {
    const { passengers } = this.reservations.reservationTripActual.ida.checkout;
    const names = passengers
      .filter((one) => isTurnedAway(one, terms))
      .map(({ name, lastName }) => [name, lastName].map(StringUtils.personName).join(' '));
    if (!names.length) return true;
    const told$ = this.modals.show('white', passportsNeeded(names.join(', ')));
    return firstValueFrom(told$, { defaultValue: false });
  }

  /**
   * Called before a save. Gives what tells its success then: "Changes made successfully", and the way back to the
   * booking. Whoever has followed a link meanwhile only reads of it, and stays where they are.
   */
  onceSaved() {
    const isHere = stillHere(this.router);
    return () => {
      // Amazon Pay ends there.
      const isWaiting = isHere() || this.router.url.startsWith('/confirmation');
      const [holder] = this.reservations.reservationTripActual.ida.checkout.passengers;
      return this.modals
        .show(isWaiting ? 'white' : 'internalWhite', {
          childComponent: ConfirmChangesComponent,
          parameters: { email: (isWaiting && holder?.email) || '' },
        })
        .pipe(filter(() => isWaiting));
    };
  }
}
