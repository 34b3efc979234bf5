import type { TravelCompanion } from '../../core/club/customer-data';
import { DateUtils } from '../../core/utilities/date-utils';
import { BenefitCode } from '../codes/benefit-codes';
import { PermanentExpiry } from '../rules/permanent-document';
import type { CheckoutPassenger } from './reservation';

/** A traveller as the club keeps them. The benefit is that of the whole booking. */
export function companionOf(passenger: CheckoutPassenger, benefit: string): TravelCompanion {
  const { nationality, largeFamilyTitle = '', location = '' } = passenger;
  return {
    gender: passenger.sex === 'H' ? '1' : '2',
    firstname: passenger.name,
    surname1: passenger.lastName,
    surname2: passenger.secondLastName,
    large_family_type: benefit !== BenefitCode.noBenefits && benefit,
    large_family: largeFamilyTitle !== '',
    large_family_title: largeFamilyTitle,
    doctype: passenger.documentType,
    docId: passenger.documentId,
    birthdate: DateUtils.parseDateAltaFormat(passenger.birthday),
    localty: '',
    postal_code: null,
    province: null,
    nationality1: nationality === 'ES' ? 'ESP' : nationality,
    residence_municipality: location,
    docexpiredate:
      DateUtils.parseDateAltaFormat(passenger.documentExpiration) ?? PermanentExpiry.others,
    resident_document: passenger.supportingDocument ?? '',
    ...(location && { resident: 'true', isresident: true }),
  };
}

/** Whether both are the same person. Children may have no document. */
export const isSameCompanion = (one: TravelCompanion, other: TravelCompanion): boolean =>
  identityOf(one) === identityOf(other);

const identityOf = ({ docId, firstname, birthdate }: TravelCompanion) =>
  (docId || `${firstname} ${birthdate}`).toUpperCase();
