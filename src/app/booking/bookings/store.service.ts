import { Service, signal } from '@angular/core';
import type { ConsultReservation } from './consult-reservation';

/** The booking that was confirmed last, for the screens that tell of it. */
@Service()
export class StoreService {
  private readonly consulted = signal<ConsultReservation | null>(null);
  readonly getConsultReservation = this.consulted.asReadonly();

  setConsultReservation(booking: ConsultReservation): void {
    this.consulted.set(booking);
  }
}
