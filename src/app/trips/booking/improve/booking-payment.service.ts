import { computed, inject, Injectable, signal } from '@angular/core';
import { PaymentMethodCode } from '../../../booking/codes/booking-codes';
import { ExtraUnitsService } from '../../../booking/extras/extra-units.service';
import { euros } from '../../../booking/reservation/reservation-totals';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { ChangesMadeService } from '../../../booking-view/change-notices/changes-made.service';
import { UtilityService } from '../../../payment/change/utility.service';

/** What there is to pay on the page of a stored booking: what it owes, and the extras added to it. */
@Injectable()
export class BookingPaymentService {
  private readonly reservations = inject(ReservationPersService);
  private readonly units = inject(ExtraUnitsService);
  private readonly updates = inject(UtilityService);
  private readonly changesMade = inject(ChangesMadeService);

  /** Euros that are still to be paid; undefined until the company has told. */
  readonly pending = signal<number | undefined>(undefined);
  readonly method = signal<PaymentMethodCode | undefined>(PaymentMethodCode.creditCard);
  /** The traveller chooses how to pay. */
  readonly isPaying = signal(false);
  private readonly isPayNow = signal(false);

  private readonly added = computed(() => [
    ...this.units.added('ida'),
    ...this.units.added('vuelta'),
  ]);
  readonly total = computed(() =>
    euros(this.added().reduce((sum, { precio }) => sum + precio, this.pending() ?? 0)),
  );
  readonly isDue = computed(() => this.isPayNow() || this.added().length > 0);

  /** Another booking is opened. */
  startAfresh(): void {
    this.pending.set(undefined);
    this.isPaying.set(false);
    this.isPayNow.set(false);
  }

  payNow(): void {
    this.isPayNow.set(true);
  }

  /** The traveller is back at the booking; what was added stays added. */
  leave(): void {
    if (!this.updates.isBusy()) this.isPaying.set(false);
  }

  /** Pays what is due, with the extras that were added. `reload` shows the booking as it is then. */
  async save(reload: () => void): Promise<void> {
    if (this.updates.isBusy()) return;
    const tellSaved = this.changesMade.onceSaved();
    const isSaved = await this.pay(reload);
    this.isPaying.set(false);
    this.isPayNow.set(false);
    if (!isSaved) return;
    this.pending.set(undefined);
    reload();
    // The company may have booked it only a moment later.
    tellSaved().subscribe(reload);
  }

  private pay(startAgain: () => void): Promise<boolean> {
    const [importe, method] = [this.total(), this.method() ?? PaymentMethodCode.creditCard];
    if (this.added().length) {
      return this.updates.updateBooking({ amount: importe, method }, startAgain);
    }
    const { locator } = this.reservations.getModifyinbReservation();
    return this.updates.payNow({ localizador: locator, importe, method });
  }
}
