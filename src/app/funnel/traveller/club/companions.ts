import type { TravelCompanion } from '../../../core/club/customer-data';
import { Countries } from '../../../core/reference/countries';
import {
  countryOfNationality,
  type MasterDimensionEntry,
} from '../../../core/reference/master-dimension.service';
import { DateUtils } from '../../../core/utilities/date-utils';
import { type PassengerValues, stillValid } from '../passengers/passenger-values';

/** What a form takes over of somebody whom the member travels with. */
export function companionValues(
  companion: TravelCompanion,
  nationalities: readonly MasterDimensionEntry[],
): Partial<PassengerValues> {
  const nationality = countryOfNationality(companion.nationality1, nationalities);
  return {
    // The documents on offer depend on it.
    ...(Countries.some(({ code }) => code === nationality) && { nationality }),
    sex: companion.gender === '1' ? 'H' : 'M',
    name: companion.firstname,
    lastName: companion.surname1,
    secondLastName: companion.surname2 ?? '',
    document: companion.doctype,
    documentId: companion.docId,
    birthDate: DateUtils.dayFirst(companion.birthdate),
    documentExpiration: stillValid(DateUtils.dayFirst(companion.docexpiredate)),
    // The club has them already.
    addPassenger: false,
  };
}
