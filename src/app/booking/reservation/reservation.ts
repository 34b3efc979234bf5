import type { BookingHolder, Rescheduling } from '../bookings/consult-reservation.ts';
import type { AdditionalService } from '../extras/additional-service.ts';
import type { Rate } from './rate.ts';

/**
 * The booking being built, or the stored booking being changed.
 * Amounts are euros, dates `DD/MM/YYYY`, hours `HH:mm`.
 */
export interface Reservation {
  readonly ida: ReservationLeg;
  /** A one-way trip keeps a whole return leg with `enableJourney` off. */
  readonly vuelta: ReservationLeg;
  /** Totals of a stored booking; zero while a new one is built. */
  readonly importesTotales: BookingAmounts;
  /** Only on a stored booking. */
  readonly titular?: BookingHolder;
  /** Only on a stored booking: when the company itself moved the trip. */
  readonly reprogramacion?: readonly Rescheduling[];
}

export interface ReservationLeg {
  readonly from: string;
  readonly to: string;
  readonly accommodation: string;
  readonly nameAccommodation: string;
  /** Names of the shared cabins of the chosen ship, by their codes. */
  readonly sharedCabins?: Readonly<Record<string, string>>;
  /** Not known of a stored booking. */
  readonly isCabin?: boolean;
  readonly departureDate: string;
  readonly departureHour: string;
  readonly arrivalsDate?: string;
  readonly arrivalsHour?: string;
  readonly duration?: string;
  readonly boat?: string;
  readonly tipoBuque?: string;
  readonly codBuque?: string;
  readonly destinationPort: string;
  readonly originPort: string;
  /** The leg is chosen and takes part in the totals. */
  readonly enableJourney: boolean;
  /** The first one is the chosen fare. */
  readonly rates: readonly Rate[];
  readonly extra: LegExtras;
  readonly checkout: LegCheckout;
  /** Club points that the booking earns, kept on the going leg. */
  readonly points: number;
}

export interface LegExtras {
  readonly additionalService: readonly AdditionalService[];
  readonly parking: ParkingExtra;
  /** Price of the travel insurance; a stored booking only carries the marker 1 when insured. */
  readonly travelInsurance: number;
  /** The fare chosen as a more flexible one, in place of the first of `rates`. */
  readonly rate?: Rate;
}

/** Travellers, answer and invoice belong to the going leg; a stored booking repeats the travellers on both. */
export interface LegCheckout {
  /** The first one holds the booking. */
  readonly passengers: readonly CheckoutPassenger[];
  readonly pets: readonly CheckoutPet[];
  readonly vehicles: readonly CheckoutVehicle[];
  readonly checkoutResponse: CreateReservationResponse;
  readonly invoice: InvoiceData;
}

export interface BookingAmounts {
  readonly importeComision: number;
  readonly importeCpe: number;
  readonly importeDescuento: number;
  readonly importeReserva: number;
  readonly importeTarifa: number;
}

export interface CreateReservationResponse {
  readonly descripcionError: string | null;
  readonly email: string;
  readonly error: unknown;
  readonly localizador: string;
  readonly importePendiente: number;
  readonly existeError: boolean;
}

export interface InvoiceData {
  readonly cifNif: string;
  readonly code: string;
}

export interface ParkingExtra {
  readonly numberDays?: number;
  readonly vehicleRegistration?: string;
}

export interface CheckoutPassenger {
  readonly sex: string;
  readonly name: string;
  readonly lastName: string;
  readonly secondLastName: string;
  /** E-mail and phone are filled for the first traveller only. */
  readonly email: string;
  readonly prefixPhone: string;
  readonly phone: string;
  readonly nationality: string;
  readonly documentType: string;
  readonly documentId: string;
  readonly birthday: string;
  /** Empty for a document that never expires. */
  readonly documentExpiration: string;
  /** Name of the traveller's kind, as shown. */
  readonly typePerson: string;
  /** "A" adult, "M" minor, "B" baby, "J" young; a senior is "O" from the forms and "S" in a stored booking. */
  readonly tipology: string;
  /** Municipality code of a resident. */
  readonly location?: string;
  readonly municipality?: string;
  readonly home?: string;
  readonly supportingDocument?: string;
  readonly largeFamilyTitle?: string;
  readonly isSpecialAssistance?: boolean;
  readonly specialAssistance?: string;
  readonly specialAssitancesPregnant?: string;
  readonly affiliationNumber?: string;
  /** Military card number. */
  readonly tim?: string;
  readonly residenceType?: string | null;
  /** The holder wants messages about the trip. */
  readonly notifications?: boolean;
  /** The member wants to find them again among their companions. */
  readonly addPassenger?: boolean;
  /** Only on a stored booking. */
  readonly titular?: boolean;
}

export interface CheckoutVehicle {
  readonly typeVehicle: {
    readonly nameVehicle: string | null;
    readonly codeVehicle: string;
  };
  readonly vehicleRegistration: string;
  readonly trailerRegistration?: string;
  readonly carBrand?: string;
  readonly carModel?: string;
  readonly trailerBrand?: string;
  readonly authorizedCard?: boolean;
}

export interface CheckoutPet {
  readonly name: string;
  /**
   * In a stored booking "Mascota grande", "Mascota pequeña" or "Mascota " with its blank; in a new one
   * the key of what the traveller has said.
   */
  readonly petsType: string;
  /** Only in a stored booking. */
  readonly amount?: number;
}
