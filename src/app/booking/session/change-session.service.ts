import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { defer, firstValueFrom, forkJoin, map, type Observable, takeUntil } from 'rxjs';
import { KeptPagesService } from '../../core/device/kept-pages.service';
import { loggable } from '../../core/errors/loggable';
import { StorageService } from '../../core/storage/storage.service';
import { type BookedTrip, bookedTrip, textsOf } from '../bookings/booked-trip';
import type { ConsultReservation } from '../bookings/consult-reservation';
import { ConsultReservationService } from '../bookings/consult-reservation.service';
import type { ContactData } from '../bookings/contact-data';
import { ContactDataService } from '../bookings/contact-data.service';
import type { BookingRequest } from '../bookings/create-reservation';
import { MapperService } from '../bookings/mapper.service';
import { NewReservationPersService } from '../bookings/new-reservation-pers.service';
import { alteredFields, isSame, onTopOf, type SentChange } from '../bookings/on-top-of';
import { ChangeFlowCode, ChangeOption } from '../codes/trip-codes';
import { ReservationPersService } from '../reservation/reservation-pers.service';
import { isPartnerTrip } from '../rules/routes';
import { CloseTripResumePersService } from '../search/close-trip-resume-pers.service';
import { NextTripPersService } from '../search/next-trip-pers.service';
import { BookingSessionService } from './booking-session.service';

/** The changes that the company and the pages of a trip have to be told of. */
const kinds = {
  dates: { code: ChangeFlowCode.date, option: ChangeOption.dates },
  hour: { code: ChangeFlowCode.hour, option: ChangeOption.hour },
  route: { code: ChangeFlowCode.route, option: ChangeOption.route },
  lap: { code: '', option: ChangeOption.lap },
  vehicle: { code: ChangeFlowCode.vehicle, option: null },
} as const;

/**
 * A stored booking while it is looked at and changed. Every save sends all that the stores hold, so
 * they hold what is booked and the one change that is being made.
 */
@Service()
export class ChangeSessionService {
  private readonly consult = inject(ConsultReservationService);
  private readonly payments = inject(ContactDataService);
  private readonly session = inject(BookingSessionService);
  private readonly reservations = inject(ReservationPersService);
  private readonly searches = inject(NextTripPersService);
  private readonly editedSearch = inject(CloseTripResumePersService);
  private readonly bookings = inject(NewReservationPersService);
  private readonly mapper = inject(MapperService);
  private readonly storage = inject(StorageService);
  private readonly translate = inject(TranslateService);
  private readonly pages = inject(KeptPagesService);

  private booked: BookedTrip | undefined;
  private isSaving = false;
  /** It is saved, but could not be loaded again: nobody knows yet how the company has booked it. */
  private isStale = false;

  /**
   * Puts a stored booking into the stores, then answers with it. It ends without an answer when
   * another booking or a new search came first. After a failure the stores are as they were. Pages
   * below that were about another booking or a search are gone.
   */
  open(locator: string): Observable<ConsultReservation> {
    return defer(() => {
      this.session.replace();
      const pagesBefore = this.pages.below();
      return this.read(locator).pipe(
        map(([booking, payment]) => {
          const before = this.reservations.getModifyinbReservation().locator;
          this.hold(booking, payment);
          if (this.booked?.modification.locator !== before) void this.pages.takeAway(pagesBefore);
          return booking;
        }),
      );
    });
  }

  /** The traveller picks a kind of change from a menu. */
  begin(kind: keyof typeof kinds): void {
    this.leave();
    const { code, option } = kinds[kind];
    this.bookings.setFlowChangeReservation(code);
    this.searches.setOptionSelectedToChange(option);
  }

  /** A change ends unsaved, or a menu of changes opens: nothing of it may travel with the next save. */
  leave(): void {
    this.bookings.setFlowChangeReservation('');
    this.searches.setOptionSelectedToChange(null);
    this.giveBack();
  }

  /**
   * What a save is about to send, on top of what the company holds now: the office, or another phone,
   * may have changed the booking since it was read. Undefined when the same was changed there, or the
   * trip has moved. The stores then hold the booking as it is now, and the change begins again.
   */
  async onTopOfHeld(change: BookingRequest): Promise<SentChange | undefined> {
    const { locator } = this.reservations.getModifyinbReservation();
    const [booking, payment] = await firstValueFrom(this.read(locator));
    const held = this.requestOf(booking);
    const request = this.onTopOf(held, change);
    if (!request) this.holdAnew(booking, payment);
    return request && { request, held };
  }

  /** The stores hold the booking as it is now, and the change that was begun starts again. */
  async beginAgain(): Promise<void> {
    const { locator } = this.reservations.getModifyinbReservation();
    this.holdAnew(...(await firstValueFrom(this.read(locator))));
  }

