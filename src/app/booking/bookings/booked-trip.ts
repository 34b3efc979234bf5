/*
 * Prepares a stored booking for being changed, by building the reservation, the modification state
 * and the search that would have led to it. The reservation comes first, since the other parts
 * read ports, dates, sailings and the military card from it. Its extras are then split into units,
 * which the plain translation of the booking leaves out. The result is only returned; putting it
 * into the stores is up to the caller.
 */
import type { TranslateService } from '@ngx-translate/core';
import { currentLanguage } from '../../core/language/current-language';
import { PetServiceCode } from '../codes/extra-codes';
import { ResidenceCode } from '../codes/residence-codes';
import { type TripLeg, TripType } from '../codes/trip-codes';
import { heightOfType } from '../codes/vehicle-codes';
import { vehicleKindOfCode } from '../codes/vehicle-kinds';
import { withOwnDay } from '../extras/extra-day';
import type { ModificationState } from '../reservation/modification-state';
import type { Reservation, ReservationLeg } from '../reservation/reservation';
import { unitsOf } from '../reservation/units';
import { travelDatesText } from '../rules/travel-dates';
import type { TripSearch } from '../search/next-trip-pers.service';
import { bookedContribution, bookedLeg } from './booked-leg';
import { consultReservationToReservationPers } from './booked-reservation';
import type { BookedSailing, BookedServiceLine, ConsultReservation } from './consult-reservation';
import { partyOf } from './trip-outline';

/** A stored booking in the form in which the stores hold one that is being changed. */
export interface BookedTrip {
  /**
   * As booked, with the extras of each leg split into units.
   */
  readonly reservation: Reservation;
  /**
   * Remembers the booked sailings and prices beside the reservation.
   */
  readonly modification: ModificationState;
  /**
   * Rebuilt from the booking, not the search that was once made.
   */
  readonly search: TripSearch;
  /** Military card number. */
  readonly tim: string;
  /** Euros that its travellers give for cleaner fuel. */
  readonly contribution: number;
}

/** The traveller's language, and texts in it. */
export interface Texts {
  readonly language: string;
  readonly translate: (key: string) => string;
}

/** A signal that is made of them follows the language. */
export const textsOf = (translate: TranslateService): Texts => ({
  language: currentLanguage(translate),
  // Wrapped in a function, as `instant` needs its service as `this`.
  translate: (key) => translate.instant(key),
});

/**
 * The military card is that of the first traveller who has one, or an empty text.
 */
export function bookedTrip(booking: ConsultReservation, texts: Texts): BookedTrip {
  const reservation = withUnits(
    consultReservationToReservationPers(booking, texts.translate),
    booking,
  );
  return {
    reservation,
    modification: {
      isModification: true,
      // Not the one last asked for: a late answer would be saved onto another booking.
      locator: booking.reserva.localizadorReserva,
      addingReturnTrip: false,
      notRestInitialPrice: false,
      isAssuranceRequested: false,
      importeTotalReserva: reservation.importesTotales.importeReserva,
      importeSinExtras: booking.valoracion.precioTotalSinExtras,
      planningIda: sailingOf(reservation.ida),
      planningVta: sailingOf(reservation.vuelta),
    },
    search: searchOf(booking, reservation, texts),
    tim: reservation.ida.checkout.passengers.find(({ tim }) => tim)?.tim ?? '',
    contribution: bookedContribution(booking),
  };
}

/**
 * Ports go in as codes, not names; a missing boat or arrival hour becomes an empty text.
 */
export const sailingOf = (leg: ReservationLeg): BookedSailing => ({
  buque: leg.boat ?? '',
  fechaSalida: leg.departureDate,
  horaSalida: leg.departureHour,
  horaLlegada: leg.arrivalsHour ?? '',
  puertoOrigen: leg.originPort,
  puertoDestino: leg.destinationPort,
});

/**
 * Makes new legs instead of changing the given ones. Each unit passes through `withOwnDay` with
 * the departure of its own leg, so extras on the return don't get the outbound day.
 */
function withUnits(
  { ida, vuelta, ...rest }: Reservation,
  booking: ConsultReservation,
): Reservation {
  const withBooked = (leg: ReservationLeg, key: TripLeg): ReservationLeg => ({
    ...leg,
    extra: {
      ...leg.extra,
      additionalService: bookedLeg(booking, key)
        .servicios.flatMap(unitsOf)
        .map((unit) => withOwnDay(unit, leg.departureDate)),
    },
  });
  return { ...rest, ida: withBooked(ida, 'ida'), vuelta: withBooked(vuelta, 'vuelta') };
}

