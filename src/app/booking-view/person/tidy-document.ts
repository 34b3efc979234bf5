import { DocumentTypeCode } from '../../booking/codes/document-codes';
import { isValidNif, plainNumber } from '../../core/validators/spanish-documents';
import type { Tidy } from '../../ui-kit/tidy-text/tidy-text.directive';

/** Their numbers have nine places, the last of which is checked. */
export const isSpanishDocument = (type: string): boolean =>
  type === DocumentTypeCode.dni || type === DocumentTypeCode.nie;

/**
 * Pasted numbers come with blanks, dots and dashes. Where nobody is asked for the type, a Spanish
 * one is known by its letter.
 */
export function tidyDocument(type?: string): Tidy {
  return (text) => {
    const plain = plainNumber(text);
    const isSpanish = type === undefined ? isValidNif(plain) : isSpanishDocument(type);
    return isSpanish ? plain.slice(0, 9) : text.toUpperCase().replace(/[\s.]/g, '').slice(0, 21);
  };
}

/** By which the club finds a member. It may have stored other numbers than Spanish ones as they were typed once. */
export function memberDocument(text: string): string {
  const plain = plainNumber(text);
  return isValidNif(plain) ? plain : text;
}
