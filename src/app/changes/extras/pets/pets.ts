import { isPetService, PetServiceCode } from '../../../booking/codes/extra-codes';
import { TripLeg } from '../../../booking/codes/trip-codes';
import type { AdditionalService } from '../../../booking/extras/additional-service';
import type { Reservation } from '../../../booking/reservation/reservation';

export interface BookedPet {
  readonly leg: TripLeg;
  /** Its place, as it is booked. */
  readonly booked: AdditionalService;
}

/** Each place for a pet stands for one pet. */
export const bookedPets = (reservation: Reservation): readonly BookedPet[] =>
  Object.values(TripLeg).flatMap((leg) =>
    reservation[leg].extra.additionalService
      .filter(isPetService)
      .map((booked) => ({ leg, booked })),
  );

/** By its place: in a small kennel, or on a seat. */
export const isSmallPet = ({ clase }: AdditionalService): boolean =>
  clase === PetServiceCode.codeP || clase === PetServiceCode.codePA;