  /** The names of the fields that a save would alter of what is booked. */
  alteredFields(change: BookingRequest): readonly string[] {
    return this.booked ? alteredFields(change, this.mapper.getBookedRequest(this.booked)) : [];
  }

  /** Whether a change that was sent is the one that would be sent now, if nobody else had changed anything. */
  isSent({ request, held }: SentChange, change: BookingRequest): boolean {
    return isSame(this.onTopOf(held, change), request);
  }

  /** A stored booking as a save would send it that changes nothing. */
  async heldNow(locator: string): Promise<BookingRequest> {
    return this.requestOf(await firstValueFrom(this.consult.getConsultReservation(locator)));
  }

  /**
   * Sends the booking with one change. `change` writes it into the stores, which hold what is booked
   * then and, if nothing was saved, afterwards: so it can be tried again. Without it, as for a trip
   * that is chosen over several pages, the stores hold the change already and keep it until `leave`.
   *
   * True once it is saved and the stores hold the booking anew. While a save runs others do nothing.
   */
  async save(send: () => Promise<boolean>, change?: () => void): Promise<boolean> {
    if (this.isSaving) return false;
    this.isSaving = true;
    let isSaved = false;
    try {
      if (change) {
        this.giveBack();
        change();
      }
      isSaved = await send();
      if (isSaved) await this.reload();
      return isSaved;
    } finally {
      if (change && !isSaved) this.giveBack();
      this.isSaving = false;
    }
  }

  /** Makes up for a booking that could not be loaded after its last save: what was paid then is booked. */
  async loadMissed(): Promise<void> {
    const { locator } = this.reservations.getModifyinbReservation();
    if (this.isStale && this.isHeld)
      await firstValueFrom(this.open(locator), { defaultValue: null });
  }

  private read(locator: string): Observable<[ConsultReservation, ContactData | undefined]> {
    return forkJoin([
      this.consult.getConsultReservation(locator),
      this.payments.getBookingFromLocalStorage(locator),
    ]).pipe(takeUntil(this.session.replaced$));
  }

  private onTopOf(held: BookingRequest, change: BookingRequest): BookingRequest | undefined {
    if (!this.booked || !this.isHeld) return change;
    return onTopOf(held, change, this.mapper.getBookedRequest(this.booked));
  }

  private requestOf(booking: ConsultReservation): BookingRequest {
    return this.mapper.getBookedRequest(bookedTrip(booking, textsOf(this.translate)));
  }

  private hold(booking: ConsultReservation, payment: ContactData | undefined): void {
    const trip = bookedTrip(booking, textsOf(this.translate));
    this.session.clear();
    this.reservations.setChangePersistence(booking);
    this.payments.setContactData({
      cardNumber: booking.pago.numTarjeta,
      importe: trip.reservation.importesTotales.importeReserva,
      paymentMethod: payment?.paymentMethod,
    });
    this.booked = trip;
    this.isStale = false;
    this.putIntoStores(trip);
  }

  private holdAnew(booking: ConsultReservation, payment: ContactData | undefined): void {
    const code = this.bookings.getFlowChangeReservation();
    const option = this.searches.optionSelectedToChangeActual;
    this.hold(booking, payment);
    this.bookings.setFlowChangeReservation(code);
    this.searches.setOptionSelectedToChange(option);
  }

  /** A new search may have taken the place of the booking meanwhile. */
  private get isHeld(): boolean {
    const { locator } = this.reservations.getModifyinbReservation();
    return this.booked?.modification.locator === locator;
  }

  private giveBack(): void {
    if (this.booked && this.isHeld) this.putIntoStores(this.booked);
  }

  private putIntoStores(trip: BookedTrip): void {
    const { reservation, modification, search, tim, contribution } = trip;
    const { ida } = reservation;
    this.searches.setSearch(search);
    this.editedSearch.setDataClosePersistence(false);
    this.reservations.setBookedReservation(reservation, modification);
    this.reservations.setIsOpen({ ida: false, vuelta: false });
    this.reservations.setTim(tim);
    this.bookings.setIsVeldrun(isPartnerTrip(ida.originPort, ida.destinationPort));
    this.storage.setColaborateGNL(contribution || null);
  }

  /** The company may have changed more than it was asked for. */
  private async reload(): Promise<void> {
    const { locator } = this.reservations.getModifyinbReservation();
    if (!this.isHeld) return;
    try {
      await firstValueFrom(this.open(locator), { defaultValue: null });
    } catch (error) {
      console.warn('The changed booking could not be loaded again', loggable(error));
      // It is saved all the same: the next change starts from what was sent.
      this.isStale = true;
      this.booked = {
        reservation: this.reservations.reservationTripActual,
        modification: this.reservations.getModifyinbReservation(),
        search: this.searches.searchActual,
        tim: this.reservations.getTim(),
        contribution: this.storage.getColaborateGNLSync() ?? 0,
      };
      this.leave();
    }
  }
}
