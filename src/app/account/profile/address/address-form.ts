import { type Province, provinceOf } from '../../../booking/codes/provinces';
import type { LoyaltyMember } from '../../../core/club/loyalty-member';

interface PostalAddress {
  /** Code of two letters. */
  readonly country: string;
  readonly address: string;
  readonly postalCode: string;
  /** Undefined for a name that no province of Spain has. */
  readonly province: Province | undefined;
  readonly municipality: string;
}

/** Of several addresses the last one counts. */
export function addressOf({ address }: LoyaltyMember): PostalAddress | undefined {
  const last = address?.at(-1);
  return (
    last && {
      country: last.country.slice(0, 2),
      address: last.addressName,
      postalCode: last.postalCode,
      province: provinceOf(last.province),
      municipality: last.localty,
    }
  );
}
