import { PortCode } from '../codes/port-codes';
import {
  DiscountOptionCode,
  ResidenceCode,
  type ResidentDiscountOption,
  ResidentDiscountOptions,
} from '../codes/residence-codes';
import { isClosedToResidents, isIbizaFormentera, isInternationalRoute } from './routes';

/** The resident discount that a residence means on a route. */
export function residentOption(
  residence: string,
  origin: string,
  destination: string,
): DiscountOptionCode {
  const ends = [origin, destination];
  if (residence === ResidenceCode.f) return DiscountOptionCode.formentera;
  if (residence === ResidenceCode.e) return DiscountOptionCode.formenteraExtra;
  if (residence !== ResidenceCode.r) return DiscountOptionCode.none;
  if (ends.includes(PortCode.ceuta)) return DiscountOptionCode.ceuta;
  if (ends.includes(PortCode.melilla)) return DiscountOptionCode.melilla;
  return DiscountOptionCode.baleares;
}

/** The residence to search with once a resident discount is chosen. */
export function residenceOfOption(option: DiscountOptionCode): ResidenceCode {
  switch (option) {
    case DiscountOptionCode.none:
      return ResidenceCode.p;
    case DiscountOptionCode.formentera:
      return ResidenceCode.f;
    case DiscountOptionCode.formenteraExtra:
      return ResidenceCode.e;
    default:
      return ResidenceCode.r;
  }
}

/** Whoever travels as a resident can't book crossings of some ports. */
export const isSoldTo = (residence: string, origin: string, destination: string): boolean =>
  residentOption(residence, origin, destination) === DiscountOptionCode.none ||
  !isClosedToResidents(origin, destination);

/** The resident discounts that a route allows. */
export function residentOptionsOf(
  origin: string,
  destination: string,
  isPartnerTrip: boolean,
): readonly ResidentDiscountOption[] {
  const ends = [origin, destination];
  if (isPartnerTrip) return ResidentDiscountOptions.canarias;
  if (isIbizaFormentera(origin, destination)) return ResidentDiscountOptions.ibizaFormentera;
  if (ends.includes(PortCode.ceuta)) return ResidentDiscountOptions.ceuta;
  if (ends.includes(PortCode.melilla)) return ResidentDiscountOptions.melilla;
  if (isInternationalRoute(origin, destination)) return ResidentDiscountOptions.none;
  return ResidentDiscountOptions.baleares;
}

/** What somebody has said of their residence, for another route: nothing where it counts for nothing. */
export function residenceOnRoute(
  residence: string,
  before: Ends,
  route: Ends,
  isPartnerTrip: boolean,
): string {
  const option = residentOption(residence, ...before);
  const isKnown = residentOptionsOf(...route, isPartnerTrip).some(({ bonus }) => bonus === option);
  return isKnown ? residence : '';
}

type Ends = readonly [origin: string, destination: string];

/** Key of the text that names a chosen resident discount. */
export const residentDiscountName = (option: DiscountOptionCode, isPartnerTrip: boolean): string =>
  isPartnerTrip && option === DiscountOptionCode.baleares
    ? 'COMMON.MODALS.DISCOUNT_MODAL.CANARY'
    : `PACK_SELECTION.SELECTION_DISCOUNT.${residentDiscountNames[option]}`;

const residentDiscountNames: Record<DiscountOptionCode, string> = {
  [DiscountOptionCode.none]: 'NONE',
  [DiscountOptionCode.baleares]: 'BALEARES',
  [DiscountOptionCode.formentera]: 'FORMENTERA',
  [DiscountOptionCode.ceuta]: 'CEUTA',
  [DiscountOptionCode.melilla]: 'MELILLA',
  [DiscountOptionCode.formenteraExtra]: 'FORMENTERAEXT',
};
