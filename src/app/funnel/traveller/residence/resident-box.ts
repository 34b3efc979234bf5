import { DiscountOptionCode, ResidenceDiscountKind } from '../../../booking/codes/residence-codes';
import { residentOptionsOf } from '../../../booking/rules/residence';
import type { PassengerTrip } from '../passengers/passenger-trip';

/** "All passengers in the booking are residents of …" */
export interface ResidentBox {
  readonly option: DiscountOptionCode;
  readonly id: string;
  /** Key of its text. */
  readonly text: string;
  /** How residents are checked is explained. */
  readonly isExplained: boolean;
}

const box = (
  option: DiscountOptionCode,
  id: string,
  text: number,
  isExplained = true,
): ResidentBox => ({ option, id, text: `CHECKOUT.PASSENGER.TEXTS.TEXT_${text}`, isExplained });

const canarias = box(DiscountOptionCode.baleares, 'resident-canarias', 23);
const boxes: readonly ResidentBox[] = [
  box(DiscountOptionCode.baleares, 'resident', 2),
  box(DiscountOptionCode.ceuta, 'resident-ceuta', 18),
  box(DiscountOptionCode.melilla, 'resident-melilla', 19),
  box(DiscountOptionCode.formentera, 'resident-formentera', 20, false),
  box(DiscountOptionCode.formenteraExtra, 'resident-forme-extra', 21, false),
];

/** Nobody states two residences: a tick on one box takes it away from the others. */
export function residentBoxes(
  origin: string,
  destination: string,
  { isPartnerTrip, isChange, isInternational }: PassengerTrip,
): readonly ResidentBox[] {
  // A stored booking keeps the discount that it was made with, also for those who join it.
  if (isChange) return [];
  if (isPartnerTrip) return [canarias];
  const offered = residentOptionsOf(origin, destination, false).map(({ bonus }) => bonus);
  return isInternational ? [] : boxes.filter(({ option }) => offered.includes(option));
}

const kinds: Readonly<Partial<Record<DiscountOptionCode, ResidenceDiscountKind>>> = {
  [DiscountOptionCode.baleares]: ResidenceDiscountKind.baleares,
  [DiscountOptionCode.ceuta]: ResidenceDiscountKind.ceuta,
  [DiscountOptionCode.melilla]: ResidenceDiscountKind.melilla,
  [DiscountOptionCode.formentera]: ResidenceDiscountKind.formentera,
  [DiscountOptionCode.formenteraExtra]: ResidenceDiscountKind.formenteraExtra,
};

/** How a traveller's record names the discount; the partner operator's has no name there. */
export const residenceTypeOf = ({
  residence,
  isPartnerTrip,
}: PassengerTrip): ResidenceDiscountKind | null => (!isPartnerTrip && kinds[residence]) || null;
