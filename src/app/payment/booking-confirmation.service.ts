import { inject, Service } from '@angular/core';
import { firstValueFrom, map, type Observable } from 'rxjs';
import { ConsultReservationService } from '../booking/bookings/consult-reservation.service';
import { ReservationService } from '../booking/bookings/reservation.service';
import { isPaid } from '../booking/codes/booking-codes';
import { DeviceService } from '../core/device/device.service';
import { NumberUtils } from '../core/utilities/number-utils';
import type { PayMode } from './hub/transaction';
import { note, type Payment, type PaymentEnd, type PaymentRoad, type Transaction } from './payment';
import { unbooked, unexpectedError } from './payment-messages';
import { PaymentConstants, PaymentOverlayService } from './payment-overlay.service';

/** Tells the company that a booking is paid, where it doesn't hear so from the payment service, or asks it. */
@Service()
export class BookingConfirmationService implements PaymentRoad {
  private readonly reservations = inject(ReservationService);
  private readonly consult = inject(ConsultReservationService);
  private readonly device = inject(DeviceService);
  private readonly overlay = inject(PaymentOverlayService);

  /** For a booking that costs nothing, or nothing more. */
  async ask(payment: Payment): Promise<Transaction> {
    return {
      open: async () => true,
      read: () => this.confirm(payment, '', 'V3'),
    };
  }

  isPaid(localizador: string): Observable<boolean> {
    return this.consult
      .getConsultReservation(localizador)
      .pipe(map(({ reserva }) => isPaid(reserva.estadoReserva)));
  }

  /** Euros that a booking still owes. `told` is what it owed before. */
  owed(localizador: string, told: number): Observable<number> {
    return this.consult
      .getPendingPayments(localizador)
      .pipe(map((pending) => NumberUtils.toNumber(pending, told)));
  }

  /** Without an answer the booking may be confirmed or not: it can be confirmed again. */
  async confirm(
    { localizador, importe, checkout }: Payment,
    transactionId: string,
    payMode: PayMode,
    cardNumber = '',
  ): Promise<PaymentEnd> {
    this.overlay.show(PaymentConstants.confirming);
    const request = {
      localizador,
      transactionId,
      importe,
      ...(checkout && { payMode }),
      tipoPago: payMode === 'V3' ? 'ingenico' : 'conexflow',
      sistema: this.device.deviceType,
    } as const;
    try {
      await firstValueFrom(this.reservations.confirmarReserva(request));
      return { state: 'paid', cardNumber };
    } catch (error) {
      note(error);
      return transactionId ? unbooked : { state: 'unknown', message: unexpectedError };
    }
  }
}
