import { catchError, type Observable, throwError } from 'rxjs';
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
    return isSpanish ? plain : text.toUpperCase().replace(/[\s.]/g, '');
  };
}

/**
 * What a typed number may be known by: as the app writes it, and as it stands. Members and bookings of
 * earlier days, or from elsewhere, have whatever was typed there.
 */
export const writtenDocuments = (typed: string): readonly string[] => [
  ...new Set([tidyDocument()(typed), typed]),
];

/** Asks with each of them until one isn't refused. Where all are, the first refusal tells why. */
export function askByDocument<Answer>(
  typed: string,
  ask: (document: string) => Observable<Answer>,
  isRefusal: (error: unknown) => boolean,
): Observable<Answer> {
  const [tidied, ...others] = writtenDocuments(typed);
  return others.reduce(
    (asked, document) =>
      asked.pipe(
        catchError((refusal: unknown) =>
          isRefusal(refusal)
            ? ask(document).pipe(
                catchError((error: unknown) =>
                  throwError(() => (isRefusal(error) ? refusal : error)),
                ),
              )
            : throwError(() => refusal),
        ),
      ),
    ask(tidied),
  );
}
