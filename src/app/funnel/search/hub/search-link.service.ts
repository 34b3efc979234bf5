import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { NewReservationPersService } from '../../../booking/bookings/new-reservation-pers.service';
import { TripType } from '../../../booking/codes/trip-codes';
import { VehicleKind, VehicleTypeCode } from '../../../booking/codes/vehicle-codes';
import { vehicleKindOfCode } from '../../../booking/codes/vehicle-kinds';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import {
  benefitsOffered,
  isVehicleOffered,
  maxPassengers,
  maxPets,
  maxVehicles,
} from '../../../booking/rules/party';
import { hasPortName } from '../../../booking/rules/port-names';
import { getNodeByCode } from '../../../booking/rules/port-nodes';
import { carriesPets } from '../../../booking/rules/routes';
import { NewBookingSearchService } from '../../../booking/search/new-booking-search.service';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { BookingSessionService } from '../../../booking/session/booking-session.service';
import { DateUtils } from '../../../core/utilities/date-utils';

/** The keys and values of a link such as `corvenna://trayecto/IBZ-FOR/ida/05082027/adultos/2`. */
type SearchLink = Readonly<Record<string, string | undefined>>;

/**
 * Takes over the search that a link describes. Anybody can write a link: what the pages of the
 * search wouldn't let a traveller choose is left out.
 */
@Service()
export class SearchLinkService {
  private readonly session = inject(BookingSessionService);
  private readonly searches = inject(NextTripPersService);
  private readonly search = inject(NewBookingSearchService);
  private readonly bookings = inject(NewReservationPersService);
  private readonly reservations = inject(ReservationPersService);
  private readonly translate = inject(TranslateService);

  apply(link: SearchLink): void {
    const isKnown = (port: string) => hasPortName(port, (key) => this.translate.instant(key));
    const ports = readPorts(link['trayecto'], isKnown);
    const { isModification } = this.reservations.getModifyinbReservation();
    // A stored booking that is being changed must not take over wishes for another trip.
    if (ports || isModification) this.session.startNewSearch();
    if (ports) {
      this.search.choosePorts(...ports);
      this.chooseDates(link);
    }
    this.choosePassengers(link);
    this.chooseVehicle(link);
    this.choosePets(link);
    this.takePromoCode(link);
  }

  private chooseDates({ ida, vuelta }: SearchLink): void {
    if (!ida) return;
    this.search.chooseTripType(vuelta ? TripType.idaVuelta : TripType.ida);
    const going = readDay(ida);
    const back = vuelta && readDay(vuelta);
    if (going === undefined || (vuelta && (!back || back < going))) return;
    this.search.chooseDates(going, back);
  }

  private choosePassengers(link: SearchLink): void {
    const benefit = benefitsOffered(...this.route).find(({ value }) => value === link['bonus']);
    if (benefit) this.searches.setBenefit(benefit.value, this.translate.instant(benefit.text));

    const { adultos, menores, bebes } = this.searches.nextTripPlanningActual;
    const most = maxPassengers(this.bookings.isVeldrun);
    const nAdults = readCount(link['adultos'], 1, most) ?? Number(adultos);
    const nChildren = readCount(link['menores'], 0, most - nAdults) ?? Number(menores);
    const nBabies = readCount(link['babys'], 0, most - nAdults - nChildren) ?? Number(bebes);
    this.search.choosePassengers({ nAdults, nChildren, nBabies, nYoung: 0, nOldsen: 0 });
  }

  private chooseVehicle(link: SearchLink): void {
    const code = Object.values(VehicleTypeCode).find((known) => known === link['vehicle']);
    const { kind } = vehicleKindOfCode(code ?? '');
    if (!code || !isVehicleOffered(kind, ...this.route)) return;

    if (kind !== VehicleKind.car && kind !== VehicleKind.caravan) {
      const { adultos, menores } = this.searches.nextTripPlanningActual;
      const most = maxVehicles(kind, Number(adultos), Number(menores));
      this.search.chooseVehicle({ kind, code, amount: readCount(link['numVeh'], 1, most) });
      return;
    }
    const { marca = '', modelo } = link;
    // Some links give the model together with the make.
    const [mark, model] = modelo ? [marca, modelo] : marca.split(' ');
    // The partner operator measures a car and its trailer as one, and knows no types of trailers.
    const { isVeldrun } = this.bookings;
    const trailer = link['remolque']?.match(isVeldrun ? /^\d{1,4}$/ : /^R[1-4]$/)?.[0];
    this.search.chooseVehicle({
      kind,
      code,
      mark,
      model,
      height: link['altVeh']?.match(/^[NSY]$/)?.[0],
      length: isVeldrun && trailer ? undefined : link['longVeh']?.match(/^\d{1,4}$/)?.[0],
      trailer,
    });
  }

  private choosePets(link: SearchLink): void {
    const [origin, destination, isPartnerTrip] = this.route;
    if (isPartnerTrip || !carriesPets(origin, destination)) return;
    const big = readCount(link['mascotasGrandes'], 0, maxPets) ?? 0;
    const small = readCount(link['mascotasPequenas'], 0, maxPets - big) ?? 0;
    if (big + small > 0) this.search.choosePets(small, big);
  }

  /** Some links don't tell how travellers know the code. */
  private takePromoCode({ codprom, codpromValue = codprom }: SearchLink): void {
    if (!codprom || !codpromValue || this.bookings.isVeldrun) return;
    this.searches.updateNextTripPlanning({ promoCode: codprom, promoCodeValue: codpromValue });
  }

  /** What decides on the choices that a search offers. */
  private get route(): [origin: string, destination: string, isPartnerTrip: boolean] {
    const { codigoOrigen, codigoDestino } = this.searches.nextTripPlanningActual;
    return [codigoOrigen, codigoDestino, this.bookings.isVeldrun];
  }
}

/** Two ports that the company knows and that lie apart. */
function readPorts(
  route = '',
  isKnown: (port: string) => boolean,
): readonly [string, string] | null {
  const [from, to, ...more] = route.split('-');
  const isRoute = to && !more.length && isKnown(from) && isKnown(to);
  return isRoute && getNodeByCode(from) !== getNodeByCode(to) ? [from, to] : null;
}

/** A day of the calendar that isn't over, `YYYY-MM-DD`. */
function readDay(text: string): string | undefined {
  const day = DateUtils.toFormat(DateUtils.getDate(text, 'DDMMYYYY'), 'YYYY-MM-DD');
  // The 31st of February would be read as a day in March.
  const isReal = day?.split('-').reverse().join('') === text;
  return day && isReal && day >= DateUtils.today('YYYY-MM-DD') ? day : undefined;
}

/** Nothing for what isn't a number that the traveller could have chosen. */
function readCount(text = '', least: number, most: number): number | undefined {
  const count = /^\d+$/.test(text) ? Number(text) : undefined;
  return count !== undefined && count >= least && count <= most ? count : undefined;
}
