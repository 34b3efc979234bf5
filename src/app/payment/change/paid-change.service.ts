import { inject, Service } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { ReservationService } from '../../booking/bookings/reservation.service';
import { ChangeSessionService } from '../../booking/session/change-session.service';
import { NumberUtils } from '../../core/utilities/number-utils';
import { optional } from '../../core/utilities/streams';
import { BookingConfirmationService } from '../booking-confirmation.service';
import { note, type Payment, type PaymentEnd } from '../payment';
import { arrived, unconfirmed } from '../payment-messages';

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
    if (request === 'moved') {
      const title = 'RESERVATION_DATA.TEXTS.TEXT_17';
      return { state: 'unknown', message: { ...arrived(payment), title } };
    }
    try {
      const { importePendiente } = await firstValueFrom(this.bookings.reservation(request));
      const due = NumberUtils.toNumber(importePendiente);
      // A company that wants more may not have heard of the payment yet: nobody pays twice.
      if (due === null || due > 0) return end;
      const confirmed = await this.confirmation.confirm({ ...payment, importe: 0 }, '', 'V3');
      return confirmed.state === 'paid' ? end : confirmed;
    } catch (error) {
      note(error);
      return unconfirmed;
    }
  }
}
