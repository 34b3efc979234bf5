/*
 * Translates a stored booking into the reservation model that the booking screens work with. Both
 * legs are first stripped of the direction in their field names, so that one set of helpers serves
 * the way out and the way back. Each leg is then laid over an empty default leg, which fills
 * whatever the stored record doesn't tell. Travellers, pets, vehicles and amounts belong to the
 * whole booking and are worked out once.
 */
import { callingCode } from '../../core/reference/phone-prefixes';
import { DateUtils } from '../../core/utilities/date-utils';
import { StringUtils } from '../../core/utilities/string-utils';
import {
  ExtraServiceCategory,
  ExtraServiceClass,
  isPetService,
  PetServiceCode,
} from '../codes/extra-codes';
import { PassengerTypeCode, PregnancyWeeks, SpecialAssistanceType } from '../codes/traveller-codes';
import { vehicleTypeName } from '../codes/vehicle-codes';
import { createDefaultReservation, noExtras } from '../reservation/default-reservation';
import type { Rate } from '../reservation/rate';
import type {
  BookingAmounts,
  CheckoutPassenger,
  CheckoutPet,
  CheckoutVehicle,
  ParkingExtra,
  Reservation,
  ReservationLeg,
} from '../reservation/reservation';
import { getPortDescription } from '../rules/port-names';
import { bookedLeg, isSet, type PlainLeg } from './booked-leg';
import type { BookedPassenger, BookedServiceLine, ConsultReservation } from './consult-reservation';

type Translate = (key: string) => string;

/** A stored booking as the screens of a booking know it. Its extras come apart, unit by unit. */
export function consultReservationToReservationPers(
  booking: ConsultReservation,
  translate: Translate,
): Reservation {
  const ida = bookedLeg(booking, 'ida');
  const vuelta = bookedLeg(booking, 'vuelta');
  const importesTotales = amountsOf(booking);
  const fare = fareOf(booking);
  // The fares are equal for both legs; only the flexibility tells the two rates apart.
  const [goingFlexibility, backFlexibility] = flexibilitiesOf(booking);
  const going: Rate = { ...fare, codFlexibilidad: goingFlexibility };
  const back: Rate = { ...fare, codFlexibilidad: backFlexibility };

  // The default outbound leg serves as the base of both legs, so a field that isn't set below
  // keeps its default value.
  const empty = createDefaultReservation().ida;
  // Shared by both legs, though parking is read from the services of the way out alone.
  const extra = {
    ...noExtras,
    parking: parkingOf(ida.servicios),
    // A mark: what the insurance cost is part of the booked price.
    travelInsurance: isSet(booking.condiciones.seguro) ? 1 : 0,
  };
  // One object for both legs: changing it in place through one leg would show in the other. The
  // pending amount is set to the full price of the booking.
  const checkout = {
    ...empty.checkout,
    passengers: booking.pasajero.map((_, index) => passengerOf(booking, index)),
    pets: petsOf(ida.servicios, vuelta.servicios),
    vehicles: vehiclesOf(ida, translate),
    checkoutResponse: {
      ...empty.checkout.checkoutResponse,
      email: booking.titular.emailReserva,
      localizador: booking.reserva.localizadorReserva,
      importePendiente: importesTotales.importeReserva,
    },
  };
  // Only the outbound extras carry the totals, spread over the zeros of `fareOf`. The return keeps
  // its zeros, so adding up the legs counts the price once.
  return {
    ida: {
      ...empty,
      ...crossingOf(ida, translate),
      rates: [going],
      extra: { ...extra, rate: { ...going, ...importesTotales } },
      checkout,
    },
    vuelta: {
      ...empty,
      ...crossingOf(vuelta, translate),
      rates: [back],
      extra: { ...extra, rate: back },
      checkout,
    },
    importesTotales,
    titular: booking.titular,
    reprogramacion: booking.reprogramacion,
  };
}

/**
 * Picks the amounts one by one, as the model spells `importeCPE` differently.
 */
function amountsOf({ valoracion }: ConsultReservation): BookingAmounts {
  const amounts = valoracion.detalleImporte;
  return {
    importeComision: amounts.importeComision,
    importeCpe: amounts.importeCPE,
    importeDescuento: amounts.importeDescuento,
    importeReserva: amounts.importeReserva,
    importeTarifa: amounts.importeTarifa,
  };
}

/** "F12" is F1 on the way out and F2 on the way back; "F1" holds for both. */
export function flexibilitiesOf({
  condiciones,
}: ConsultReservation): readonly [going: string, back: string] {
  // Expects two or three characters: a shared letter, then one digit for each way. "F12" gives
  // "F1" from the slice, and "F" with "2" for the return.
  const { codigoFlexibilidad: code } = condiciones.flexibilidad;
  return [code.slice(0, 2), code.length === 2 ? code : `${code[0]}${code[2]}`];
}

