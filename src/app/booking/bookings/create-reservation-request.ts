import { bookingEmail } from '../../core/validators/email-rules';
import { ageBenefitCode, BenefitCode } from '../codes/benefit-codes';
import { ExtraServiceClass, isContribution } from '../codes/extra-codes';
import { ResidenceCode } from '../codes/residence-codes';
import { type TripLeg, TripType } from '../codes/trip-codes';
import { VehicleTypeCode } from '../codes/vehicle-codes';
import type { AdditionalService } from '../extras/additional-service';
import { isAlike, onCrossing } from '../extras/extra-day';
import type { ModificationState } from '../reservation/modification-state';
import type {
  CheckoutPassenger,
  CheckoutVehicle,
  Reservation,
  ReservationLeg,
} from '../reservation/reservation';
import { fareToPay } from '../reservation/reservation-totals';
import { cabinFor } from '../reservation/shared-cabins';
import { flexibilityOf } from '../rules/fares';
import { isIbizaFormentera, isPartnerTrip } from '../rules/routes';
import type { PlanningRequest } from '../search/planning-request';
import type {
  BookingRequest,
  CreateReservationRequest,
  RequestedPassenger,
  ServiceLine,
  VehicleLine,
} from './create-reservation';

/** What the stores hold of a booking that is to be made or changed. */
export interface ReservationToSend {
  readonly reservation: Reservation;
  readonly search: PlanningRequest;
  readonly tripType: TripType;
  readonly modification: ModificationState;
  /** Military card number. */
  readonly tim: string;
}

/** A change is the whole booking again, with its locator and one thing changed. */
export function getCreateReservationData(
  source: ReservationToSend,
  { retarificar, appVersion }: Pick<CreateReservationRequest, 'retarificar' | 'appVersion'>,
): CreateReservationRequest {
  const { reservation, search, tripType, modification } = source;
  const { ida, vuelta, titular } = reservation;
  const { vehicles, invoice } = ida.checkout;
  // The list takes the place of the stored one, and its first traveller is the holder.
  const passengers = [...(modification.joined?.passengers ?? []), ...ida.checkout.passengers];
  const [holder] = passengers;
  const isTwoWay = tripType === TripType.idaVuelta;
  const isPartner = isPartnerTrip(ida.originPort, ida.destinationPort);
  const going = fareToPay(ida);
  const back = fareToPay(vuelta);
  const { bonus: benefit } = search;

  return {
    ...(modification.isModification && { localizador: modification.locator }),
    sistema: search.sistema ?? '',
    seguro: ida.extra.travelInsurance > 0,
    codAcomodacionIda: cabinFor(ida.accommodation, holder),
    codigoBonificacion:
      benefit === ageBenefitCode && isIbizaFormentera(ida.originPort, ida.destinationPort)
        ? BenefitCode.noBenefits
        : benefit,
    codigoPromocion:
      search.promoCode || (modification.isModification && titular?.tarjetaFidelizacion) || '',
    origenIda: ida.originPort,
    destinoIda: ida.destinationPort,
    fechaSalidaIda: ida.departureDate,
    horaSalidaIda: ida.departureHour,
    ...(isTwoWay && {
      codAcomodacionVta: cabinFor(vuelta.accommodation, holder),
      origenVta: vuelta.originPort,
      destinoVta: vuelta.destinationPort,
      fechaSalidaVta: vuelta.departureDate,
      horaSalidaVta: vuelta.departureHour,
    }),
    pasajeros: passengers.map((one) =>
      // New bookings have one card for all. In stored ones each may have their own.
      requestedPassenger(one, cardFor(benefit, one.tim || source.tim)),
    ),
    residencia: modification.isModification ? ResidenceCode.p : search.residencia,
    responsableReserva: {
      mail: bookingEmail(holder?.email ?? ''),
      telefono: holder ? `${digitsOf(holder.prefixPhone)}${holder.phone}` : '',
    },
    codigoTarifa: going?.codTarifa ?? '',
    ...(isPartner
      ? {
          tipoTarifa: going?.tipoTarifa ?? '',
          tipoTarifaVta: back?.tipoTarifa ?? '',
          codigoTarifaVta: back?.codTarifa ?? '',
        }
      : { tipoTarifa: flexibilityOf(going, isTwoWay ? back : undefined) }),
    tipoViaje: tripType,
    vehiculos: vehicleLines(vehicles, search, isPartner),
    retarificar,
    appVersion,
    tea: vehicles.some(({ authorizedCard }) => authorizedCard),
    cifClienteFactura: invoice.cifNif,
    codigoClienteFactura: invoice.code,
  };
}

const cardFor = (benefit: string, tim: string) =>
  benefit && benefit !== BenefitCode.noBenefits && tim ? tim : null;

const digitsOf = (prefix: string) => prefix.replace('+', '');

