/*
 * Turns a search, and later the booking made from it, into flat tags for push messages.
 * `bookingTags` starts from the tags of the search and overwrites those that the chosen crossings
 * know better. Both take moments from `seconds`, which reads a day in company time and gives
 * undefined where there is none.
 */
import type { PushTags } from '../../core/outside/push-kit';
import { instantOf } from '../../core/utilities/company-time';
import { DateUtils } from '../../core/utilities/date-utils';
import { BenefitCode } from '../codes/benefit-codes';
import { ResidenceCode } from '../codes/residence-codes';
import { getRouteByCode } from '../codes/route-axis';
import type { Reservation } from '../reservation/reservation';
import { countPets } from '../rules/party';
import type { TripSearch } from '../search/next-trip-pers.service';
import { FunnelEvent } from './funnel-event';

/** What messages to the phone may be aimed by once somebody has searched. */
export function searchTags({ nextTrip, planning }: TripSearch, isMember: boolean): PushTags {
  const { from = '', to = '', bonus = '', bonusCode } = nextTrip;
  const routeCode = `${planning.codigoOrigen}-${planning.codigoDestino}`;
  // Only known pairs of ports give a route. For others the names typed in the search and the bare
  // pair of codes stand in, and `eje` stays undefined.
  const route = getRouteByCode(routeCode);
  // Counts are texts in the planning: an empty one becomes 0 for children and babies, but 1 for
  // adults, as `0 || 1` is 1.
  return {
    event_funnel: FunnelEvent.search,
    origen: route?.origen ?? from,
    destino: route?.destino ?? to,
    ida: planning.fechaIda || null,
    vuelta: planning.fechaVuelta || null,
    tipo_reserva: planning.tipoViaje,
    rutacoded: route?.rutacoded ?? routeCode,
    eje: route?.eje,
    adulto: Number(planning.adultos) || 1,
    ninos: Number(planning.menores),
    bebes: Number(planning.bebes),
    club_socio: isMember,
    vehiculo: planning.vehiculo !== '',
    mascota: countPets(planning) > 0,
    promocode: planning.promoCodeValue,
    bonificacion: Boolean(bonusCode) && bonusCode !== BenefitCode.noBenefits,
    tipo_bonificacion: bonus,
    ida_timestamp: seconds(planning.fechaIda),
    vuelta_timestamp: seconds(planning.fechaVuelta),
  };
}

/** The same for a booking that has come of the search, by the crossings that were chosen. */
export function bookingTags(
  event: FunnelEvent,
  search: TripSearch,
  { ida, vuelta }: Reservation,
  isMember: boolean,
): PushTags {
  const rutacoded = `${ida.originPort}-${ida.destinationPort}`;
  // Typed as plain strings, because `includes` on the narrower code type would refuse the
  // residence text of the planning.
  const withoutDiscount: readonly string[] = [ResidenceCode.n, ResidenceCode.p];
  // The search tags have to be spread first, or they would undo the event, ports and times of the
  // booking.
  return {
    ...searchTags(search, isMember),
    event_funnel: event,
    origen: ida.from,
    destino: ida.to,
    rutacoded,
    eje: getRouteByCode(rutacoded)?.eje,
    residente: !withoutDiscount.includes(search.planning.residencia),
    ida_timestamp: seconds(ida.departureDate, ida.departureHour),
    vuelta_timestamp: seconds(vuelta.departureDate, vuelta.departureHour),
  };
}

/**
 * An empty hour is passed on as undefined, so that `instantOf` uses its default. `getTime` gives
 * milliseconds, hence the division.
 */
const seconds = (date: string | null, hour = '') => {
  const day = DateUtils.parseDateAltaFormat(date);
  return day ? instantOf(day, hour || undefined).getTime() / 1000 : undefined;
};
