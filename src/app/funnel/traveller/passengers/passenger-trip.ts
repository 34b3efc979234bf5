import { computed, inject, type Signal } from '@angular/core';
import {
  armyBenefits,
  BenefitCode,
  largeFamilyBenefits,
  militaryBenefits,
} from '../../../booking/codes/benefit-codes';
import { DiscountOptionCode } from '../../../booking/codes/residence-codes';
import type { Reservation } from '../../../booking/reservation/reservation';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { type PassportTerms, passportTerms } from '../../../booking/rules/passports';
import { residentOption } from '../../../booking/rules/residence';
import {
  asksForExpiry,
  isIbizaFormentera,
  isInternationalRoute,
  isPartnerTrip,
} from '../../../booking/rules/routes';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import type { PlanningRequest } from '../../../booking/search/planning-request';

/** What the trip means for the forms of those who travel. */
export interface PassengerTrip extends PassportTerms {
  /** `DD/MM/YYYY` */
  readonly departureDate: string;
  /** People on foot between Ibiza and Formentera: hardly anything is asked of them. */
  readonly isSimple: boolean;
  /** A stored booking has its holder's e-mail and phone, and its discounts, already. */
  readonly isChange: boolean;
  readonly isPartnerTrip: boolean;
  readonly isInternational: boolean;
  readonly asksForExpiry: boolean;
  /** Where everybody lives, as far as that makes the trip cheaper. */
  readonly residence: DiscountOptionCode;
  readonly benefit: string;
  readonly isLargeFamily: boolean;
  readonly isMilitary: boolean;
  readonly isArmy: boolean;
  readonly hasBenefit: boolean;
}

const benefitsWithoutPassport: readonly string[] = Object.values(BenefitCode).filter(
  (code) => code !== BenefitCode.noBenefits,
);

export function passengerTripOf(
  search: PlanningRequest,
  { ida, vuelta }: Reservation,
  isChange: boolean,
): PassengerTrip {
  const { codigoOrigen, codigoDestino, residencia, numVehiculos, bonus: benefit } = search;
  const route = [codigoOrigen, codigoDestino] as const;
  const residence = residentOption(residencia, ...route);
  return {
    ...passportTerms(vuelta.enableJourney ? [ida, vuelta] : [ida]),
    departureDate: ida.departureDate,
    isSimple:
      isIbizaFormentera(...route) &&
      !(numVehiculos > 0) &&
      ['', BenefitCode.noBenefits].includes(benefit) &&
      residence === DiscountOptionCode.none,
    isChange,
    isPartnerTrip: isPartnerTrip(...route),
    isInternational: [ida, vuelta].some(({ originPort, destinationPort }) =>
      isInternationalRoute(originPort, destinationPort),
    ),
    asksForExpiry: asksForExpiry(...route),
    residence,
    benefit,
    isLargeFamily: largeFamilyBenefits.includes(benefit),
    isMilitary: militaryBenefits.includes(benefit),
    isArmy: armyBenefits.includes(benefit),
    hasBenefit: benefitsWithoutPassport.includes(benefit),
  };
}

/** Follows the stores, and changes only with something that the forms mind. */
export function followPassengerTrip(): Signal<PassengerTrip> {
  const reservations = inject(ReservationPersService);
  const search = inject(NextTripPersService).planning;
  const reservation = reservations.reservation;
  const change = reservations.getModifyinbReservation;
  return computed(() => passengerTripOf(search(), reservation(), change().isModification), {
    equal: (one, other) => JSON.stringify(one) === JSON.stringify(other),
  });
}

/** Residents of the Canary Islands prove nothing in the forms: the partner operator checks them. */
export const asksForResidence = ({ residence, isPartnerTrip }: PassengerTrip): boolean =>
  residence !== DiscountOptionCode.none && !isPartnerTrip;