/** Amounts of the whole booking, the same for both legs; what a leg costs isn't known. */
function fareOf({ condiciones, valoracion }: ConsultReservation): Omit<Rate, 'codFlexibilidad'> {
  // Prices per kind of traveller are known and copied. The amounts at the end are zeros, which the
  // caller replaces on the outbound leg only.
  const { detalleTarifa: fares, detalleCPE: surcharges } = valoracion.detallePrecio;
  return {
    codTarifa: condiciones.tarifa.codigoTarifa,
    tarifaAdulto: fares.tarifaAdulto,
    tarifaMenor: fares.tarifaMenor,
    tarifaBebe: fares.tarifaBebe,
    tarifaVehiculo: fares.tarifaVehiculo,
    tarifaRemolque: fares.tarifaRemolque,
    cpeAdulto: surcharges.CPEAdulto,
    cpeMenor: surcharges.CPEMenor,
    cpeBebe: surcharges.CPEBebe,
    cpeVehiculo: surcharges.CPEVehiculo,
    cpeRemolque: surcharges.CPERemolque,
    importeComision: 0,
    importeCpe: 0,
    importeDescuento: 0,
    importeReserva: 0,
    importeTarifa: 0,
    moneda: valoracion.moneda,
  };
}

/**
 * Gives only what the stored crossing knows, to be spread over a default leg. Port names come from
 * the codes, in the language of `translate`. An hour that can't be formatted becomes an empty
 * text, not null.
 */
function crossingOf({ pasaje }: PlainLeg, translate: Translate): Partial<ReservationLeg> {
  const { ruta, acomodacion, buque, salida, llegada, duracion } = pasaje;
  return {
    from: getPortDescription(ruta.origen, translate),
    to: getPortDescription(ruta.destino, translate),
    originPort: ruta.origen,
    destinationPort: ruta.destino,
    accommodation: acomodacion.codigoAcomodacion,
    nameAccommodation: StringUtils.everyWordToCapitalizeCase(acomodacion.textoAcomodacion),
    boat: buque.nombreBuque,
    codBuque: buque.codBuque,
    tipoBuque: buque.tipoBuque ?? '',
    departureDate: DateUtils.dayFirst(salida.fechaSalida),
    departureHour: DateUtils.formatHourFromString(salida.horaSalida) ?? '',
    arrivalsDate: DateUtils.dayFirst(llegada.fechaLlegada),
    arrivalsHour: DateUtils.formatHourFromString(llegada.horaLlegada) ?? '',
    duration: DateUtils.formatDurationFromString(duracion.horas, duracion.minutos),
  };
}

/**
 * Maps the stored letter to the word that the forms use. The value type includes undefined, so
 * readers have to provide for a letter that isn't listed.
 */
const passengerWords: Readonly<Record<string, string | undefined>> = {
  [PassengerTypeCode.a]: PassengerTypeCode.adulto,
  [PassengerTypeCode.m]: PassengerTypeCode.menor,
  [PassengerTypeCode.b]: PassengerTypeCode.bebe,
  [PassengerTypeCode.j]: PassengerTypeCode.joven,
  [PassengerTypeCode.s]: PassengerTypeCode.mayor,
};

/** A traveller of a stored booking, as the forms know them. The first one holds it. */
export function passengerOf(
  { pasajero, titular }: ConsultReservation,
  index: number,
): CheckoutPassenger {
  // `index` has to lie within the list of passengers.
  const passenger = pasajero[index];
  // "A|B|C" gives name and two surnames; "A|B" leaves the second surname empty.
  const [name, lastName = '', secondLastName = ''] = passenger.nombrePasajero.split('|');
  // The booking has one contact, that of its holder.
  const isHolder = index === 0;
  return {
    titular: isHolder,
    name,
    lastName,
    secondLastName,
    email: isHolder ? titular.emailReserva : '',
    prefixPhone: isHolder ? callingCode(titular.prefijoTelefonoPais) : '',
    phone: isHolder ? titular.tlfMovil : '',
    sex: passenger.sexoPasajero,
    nationality: passenger.nacionalidadPasajero,
    documentType: passenger.tipoDocPasajero,
    documentId: passenger.DNIPasajero,
    documentExpiration: DateUtils.dayFirst(passenger.caducidadDocPasajero),
    birthday: DateUtils.dayFirst(passenger.nacimientoPasajero),
    location: passenger.localidadPasajero,
    municipality: '',
    largeFamilyTitle: passenger.tituloFamiliaNumerosa,
    tim: passenger.tarjetaMilitar,
    residenceType: null,
    tipology: passenger.tipoPasajero,
    typePerson: passengerWords[passenger.tipoPasajero] ?? '',
    ...assistanceOf(passenger),
  };
}

