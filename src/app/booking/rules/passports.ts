import { DateUtils } from '../../core/utilities/date-utils';
import { DocumentTypeCode } from '../codes/document-codes';
import type { CheckoutPassenger, ReservationLeg } from '../reservation/reservation';
import { isPermanent } from './permanent-document';
import { isPassportOnlyPort } from './routes';

/** What a trip asks of the documents of those who travel. */
export interface PassportTerms {
  /** A port of the trip lets nobody in without a passport. */
  readonly isPassportOnly: boolean;
  /** The day of the way back, or of the only one: `DD/MM/YYYY`. */
  readonly lastCrossing: string;
}

type Crossing = Pick<ReservationLeg, 'originPort' | 'destinationPort' | 'departureDate'>;

export const passportTerms = (crossings: readonly Crossing[]): PassportTerms => ({
  isPassportOnly: crossings.some(({ originPort, destinationPort }) =>
    [originPort, destinationPort].some(isPassportOnlyPort),
  ),
  lastCrossing: crossings.at(-1)?.departureDate ?? '',
});

/** Whoever has no passport that is still valid on the way back is turned away at the quay. */
export function isTurnedAway(
  {
    documentType,
    documentExpiration,
  }: Pick<CheckoutPassenger, 'documentType' | 'documentExpiration'>,
  { isPassportOnly, lastCrossing }: PassportTerms,
): boolean {
  if (!isPassportOnly) return false;
  const [expiry, crossing] = [documentExpiration, lastCrossing].map((day) =>
    DateUtils.parseDateAltaFormat(day),
  );
  const expiresEarly = !!expiry && !!crossing && !isPermanent(expiry) && expiry < crossing;
  return expiresEarly || documentType !== DocumentTypeCode.pasaporte;
}
