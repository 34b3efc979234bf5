import type { PushTags } from '../../core/outside/push-kit';
import { DateUtils } from '../../core/utilities/date-utils';
import { BenefitCode } from '../codes/benefit-codes';
import { getRoutebyName } from '../rules/port-names';
import type { TripSearch } from '../search/next-trip-pers.service';
import { FunnelEvent } from './funnel-event';

/** What messages to the phone may be aimed by once somebody has searched. */
export function searchTags({ nextTrip, planning }: TripSearch, isMember: boolean): PushTags {
  const { place = '', placeCode = '', bonus = '', bonusCode } = nextTrip;
  const [from = '', to = ''] = place.split('-').map((name) => name.trim());
  const routeCode = placeCode.replaceAll(' ', '');
  const route = getRoutebyName(from, to, routeCode);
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
    mascota: Number(planning.mascotasGrandes) + Number(planning.mascotasPequenas) > 0,
    promocode: planning.promoCodeValue,
    bonificacion: Boolean(bonusCode) && bonusCode !== BenefitCode.noBenefits,
    tipo_bonificacion: bonus,
    ida_timestamp: seconds(planning.fechaIda),
    vuelta_timestamp: seconds(planning.fechaVuelta),
  };
}

const seconds = (day: string | null) => {
  const date = DateUtils.toDateFromESP(day);
  return date ? date.getTime() / 1000 : undefined;
};