/**
 * Vehicles are read from the outbound leg only, while pets are counted over both legs.
 */
function searchOf(
  booking: ConsultReservation,
  { ida, vuelta }: Reservation,
  { translate, language }: Texts,
): TripSearch {
  const { plazas, condiciones } = booking;
  const { pasaje, vehiculos, servicios } = bookedLeg(booking, 'ida');
  // The cast checks nothing: a type other than `idaVuelta` is treated as one way, without a return
  // date.
  const tipoViaje = booking.reserva.tipoViaje as TripType;
  const isTwoWay = tipoViaje === TripType.idaVuelta;
  const returnDay = isTwoWay ? booking.vuelta.pasajeVta.salidaVta.fechaSalidaVta : null;
  // These dates are in the form of the stored booking, while the planning below takes those of the
  // legs, which are already day first.
  const dates = [pasaje.salida.fechaSalida, returnDay];
  const { bonificacion } = condiciones;

  const { vehiculo, remolque } = vehiculos;
  const code = vehiculo.tipoVeh;
  const count = vehiculo.numVehiculos;
  // "MAKE|MODEL" and "MAKE MODEL" both give make and model. The bar goes first, so that a make or
  // model with a blank in it stays whole. A single word leaves the model empty.
  const [marca, modelo = ''] = vehiculo.descripcionVeh.split(
    vehiculo.descripcionVeh.includes('|') ? '|' : ' ',
  );
  const pets = petCounts(servicios, booking.vuelta.serviciosVta);
  // An amount of 0 gives null, so that no text such as "0 pets" arises.
  const counted = (amount: number, text: string) =>
    amount ? `${amount} ${translate(text)}` : null;

  // Empty values have their own meaning here: no pets is an empty text and not '0', a booking
  // without a residence code gets `ResidenceCode.p`, and a height of 0 for the type gives way to
  // the booked height.
  return {
    tripType: tipoViaje,
    vehicle: { counter: count, typeVehicle: count ? vehicleKindOfCode(code).kind : undefined },
    nextTrip: {
      from: ida.from,
      to: ida.to,
      dates,
      date: travelDatesText(dates, language, 'D MMM'),
      passenger: `${booking.pasajero.length} ${translate('NEXT_TRIP.PASSENGER')}`,
      calendar3DaysCheck: false,
      bonus: bonificacion.textoBonificacion,
      bonusCode: bonificacion.codigoBonificacion,
      pet: counted(partyOf(booking).pets, 'NEXT_TRIP.PETS'),
      vehicle: counted(count, 'NEXT_TRIP.VEHICLE'),
    },
    planning: {
      tipoViaje,
      promoCode: '',
      promoCodeValue: '',
      codigoOrigen: ida.originPort,
      codigoDestino: ida.destinationPort,
      fechaIda: ida.departureDate,
      fechaVuelta: isTwoWay ? vuelta.departureDate : null,
      adultos: String(plazas.adultos),
      menores: String(plazas.menores),
      bebes: String(plazas.bebes),
      vehiculo: code,
      numVehiculos: count,
      marca,
      modelo,
      nombreVehiculo: modelo,
      // The type of a motorhome doesn't tell of luggage on its roof.
      alturaVehiculo: heightOfType(code) || vehiculo.alturaVeh,
      longitudVehiculo: vehiculo.longitudVeh,
      remolque: remolque.tipoRem,
      mascotasPequenas: pets.small ? String(pets.small) : '',
      mascotasGrandes: pets.big ? String(pets.big) : '',
      bonus: bonificacion.codigoBonificacion,
      residencia: bonificacion.codigoResidente || ResidenceCode.p,
      isStarted: true,
    },
  };
}

/** A pet that travels both ways counts once. */
function petCounts(going: readonly BookedServiceLine[], back: readonly BookedServiceLine[]) {
  // Compares by class: one G out with one G and one P back leaves only the P to add, which makes
  // one big and one small pet.
  const onlyBack = back.filter(({ clase }) => !going.some((line) => line.clase === clase));
  // Adds up quantities and not lines, so a single line may stand for several pets.
  const count = (...classes: readonly string[]) =>
    [...going, ...onlyBack]
      .filter(({ clase }) => classes.includes(clase))
      .reduce((sum, { cantidad }) => sum + cantidad, 0);
  return {
    small: count(PetServiceCode.codeP, PetServiceCode.codePA),
    big: count(PetServiceCode.codeG),
  };
}
