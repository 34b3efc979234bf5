import type { BookedSailing } from '../bookings/consult-reservation.ts';
import type { CheckoutPassenger } from './reservation.ts';

/** Whether the reservation changes a stored booking, and what had been booked. */
export interface ModificationState {
  readonly isModification: boolean;
  readonly locator: string;
  readonly addingReturnTrip: boolean;
  /** On while travellers are added: the checkout then leaves out its vehicles. */
  readonly notRestInitialPrice: boolean;
  /** Whom the travellers of the checkout join, and what these cost. */
  readonly joined?: { readonly passengers: readonly CheckoutPassenger[]; readonly price: number };
  readonly isAssuranceRequested: boolean;
  readonly isAssuranceConditionsAccepted?: boolean;
  readonly importeTotalReserva?: number;
  readonly importeSinExtras?: number;
  /** The booked sailings, to find them again when the trip is priced anew. */
  readonly planningIda?: BookedSailing;
  readonly planningVta?: BookedSailing;
}
