import {
  type DocumentOption,
  IdentityDocumentType,
  ResidentProofDocuments,
} from '../../booking/codes/document-codes';
import { MunicipalityCode } from '../../booking/codes/residence-codes';
import type { CardHolderData } from '../../core/quayline/wizard-data';
import type { Municipality } from '../../core/reference/municipalities.service';
import { DateUtils } from '../../core/utilities/date-utils';

const elsewhere: readonly string[] = [MunicipalityCode.ceuta, MunicipalityCode.melilla, '70005'];

/** Where residents live who travel between the islands at their own fares. */
export const islandMunicipalities = (all: readonly Municipality[]): readonly Municipality[] =>
  all.filter(({ codigo }) => !elsewhere.includes(codigo));

/** The papers that prove where somebody lives. The register counts ages by the year alone. */
export function residenceProofs({
  birthday = '',
  personalDocumentType,
}: CardHolderData): readonly DocumentOption[] {
  const [thisYear, yearOfBirth] = [DateUtils.today(), birthday].map((day) => Number(day.slice(-4)));
  if (birthday && thisYear - yearOfBirth < 18) return ResidentProofDocuments.under18;
  return personalDocumentType === IdentityDocumentType.nie
    ? ResidentProofDocuments.withNie
    : ResidentProofDocuments.others;
}