function requestedPassenger(passenger: CheckoutPassenger, tim: string | null): RequestedPassenger {
  return {
    datosPersonales: {
      nombre: passenger.name,
      apellido1: passenger.lastName,
      apellido2: passenger.secondLastName,
      email: bookingEmail(passenger.email),
      sexo: passenger.sex,
      nacionalidad: passenger.nationality,
      tipoDocumento: passenger.documentType,
      numDocumento: passenger.documentId,
      telefono: passenger.phone,
      fechaNacimiento: passenger.birthday || null,
      caducidadDocumento: passenger.documentExpiration,
      prefijo: digitsOf(passenger.prefixPhone),
      tituloFamiliaNumerosa: passenger.largeFamilyTitle ?? '',
      municipio: passenger.location?.trim() ? passenger.location : '0',
      asistenciaEspecial: passenger.specialAssistance,
      asistenciaEspecialInfo:
        passenger.specialAssitancesPregnant || passenger.affiliationNumber || '',
    },
    tipoDocAcreditativa: passenger.supportingDocument,
    socio: 'false',
    tipologia: passenger.tipology,
    tim,
  };
}

function vehicleLines(
  vehicles: readonly CheckoutVehicle[],
  search: PlanningRequest,
  isPartner: boolean,
): readonly VehicleLine[] {
  return vehicles.flatMap((vehicle, index) => {
    // A stored booking names its one trailer with each of its vehicles.
    const { trailerRegistration } = vehicle;
    const isFirst =
      vehicles.findIndex((one) => one.trailerRegistration === trailerRegistration) === index;
    return linesOf(isFirst ? vehicle : { ...vehicle, trailerRegistration: '' }, search, isPartner);
  });
}

function linesOf(
  vehicle: CheckoutVehicle,
  search: PlanningRequest,
  isPartner: boolean,
): readonly VehicleLine[] {
  const { carBrand, trailerBrand = '', trailerRegistration = '' } = vehicle;
  const { codeVehicle } = vehicle.typeVehicle;
  const marca = carBrand || search.marca;
  const modelo = vehicle.carModel || search.modelo || search.nombreVehiculo;
  const hasTrailer = trailerRegistration.trim() !== '';
  const trailer: VehicleLine = {
    longitud: '',
    marca: trailerBrand,
    matricula: trailerRegistration,
    modelo: '',
    tipologiaVehiculo: search.remolque,
    alturaExtraVehiculo: '',
  };
  // A trailer that is added to a booking comes as an entry of its own.
  if (hasTrailer && !trailerBrand && carBrand) return [{ ...trailer, marca, modelo }];

  const isPartnerWithTrailer = isPartner && search.remolque !== '';
  const length = isPartnerWithTrailer ? '400' : search.longitudVehiculo;
  const car: VehicleLine = {
    longitud: codeVehicle === VehicleTypeCode.t0 ? 0 : length,
    marca,
    matricula: vehicle.vehicleRegistration,
    modelo,
    tipologiaVehiculo: isPartnerWithTrailer ? VehicleTypeCode.x1 : codeVehicle,
    alturaExtraVehiculo: search.alturaVehiculo,
  };
  if (!hasTrailer) return [car];
  // The partner operator takes a car and its trailer as one, with the trailer's type for a length.
  return isPartner ? [{ ...car, longitud: search.remolque }] : [car, trailer];
}

/** `contribution`: euros for cleaner fuel, chosen at the checkout. */
export function getAdditionalServices(
  { reservation, tripType }: Pick<ReservationToSend, 'reservation' | 'tripType'>,
  contribution: number | null,
): BookingRequest['serviciosAdicionales'] {
  // A stored booking may have it on both ways: the sum is given once.
  const isGiven = reservation.ida.extra.additionalService.some(isContribution);
  return {
    serviciosComercialesIda: serviceLines(reservation.ida, 'ida', contribution),
    serviciosComercialesVta:
      tripType === TripType.idaVuelta
        ? serviceLines(reservation.vuelta, 'vuelta', isGiven ? null : contribution)
        : null,
  };
}

/** The extras of a leg as a change has them: in every line stands the car that is parked. */
export function linesOfChange(lines: readonly ServiceLine[]): readonly ServiceLine[] {
  const info1 = lines.find((line) => line.info1)?.info1 ?? '';
  return lines.map((line) => ({ ...line, info1 }));
}

/** One line for each class, and for each day of its own, in the order in which they were added. */
export function serviceLines(
  { extra, departureDate }: Pick<ReservationLeg, 'extra' | 'departureDate'>,
  leg: TripLeg,
  contribution: number | null,
): readonly ServiceLine[] {
  const { additionalService, parking } = extra;
  return additionalService
    .filter((unit, index) => additionalService.findIndex((one) => isAlike(one, unit)) === index)
    .map((unit) => additionalService.filter((one) => isAlike(one, unit)))
    .map((units) => ({
      ...lineOf(onCrossing(units[0], { fecha: departureDate })),
      cantidad: String(isContribution(units[0]) ? (contribution ?? 0) : units.length),
      info1:
        leg === 'ida' &&
        units[0].clase === ExtraServiceClass.parkd &&
        Number(parking.numberDays) > 0
          ? (parking.vehicleRegistration ?? null)
          : null,
      vuelta: leg === 'ida' ? ('false' as const) : ('true' as const),
    }))
    .filter((line) => !isContribution(line) || contribution);
}

const lineOf = ({ clase, fecha, grupo, hora, orden, precio, servicio }: AdditionalService) => ({
  clase,
  fecha,
  grupo,
  hora,
  orden,
  precio,
  servicio,
});
