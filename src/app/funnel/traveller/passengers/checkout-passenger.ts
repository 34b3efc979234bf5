import type { CheckoutPassenger } from '../../../booking/reservation/reservation';
import { residenceTypeOf } from '../residence/resident-box';
import { asksForResidence, type PassengerTrip } from './passenger-trip';
import { type PassengerValues, unknownBirthday } from './passenger-values';

/** A traveller as the booking keeps them. */
export function checkoutPassenger(
  values: PassengerValues,
  { tipology, typePerson }: Pick<CheckoutPassenger, 'tipology' | 'typePerson'>,
  trip: PassengerTrip,
  notifications: boolean,
): CheckoutPassenger {
  const isResident = asksForResidence(trip);
  return {
    sex: values.sex,
    name: values.name.trim(),
    lastName: values.lastName.trim(),
    secondLastName: values.secondLastName.trim(),
    email: values.email,
    prefixPhone: values.prefix,
    phone: values.phone,
    nationality: values.nationality,
    documentType: values.document,
    documentId: values.documentId,
    birthday: values.birthDate || unknownBirthday,
    documentExpiration: values.documentExpiration,
    typePerson,
    tipology,
    home: values.home,
    location: isResident ? values.location : undefined,
    supportingDocument: isResident ? values.supportingDocument : undefined,
    largeFamilyTitle: trip.isLargeFamily ? values.largeFamilyTitle.trim() : '',
    isSpecialAssistance: values.isSpecialAssistance,
    specialAssistance: values.specialAssistance,
    specialAssitancesPregnant: values.specialAssitancesPregnant,
    affiliationNumber: values.affiliationNumber.trim(),
    notifications,
    // Nobody is found again by their first name alone.
    addPassenger: values.addPassenger && !trip.isSimple,
    residenceType: residenceTypeOf(trip),
    ...(trip.isMilitary && { tim: values.tim.trim() }),
  };
}
