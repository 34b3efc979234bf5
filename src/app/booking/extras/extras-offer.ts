import {
  ExtraServiceCategory,
  ExtraServiceClass,
  isLateLanding,
  isMeal,
  isPetService,
  PetServiceCode,
} from '../codes/extra-codes';
import type { ReservationLeg } from '../reservation/reservation';
import type { AdditionalService } from './additional-service';
import type { AdditionalServicesRequest } from './additional-services-request';

type Services = readonly AdditionalService[];

/** What can be added to both legs, and which blocks of the extras page that fills. */
export interface ExtrasOffer {
  readonly goServices: Services;
  /** Empty unless the trip is two-way. */
  readonly returnServices: Services;
  readonly isVeldrun: boolean;
  readonly hasFood: boolean;
  readonly hasAccommodations: boolean;
  readonly hasPets: boolean;
  /** Cars are parked at the port of departure: the way back has no say. */
  readonly hasParking: boolean;
  readonly hasLateLanding: boolean;
  readonly hasBulkyLuggage: boolean;
  readonly hasPiramids: boolean;
}

export function extrasOffer(
  goServices: Services,
  returnServices: Services,
  isVeldrun: boolean,
): ExtrasOffer {
  const all = [...goServices, ...returnServices];
  const has = (category: ExtraServiceCategory, services: Services = all) =>
    services.some(({ categoria }) => categoria === category);
  return {
    goServices,
    returnServices,
    isVeldrun,
    hasFood: all.some(isMeal),
    hasAccommodations: has(ExtraServiceCategory.category4),
    hasPets: all.some(isPetService),
    hasParking: has(ExtraServiceCategory.category3, goServices),
    hasLateLanding: all.some(isLateLanding),
    hasBulkyLuggage: has(ExtraServiceCategory.category6),
    hasPiramids: has(ExtraServiceCategory.category7),
  };
}

export const hasExtras = ({ goServices, returnServices }: ExtrasOffer): boolean =>
  goServices.length + returnServices.length > 0;

/** The question to the server what can be added to a chosen leg. */
export function extrasRequest(leg: ReservationLeg): AdditionalServicesRequest {
  return {
    acomodacion: leg.accommodation,
    fechaSalida: leg.departureDate,
    horaSalida: leg.departureHour,
    puertoOrigen: leg.originPort,
    puertoDestino: leg.destinationPort,
    tarifa: leg.rates[0]?.codTarifa ?? '',
  };
}

export function withoutCots(services: Services): Services {
  return services.filter(({ clase }) => clase !== ExtraServiceClass.scuna);
}

/** Kennels for small pets, and seats next to them; every other place for pets takes big ones. */
const smallPetPlaces: readonly string[] = [
  PetServiceCode.codeP,
  PetServiceCode.codePA,
  PetServiceCode.codeVeldrunS,
];

export function takesSmallPets(services: Services): boolean {
  return services.filter(isPetService).some(({ clase }) => smallPetPlaces.includes(clase));
}

export function takesBigPets(services: Services): boolean {
  return services.filter(isPetService).some(({ clase }) => !smallPetPlaces.includes(clase));
}
