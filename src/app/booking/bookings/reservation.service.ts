import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { api, CommunicationService } from '../../core/http/communication.service';
import type { CreateReservationResponse } from '../reservation/reservation';
import type {
  BookingRequest,
  ConfirmReservationRequest,
  CreateReservationPayload,
} from './create-reservation';
import { NewReservationPersService } from './new-reservation-pers.service';

/** Makes, changes, confirms and cancels bookings, and keeps what the checkout asks only once. */
@Service()
export class ReservationService {
  private readonly communication = inject(CommunicationService);
  private readonly bookings = inject(NewReservationPersService);

  private isTooYoungForTheClub: boolean | undefined;
  private hasJoinedTheClub: boolean | undefined;

  /** A refusal is an answer too, see `existeError`. */
  reservation(request: BookingRequest): Observable<CreateReservationResponse> {
    const typeChange = this.bookings.getFlowChangeReservation();
    const payload: CreateReservationPayload = { ...request, typeChange };
    return this.communication.post(api`crearReserva`, payload);
  }

  /** Any answer but a failure means that the booking is confirmed. */
  confirmarReserva(request: ConfirmReservationRequest): Observable<unknown> {
    return this.communication.post(api`confirmarreserva`, request, 'text');
  }

  cancelReservation(localizador: string): Observable<unknown> {
    return this.communication.get(api`cancelarReserva`, { localizador }, 'text');
  }

  /** The first traveller is under 18, and can't join the club. */
  getAgeR(): boolean | undefined {
    return this.isTooYoungForTheClub;
  }

  setAgeR(isTooYoung: boolean): void {
    this.isTooYoungForTheClub = isTooYoung;
  }

  /** The first traveller has joined the club while booking. */
  getHasRegistered(): boolean | undefined {
    return this.hasJoinedTheClub;
  }

  setHasRegistered(hasRegistered: boolean): void {
    this.hasJoinedTheClub = hasRegistered;
  }

  clearData(): void {
    this.isTooYoungForTheClub = undefined;
    this.hasJoinedTheClub = undefined;
  }
}
