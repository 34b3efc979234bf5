import type { AccommodationKind } from '../../../booking/codes/accommodation-codes';
import type { TripLeg } from '../../../booking/codes/trip-codes';
import type { AccommodationOffer, Sailing } from '../../../booking/planning/planning-day';

/** What a chooser of accommodations hands back. The first fare of the offer is the chosen one. */
export interface ChosenAccommodation {
  readonly selected: AccommodationOffer;
}

/** The traveller wants to see the seats or the cabins of a crossing. */
export interface SeatCabinRequest {
  readonly kind: typeof AccommodationKind.seat | typeof AccommodationKind.cabin;
  readonly offers: readonly AccommodationOffer[];
  readonly planning: Sailing;
  readonly direction: TripLeg;
}

/** A crossing with its accommodation, for one leg. */
export interface CrossingChoice extends ChosenAccommodation {
  readonly planning: Sailing;
  readonly directionTravel: TripLeg;
  /** A ticket for any hour of the day. */
  readonly isOpen: boolean;
}
