import { Service } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import type { ChangeFlowCode } from '../codes/trip-codes';
import type { ConsultReservation } from './consult-reservation';

/** Bookings attached by hand, and two marks that every booking request carries. */
@Service()
export class NewReservationPersService {
  private readonly attached = new BehaviorSubject<readonly ConsultReservation[]>([]);
  private readonly flowChange = new BehaviorSubject<ChangeFlowCode | ''>('');
  private readonly partnerTrip = new BehaviorSubject(false);

  readonly dataReservationPers$ = this.attached.asObservable();
  readonly flowChangeReservation$ = this.flowChange.asObservable();
  readonly isVeldrun$ = this.partnerTrip.asObservable();

  get dataReservationActual(): readonly ConsultReservation[] {
    return this.attached.value;
  }

  /** The searched route is served by the partner operator. */
  get isVeldrun(): boolean {
    return this.partnerTrip.value;
  }

  /** The kind of change under way; empty for a new booking. */
  getFlowChangeReservation(): ChangeFlowCode | '' {
    return this.flowChange.value;
  }

  attachedBooking(locator: string): ConsultReservation | undefined {
    return this.attached.value.find(isAt(locator));
  }

  /** In place of what was known of it before. */
  setDataReservationPersistence(booking: ConsultReservation): void {
    this.removeAttached(booking.reserva.localizadorReserva);
    this.attached.next([...this.attached.value, booking]);
  }

  removeAttached(locator: string): void {
    const isThere = isAt(locator);
    if (!this.attached.value.some(isThere)) return;
    this.attached.next(this.attached.value.filter((booking) => !isThere(booking)));
  }

  setFlowChangeReservation(code: ChangeFlowCode | ''): void {
    this.flowChange.next(code);
  }

  setIsVeldrun(isPartnerTrip: boolean): void {
    this.partnerTrip.next(isPartnerTrip);
  }

  /** Forgets the attached bookings. */
  clearData(): void {
    this.attached.next([]);
  }
}

const isAt = (locator: string) => (booking: ConsultReservation) =>
  booking.reserva.localizadorReserva === locator;
