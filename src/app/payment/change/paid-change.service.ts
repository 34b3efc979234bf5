import { inject, Service } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import {
  isBooked,
  isSame,
  onTopOf,
  requestFor,
  type SentChange,
} from '../../booking/bookings/on-top-of';
import { ReservationService } from '../../booking/bookings/reservation.service';
import { ChangeSessionService } from '../../booking/session/change-session.service';
import { NumberUtils } from '../../core/utilities/number-utils';
import { BookingConfirmationService } from '../booking-confirmation.service';
import type { Payment } from '../payment';

/** Sees to it that a change which is paid is also booked, whatever others have saved meanwhile. */
@Service()
export class PaidChangeService {
  private readonly changes = inject(ChangeSessionService);
  private readonly bookings = inject(ReservationService);
  private readonly confirmation = inject(BookingConfirmationService);

  /** Whether it stands in the booking, of whose payment nobody else can tell. */
  async isBooked(localizador: string, change: SentChange): Promise<boolean> {
    return isBooked(change, await this.changes.heldNow(localizador)) ?? false;
  }

  /** Nobody has changed the booking since a change was sent, which would undo that once it is paid. */
  async isUpToDate({ localizador, change }: Payment): Promise<boolean> {
    return !change || isSame(await this.changes.heldNow(localizador), change.held);
  }

  /**
   * False where it can't be booked any more. While it waited for its payment, one that was saved elsewhere has
   * taken its place: it is sent again, on top of that, and what was paid for it counts. Undefined as long as the
   * company may not have heard of the payment: nothing has taken its place, and money is wanted for it.
   */
  async book(payment: Payment, change: SentChange, isAgain = false): Promise<boolean | undefined> {
    const now = await this.changes.heldNow(payment.localizador);
    if (isBooked(change, now) ?? true) return true;
    const request = onTopOf(now, change.request, change.held);
    if (!request) return false;
    const save$ = this.bookings.reservation(requestFor({ ...change, request }));
    const { existeError, importePendiente } = await firstValueFrom(save$);
    const due = NumberUtils.toNumber(importePendiente);
    if (existeError) return false;
    if (due === null || due > 0) return isSame(now, change.held) ? undefined : false;
    const { state } = await this.confirmation.confirm({ ...payment, importe: 0 }, '', 'V3');
    if (state !== 'paid') throw new Error('A paid change could not be confirmed');
    const then = await this.changes.heldNow(payment.localizador);
    if (isBooked(change, then) ?? true) return true;
    // Somebody may have been quicker once more. But the company may also write what it has taken in its own words.
    return isAgain ? isSame(then, now) : this.book(payment, change, true);
  }
}
