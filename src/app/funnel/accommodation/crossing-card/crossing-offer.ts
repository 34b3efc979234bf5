import { AccommodationCode } from '../../../booking/codes/accommodation-codes';
import { YesNo } from '../../../booking/codes/booking-codes';
import { PortCode } from '../../../booking/codes/port-codes';
import { NoOpenTicketShipCode, ShipCode, SuperFastFerry } from '../../../booking/codes/ship-codes';
import type { AccommodationOffer, Sailing } from '../../../booking/planning/planning-day';
import { isIbizaFormentera } from '../../../booking/rules/routes';

type Offers = readonly AccommodationOffer[];

/** What a traveller can buy on a crossing. Without a fare an accommodation is sold out. */
export interface CrossingOffer {
  readonly seats: Offers;
  /** Empty when they are sold out, none when the crossing isn't sold with cabins. */
  readonly cabins: Offers | undefined;
  /** Between Ibiza and Formentera there is nothing to choose from: one seat is sold for all. */
  readonly onlySeat: AccommodationOffer | undefined;
}

export function crossingOffer(sailing: Sailing): CrossingOffer {
  const { acomodaciones } = sailing;
  const onSale = acomodaciones.filter(({ tarifas }) => tarifas.length > 0);
  const seats = onSale.filter(({ butaca }) => butaca === YesNo.si);
  return {
    seats,
    cabins: hasCabins(sailing) ? onSale.filter(({ camarote }) => camarote === YesNo.si) : undefined,
    onlySeat: isSoldDirectly(sailing)
      ? (seats.find(({ codAcomodacion }) => codAcomodacion === AccommodationCode.CALMIRA) ??
        seats[0])
      : undefined,
  };
}

/** Sold from the list itself, for one ship or for the whole day. */
export function isSoldDirectly({ puertoOrigen, puertoDestino, codigoBuque }: Sailing): boolean {
  return isIbizaFormentera(puertoOrigen, puertoDestino) && codigoBuque !== NoOpenTicketShipCode;
}

export const hasPrivateRoom = ({ acomodaciones }: Sailing): boolean =>
  acomodaciones.some(({ codAcomodacion }) => codAcomodacion === AccommodationCode.CVM);

function hasCabins(sailing: Sailing): boolean {
  const { puertoOrigen, puertoDestino, codigoBuque, tipoBuque, acomodaciones } = sailing;
  const isSoldWithSeatsOnly =
    isAcrossTheStrait(puertoOrigen, puertoDestino) ||
    codigoBuque === ShipCode.TLV ||
    (codigoBuque === ShipCode.PLW ? !hasPrivateRoom(sailing) : tipoBuque === SuperFastFerry);
  return !isSoldWithSeatsOnly && acomodaciones.some(({ camarote }) => camarote === YesNo.si);
}

const straitPorts: readonly string[] = [
  PortCode.ceuta,
  PortCode.algeciras,
  PortCode.tanger,
  PortCode.tanger2,
];

const isAcrossTheStrait = (origin: string, destination: string) =>
  [origin, destination].every((port) => straitPorts.includes(port));

/** The shortest crossings between Ibiza and Formentera stand for the ticket of the whole day. */
export const isForWholeDay = (sailing: Sailing): boolean =>
  isSoldDirectly(sailing) && /^\s*[0-4] ?min$/.test(sailing.duracion);

/** The ticket of the whole day is sold once, at the head of the list. */
export function listedCrossings(sailings: readonly Sailing[]): readonly Sailing[] {
  return sailings.filter((sailing, index) => index === 0 || !isForWholeDay(sailing));
}
