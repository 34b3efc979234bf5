import { inject, Service } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { ReservationService } from '../booking/bookings/reservation.service';
import { DeviceService } from '../core/device/device.service';
import type { PayMode } from './hub/transaction';
import type { Payment, PaymentEnd, PaymentRoad, Transaction } from './payment';
import { unexpectedError } from './payment-messages';
import { PaymentConstants, PaymentOverlayService } from './payment-overlay.service';

/** Tells the company that a booking is paid, where it doesn't hear so from the payment service. */
@Service()
export class BookingConfirmationService implements PaymentRoad {
  private readonly reservations = inject(ReservationService);
  private readonly device = inject(DeviceService);
  private readonly overlay = inject(PaymentOverlayService);

  /** For a booking that costs nothing, or nothing more. */
  async ask(payment: Payment): Promise<Transaction> {
    return {
      open: async () => true,
      read: () => this.confirm(payment, '', 'V3'),
    };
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
    } catch {
      return { state: 'unknown', message: unexpectedError };
    }
  }
}
