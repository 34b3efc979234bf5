import type { TranslateService } from '@ngx-translate/core';
import type { DocumentOption } from '../../../booking/codes/document-codes';

/** The name of a kind of document, in the traveller's language. */
export function getDocumentName(type: string, translate: TranslateService): string {
  const names: readonly DocumentOption[] = translate.instant('DOCUMENTS_TYPE');
  return names.find(({ code }) => code === type)?.name ?? '';
}
