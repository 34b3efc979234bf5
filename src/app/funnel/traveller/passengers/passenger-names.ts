import type { TranslateService } from '@ngx-translate/core';
import type { DocumentOption } from '../../../booking/codes/document-codes';

const typeKeys: Readonly<Record<string, string>> = {
  A: 'TEXT_4',
  O: 'TEXT_25',
  J: 'TEXT_24',
  M: 'TEXT_14',
  B: 'TEXT_15',
};

/** Key of what a kind of traveller is called. The partner operator's children are older. */
export function passengerTypeName(tipology: string, isPartnerTrip: boolean): string {
  const key = tipology === 'M' && isPartnerTrip ? 'TEXT_26' : typeKeys[tipology];
  return `CHECKOUT.PASSENGER.TEXTS.${key}`;
}

/** The name of a kind of document, in the traveller's language. */
export function getDocumentName(type: string, translate: TranslateService): string {
  const names: readonly DocumentOption[] = translate.instant('DOCUMENTS_TYPE');
  return names.find(({ code }) => code === type)?.name ?? '';
}
