import { inject, Service } from '@angular/core';
import type { BookingRequest } from '../../booking/bookings/create-reservation';
import type { SentChange } from '../../booking/bookings/on-top-of';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { allowsChanges } from '../../booking/rules/booking-kinds';
import { ChangeSessionService } from '../../booking/session/change-session.service';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { changedElsewhere } from './changed-elsewhere';
import { missedShip } from './missed-ship';
import { nothingChanged } from './nothing-changed';
import { tooLate } from './too-late';

/** How the company reaches the travellers. */
const CONTACT = ['mail', 'email', 'prefijo', 'telefono'];

/** Whether a change of a stored booking can be saved, whoever saves it. */
@Service()
export class SendableChangeService {
  private readonly changes = inject(ChangeSessionService);
  private readonly reservations = inject(ReservationPersService);
  private readonly modals = inject(ModalService);

  /**
   * What is to be sent. Nothing where the change can't be made, or is none: `startAgain` is called once the
   * traveller has read why.
   */
  async of(
    wanted: BookingRequest,
    startAgain: () => void,
    isCheckin = false,
  ): Promise<SentChange | undefined> {
    const change = await this.changes.onTopOfHeld(wanted);
    const obstacle = change ? this.obstacleTo(wanted, isCheckin) : changedElsewhere;
    if (!obstacle) return change;
    this.modals.show('white', obstacle, true).subscribe(startAgain);
    return undefined;
  }

  /** Of a booking that is still the one which the stores hold. */
  private obstacleTo(wanted: BookingRequest, isCheckin: boolean) {
    const altered = this.changes.alteredFields(wanted);
    if (!altered.length) return nothingChanged;
    const booked = this.reservations.reservationChangeActual;
    const isOpen = isCheckin || !booked || allowsChanges(booked);
    if (!isOpen && !altered.every((name) => CONTACT.includes(name))) return tooLate;
    return this.reservations.missesShip ? missedShip : undefined;
  }
}
