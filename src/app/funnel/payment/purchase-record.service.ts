import { inject, Service } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { ContactDataService } from '../../booking/bookings/contact-data.service';
import { PaymentMethodCode } from '../../booking/codes/booking-codes';
import { ResidenceCode } from '../../booking/codes/residence-codes';
import { companionOf, isSameCompanion } from '../../booking/reservation/companion';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { CustomerDataForm, CustomerDataMethod, itemsOf } from '../../core/club/customer-data';
import { SavedDataService } from '../../core/club/saved-data.service';
import { PushNotificationService } from '../../core/outside/push-notification.service';
import { optional } from '../../core/utilities/streams';
import { InvoiceRequestsService } from '../../payment/invoice/invoice-requests.service';
import type { Payment } from '../../payment/payment';

const methodTags: Partial<Record<PaymentMethodCode, string>> = {
  [PaymentMethodCode.creditCard]: 'Tarjeta',
  [PaymentMethodCode.paypal]: 'Paypal',
};

/** What is kept of a purchase: on the phone, with those who send it messages, and at the club. */
@Service()
export class PurchaseRecordService {
  private readonly reservations = inject(ReservationPersService);
  private readonly searches = inject(NextTripPersService);
  private readonly contact = inject(ContactDataService);
  private readonly push = inject(PushNotificationService);
  private readonly savedData = inject(SavedDataService);
  private readonly invoices = inject(InvoiceRequestsService);

  keep(payment: Payment, cardNumber: string): void {
    const { localizador, importe, method } = payment;
    const summary = { bookingId: localizador, cardNumber, importe, paymentMethod: method };
    this.contact.setContactData(summary, true);
    this.setOneSignalData(payment);
    // The data for it have gone with the booking.
    const { invoice } = this.reservations.reservationTripActual.ida.checkout;
    if (invoice.code) this.invoices.add(localizador);
  }

  private setOneSignalData({ localizador, importe, method }: Payment): void {
    if (method === PaymentMethodCode.amazonPay && importe > 0) return;
    const { ida, vuelta } = this.reservations.reservationTripActual;
    this.push.setBookingData({
      localizador,
      metodo_pago: methodTags[method] ?? null,
      ferry_ida: ida.boat,
      ferry_vuelta: vuelta.boat,
      residente: this.searches.nextTripPlanningActual.residencia === ResidenceCode.r,
      tipo_residente: this.searches.getNameResidentDiscount(),
    });
  }

  /**
   * Travellers whom the member wants to find again: before they pay, since the phone may close the app
   * meanwhile. The club gets each of them once, however often they are paid for.
   */
  async savePassengerAdd(): Promise<void> {
    const passengers = await firstValueFrom(this.reservations.passengerToSave$);
    if (!passengers?.length) return;
    this.reservations.setPassengersToSave([]);
    const benefit = await firstValueFrom(this.reservations.bonusCode$);
    const companions = passengers.map((passenger) => companionOf(passenger, benefit));
    this.savedData
      .saveOnTop((items) => {
        const known = itemsOf(items, CustomerDataForm.companion);
        return companions
          .filter((companion) => !known.some(({ data }) => isSameCompanion(data, companion)))
          .map((data) => ({
            data,
            form_sd: CustomerDataForm.companion,
            method: CustomerDataMethod.post,
          }));
      })
      // An error beside the payment would look like one of the payment.
      .pipe(optional('new companions'))
      .subscribe();
  }
}
