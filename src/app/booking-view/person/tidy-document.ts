import { DocumentTypeCode } from '../../booking/codes/document-codes';
import type { Tidy } from '../../ui-kit/tidy-text/tidy-text.directive';

/** Their numbers have nine places, the last of which is checked. */
export const isSpanishDocument = (type: string): boolean =>
  type === DocumentTypeCode.dni || type === DocumentTypeCode.nie;

/** Pasted numbers come with blanks, dots and dashes. */
export function tidyDocument(type: string): Tidy {
  const [separators, length] = isSpanishDocument(type) ? [/[^A-Z0-9]/g, 9] : [/[\s.]/g, 21];
  return (text) => text.toUpperCase().replace(separators, '').slice(0, length);
}
