/*
 * Gathers what the stores hold at the moment of the call into one flat record for a funnel event.
 * The search is described first and goes into each event; the event then decides which fields of
 * the booking, the contact data and the ports are laid over it. Later spreads win over earlier
 * ones, so a step can replace a single search field. Nothing is kept between calls, so the stores
 * have to be up to date before anyone asks.
 */
import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { ContactDataService } from '../bookings/contact-data.service';
import { getRouteByCode } from '../codes/route-axis';
import { vehicleTypeName } from '../codes/vehicle-codes';
import type { CheckoutPassenger, ReservationLeg } from '../reservation/reservation';
import { ReservationPersService } from '../reservation/reservation-pers.service';
import { countPets } from '../rules/party';
import { getPortDescription, routeName } from '../rules/port-names';
import { NextTripPersService } from '../search/next-trip-pers.service';
import { FunnelEvent, type FunnelEventParams } from './funnel-event';

/** Describes the search and the booking under way to those who measure them. */
@Service()
export class FunnelDataService {
  private readonly searches = inject(NextTripPersService);
  private readonly reservations = inject(ReservationPersService);
  private readonly contact = inject(ContactDataService);
  private readonly translate = inject(TranslateService);

  /**
   * `localizador` matters to a purchase only. The switch has a case for each member of
   * `FunnelEvent` and no default, so under strict null checks a new member without a case fails to
   * compile instead of yielding undefined.
   */
  getDataByEventType(event: FunnelEvent, localizador?: string): FunnelEventParams {
    const search = this.describeSearch();
    const { ida, vuelta, importesTotales } = this.reservations.reservationTripActual;
    // Kept apart from the booking because adding to the cart reports the boats without the other
    // booking fields.
    const ferries = { ferry_ida: ida.boat, ferry_vuelta: vuelta.boat };
    // Built before the switch, so the extras of both legs have to be lists even when only a search
    // is measured. A stored total of 0 counts as none and gives way to `importeReserva`.
    const booking = {
      'seguro anulacion': ida.extra.travelInsurance > 0 ? 'Si' : 'No',
      // Of a stored booking the fares aren't known, but what it came to is.
      total: this.reservations.reservationTotalActual || importesTotales.importeReserva,
      ...ferries,
      ancilleres_ida: extrasOf(ida),
      ancilleres_vuelta: extrasOf(vuelta),
      acomodacion_ida: accommodationOf(ida),
      acomodacion_vuelta: accommodationOf(vuelta),
    };

    switch (event) {
      case FunnelEvent.search: {
        // Durations A and B become "A|B"; without an enabled return it is A alone, with no bar.
        const durations = vuelta.enableJourney ? [ida.duration, vuelta.duration] : [ida.duration];
        return { ...search, trip_duration: durations.join('|') };
      }
      case FunnelEvent.addToCart:
        return {
          ...search,
          ...ferries,
          value: this.reservations.reservationTotalActual,
          acomodacion_ida: accommodationOf(ida).toUpperCase(),
          acomodacion_vuelta: accommodationOf(vuelta).toUpperCase(),
        };
      case FunnelEvent.initiatecheckout:
        // `microsite` has to come after the search, whose own value it replaces.
        return { ...search, ...booking, microsite: 'mis-reservas' };
      case FunnelEvent.purchase: {
        const { codigoOrigen, codigoDestino } = this.searches.nextTripPlanningActual;
        // The first passenger stands for the buyer. With an empty list `holder` is undefined, and
        // so is `pasajero_principal`. A missing or empty locator adds no key at all.
        const [holder] = ida.checkout.passengers;
        return {
          ...search,
          ...booking,
          ...(localizador && { localizador }),
          metodo_pago: this.contact.contactData.paymentMethod,
          codigo_origen: codigoOrigen,
          codigo_destion: codigoDestino,
          pasajero_principal: holder && measured(holder),
        };
      }
    }
  }

  /**
   * Codes, dates and counts come from the planning, the route name and the bonus from the trip.
   * The return ports are those of the way out, swapped.
   */
  private describeSearch(): FunnelEventParams {
    const planning = this.searches.nextTripPlanningActual;
    const { codigoOrigen, codigoDestino } = planning;
    const trip = this.searches.nextTripActual;
    const portName = (code: string) =>
      getPortDescription(code, (key) => this.translate.instant(key));
    const origin = portName(codigoOrigen);
    const destination = portName(codigoDestino);
    // A coupon needs both parts: value X with code Y gives "X|Y", and either one alone gives null.
    // Passenger counts keep their places the same way, so '2', '' and '1' become "2|0|1".
    const { promoCode, promoCodeValue } = planning;

    return {
      mascota: String(countPets(planning) > 0),
      vehiculo: this.describeVehicle(planning.numVehiculos, planning.vehiculo),
      rutacoded: getRouteByCode(`${codigoOrigen}-${codigoDestino}`)?.rutacoded,
      ruta: routeName(trip),
      tipo_viaje: planning.tipoViaje,
      bonificacion: trip.bonusCode,
      microsite: 'corvenna',
      coupon: promoCode && promoCodeValue ? `${promoCodeValue}|${promoCode}` : null,
      pasajeros: [planning.adultos, planning.menores, planning.bebes]
        .map((count) => count || '0')
        .join('|'),
      destino_origen_ida: origin,
      destino_origen_vuelta: destination,
      regreso_origen_ida: destination,
      regreso_origen_vuelta: origin,
      fecha_ida: planning.fechaIda,
      fecha_vuelta: planning.fechaVuelta,
    };
  }

  /**
   * The part before the bar tells whether a vehicle travels, the part after it which. A type
   * without a known name is reported by its bare code.
   */
  private describeVehicle(count: number, type: string): string {
    if (count === 0) return 'false|Sin vehículo';
    const name = vehicleTypeName(type);
    return `true|${name ? this.translate.instant(name) : type}`;
  }
}

/** Who buys, as far as statistics need to know. */
function measured(traveller: CheckoutPassenger): Partial<CheckoutPassenger> {
  // Picks fields by name, so names, documents and contact details stay out of the statistics.
  const { sex, nationality, tipology } = traveller;
  return { sex, nationality, tipology };
}

const accommodationOf = ({ accommodation, nameAccommodation }: ReservationLeg) =>
  `${accommodation} | ${nameAccommodation}`;

/**
 * Each entry counts as one unit: two equal extras give two segments, and no extras give an empty
 * string.
 */
const extrasOf = ({ extra }: ReservationLeg) =>
  extra.additionalService
    .map(({ categoria, descripcion }) => `category=${categoria} name=${descripcion} quantity=1`)
    .join('|');
