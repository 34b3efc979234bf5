import type { TravelCompanion } from '../../core/club/customer-data';
import { DateUtils } from '../../core/utilities/date-utils';
import { BenefitCode } from '../codes/benefit-codes';
import type { PassengerToSave } from './reservation';

/** How the club knows documents that never expire. */
const NEVER = '1940-01-01';

/** A traveller as the club keeps them. The benefit is that of the whole booking. */
export function companionOf(passenger: PassengerToSave, benefit: string): TravelCompanion {
  const { nationality, largeFamilyTitle } = passenger;
  return {
    gender: passenger.sex === 'H' ? '1' : '2',
    firstname: passenger.name,
    surname1: passenger.lastName,
    surname2: passenger.secondLastName,
    large_family_type: benefit !== BenefitCode.noBenefits && benefit,
    large_family: largeFamilyTitle !== '',
    large_family_title: largeFamilyTitle,
    doctype: passenger.document,
    docId: passenger.documentId,
    birthdate: DateUtils.parseDateAltaFormat(passenger.birthDate),
    localty: '',
    postal_code: null,
    province: null,
    nationality1: nationality === 'ES' ? 'ESP' : nationality,
    residence_municipality: passenger.location,
    docexpiredate: DateUtils.parseDateAltaFormat(passenger.documentExpiration) ?? NEVER,
    resident_document: passenger.supportingDocument,
    ...(passenger.isResident === '1' && { resident: 'true', isresident: true }),
  };
}