/** The weeks of a pregnancy come beside the kind of assistance, or in its place. */
function assistanceOf({
  asistenciaEspecial: kind,
  asistenciaEspecialInfo: detail,
}: BookedPassenger): Partial<CheckoutPassenger> {
  // Looks in both fields, ignoring their letter case. The codes themselves are compared as they
  // stand, so a code matches only if it is written in lower case.
  const weeks = Object.values(PregnancyWeeks).find((code) =>
    [kind, detail].some((text) => text.toLowerCase() === code),
  );
  // The company doesn't keep the letter case of the codes.
  const knownKind = Object.values(SpecialAssistanceType).find(
    (code) => code.toLowerCase() === kind.toLowerCase(),
  );
  // Weeks alone are enough to tell a pregnancy, even if the kind holds them instead of its own
  // code.
  const isPregnant = Boolean(weeks) || knownKind === SpecialAssistanceType.pregnant;
  // An unlisted kind is passed on as it came. The detail is an affiliation number unless there is
  // a pregnancy, when it may hold the weeks.
  return {
    isSpecialAssistance: kind !== '',
    specialAssistance: isPregnant ? SpecialAssistanceType.pregnant : (knownKind ?? kind),
    specialAssitancesPregnant: weeks ?? '',
    affiliationNumber: isPregnant ? '' : detail,
  };
}

/** A booking has one list of vehicles for both ways, all of one type, and one trailer. */
function vehiclesOf({ vehiculos }: PlainLeg, translate: Translate): readonly CheckoutVehicle[] {
  // Gives one entry per vehicle, and an empty list for a count of 0. Type, description and trailer
  // are repeated in each entry; only the registration differs.
  const { vehiculo, remolque } = vehiculos;
  const codeVehicle = vehiculo.tipoVeh;
  const typeName = vehicleTypeName(codeVehicle);
  // "MAKE|MODEL" becomes "MAKE MODEL". A lone bar becomes an empty text, so the translated name of
  // the type is used instead.
  const nameOf = (description: string) => description.replace('|', ' ').trim();
  const count = vehiculo.numVehiculos;
  // With two vehicles "A1, B2" is split, and the blank before B2 is trimmed below. With one
  // vehicle the text is taken whole. Vehicles beyond the end of the list get an empty
  // registration.
  const registrations = count > 1 ? vehiculo.matriculaVeh.split(',') : [vehiculo.matriculaVeh];
  // Bicycles have none.
  return Array.from({ length: count }, (_, index) => ({
    vehicleRegistration: registrations.at(index)?.trim() ?? '',
    trailerRegistration: remolque.matriculaRem,
    // Make and model in one, as travellers name it.
    trailerBrand: nameOf(remolque.descripcionRem),
    typeVehicle: {
      codeVehicle,
      nameVehicle: nameOf(vehiculo.descripcionVeh) || (typeName ? translate(typeName) : null),
    },
  }));
}

/**
 * Pet services of a class that isn't listed here get the general `masco` below.
 */
const petKinds: Readonly<Record<string, string | undefined>> = {
  [PetServiceCode.codeG]: PetServiceCode.mascoG,
  [PetServiceCode.codeP]: PetServiceCode.mascoP,
};

/** Pets that travel both ways are the same ones. */
function petsOf(
  going: readonly BookedServiceLine[],
  back: readonly BookedServiceLine[],
): readonly CheckoutPet[] {
  // The return is consulted only when no pet travels out; adding both lists would count the same
  // pet twice.
  const [there, onlyBack] = [going, back].map((lines) => lines.filter(isPetService));
  // One entry per service line with its quantity as the amount, so two pets of one class stay
  // together.
  return (there.length ? there : onlyBack).map(({ clase, cantidad }) => ({
    name: '',
    petsType: petKinds[clase] ?? PetServiceCode.masco,
    amount: cantidad,
  }));
}

/** Cars are parked at the port of departure only. */
function parkingOf(going: readonly BookedServiceLine[]): ParkingExtra {
  // Category and class both have to match, and the first such line is taken.
  const line = going.find(
    ({ categoria, clase }) =>
      categoria === ExtraServiceCategory.category3 && clase === ExtraServiceClass.parkd,
  );
  // The quantity of the line is the number of days, and `info1` the registration. Without parking
  // that means 0 days and an empty text.
  return {
    numberDays: line?.cantidad ?? 0,
    vehicleRegistration: line?.info1 ?? '',
  };
}
