import { inject, Service, signal } from '@angular/core';
import { defer, type Observable } from 'rxjs';
import { StorageKey } from '../../core/storage/storage-keys';
import { StorageService } from '../../core/storage/storage.service';
import { ReservationPersService } from '../reservation/reservation-pers.service';
import type { ContactData } from './contact-data';

/** How the last booking was paid, and on the device how each one was. */
@Service()
export class ContactDataService {
  private readonly storage = inject(StorageService);
  private readonly reservations = inject(ReservationPersService);
  private readonly summary = signal<ContactData>({});

  get contactData(): ContactData {
    return this.summary();
  }

  /** Whom the company tells of the trip, and how it was paid. */
  getData() {
    const { cardNumber, importe, paymentMethod } = this.summary();
    const { isModification, importeTotalReserva } = this.reservations.getModifyinbReservation();
    const [holder] = this.reservations.reservationTripActual.ida.checkout.passengers;
    return {
      total: isModification ? importeTotalReserva : importe,
      cardNumber,
      paymentType: paymentMethod,
      email: holder?.email ?? '',
      phone: holder ? `${holder.prefixPhone}${holder.phone}` : '',
    };
  }

  setContactData(summary: ContactData, isToBeSaved = false): void {
    this.summary.set(summary);
    if (isToBeSaved) this.saveBookingInfoInLocalStorage(summary);
  }

  getBookingFromLocalStorage(locator: string): Observable<ContactData | undefined> {
    return defer(async () => {
      const list = await this.storage.getList<ContactData>(StorageKey.bookingList);
      return list.find(({ bookingId }) => bookingId === locator);
    });
  }

  saveBookingInfoInLocalStorage(summary: ContactData): void {
    this.storage
      .changeList<ContactData>(StorageKey.bookingList, (kept) => [
        ...kept.filter(({ bookingId }) => bookingId !== summary.bookingId),
        summary,
      ])
      .catch((error: unknown) => {
        console.warn('Contact Data Service - saveBookingInfoInLocalStorage', error);
      });
  }
}
