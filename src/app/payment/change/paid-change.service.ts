import { inject, Service } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { ReservationService } from '../../booking/bookings/reservation.service';
import { ChangeSessionService } from '../../booking/session/change-session.service';
import { NumberUtils } from '../../core/utilities/number-utils';
import { optional } from '../../core/utilities/streams';
import { BookingConfirmationService } from '../booking-confirmation.service';
import type { Payment, PaymentEnd } from '../payment';
import { failureMessage, unconfirmed } from '../payment-messages';

/** Sees to it that a change which is paid is also booked, whatever others have saved meanwhile. */
@Service()
export class PaidChangeService {
  private readonly changes = inject(ChangeSessionService);
  private readonly bookings = inject(ReservationService);
  private readonly confirmation = inject(BookingConfirmationService);

  /** How the payment of a change has ended. What was paid for it counts when it is saved again. */
  async booked(payment: Payment, end: PaymentEnd): Promise<PaymentEnd> {
    if (end.state !== 'paid' || payment.importe <= 0) return end;
    const { localizador } = payment;
    const missing$ = this.changes.paidInVain(localizador).pipe(optional('the paid change'));
    const request = await firstValueFrom(missing$, { defaultValue: undefined });
    if (!request) return end;
    try {
      const answer = await firstValueFrom(this.bookings.reservation(request));
      const due = NumberUtils.toNumber(answer.importePendiente);
      if (answer.existeError || due === null || due > 0) return unconfirmed;
      const free = { ...payment, importe: 0 };
      const confirmed = await this.confirmation.confirm(free, '', 'V3');
      return confirmed.state === 'paid' ? end : confirmed;
    } catch (error) {
      return { ...unconfirmed, message: failureMessage(error) };
    }
  }
}
