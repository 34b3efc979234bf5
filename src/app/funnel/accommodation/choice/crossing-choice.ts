import type { AccommodationKind } from '../../../booking/codes/accommodation-codes';
import type { TripLeg } from '../../../booking/codes/trip-codes';
import type { AccommodationOffer, Sailing } from '../../../booking/planning/planning-day';

/** The traveller wants to see the seats or the cabins of a crossing. */
export interface SeatCabinRequest {
  readonly typeAccommodation: typeof AccommodationKind.seat | typeof AccommodationKind.cabin;
  readonly planning: Sailing;
  readonly directionTravel: TripLeg;
}

/** A crossing with its accommodation, for one leg. */
export interface CrossingChoice {
  /** Its first fare is the chosen one. */
  readonly selected: AccommodationOffer;
  readonly planning: Sailing;
  readonly directionTravel: TripLeg;
  /** A ticket for any hour of the day. */
  readonly isOpen: boolean;
}
