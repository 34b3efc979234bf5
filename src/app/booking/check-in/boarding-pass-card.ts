import { bookedLeg, isSet, type PlainLeg } from '../bookings/booked-leg';
import type {
  BookedPassenger,
  BookedServiceLine,
  ConsultReservation,
} from '../bookings/consult-reservation';
import { cancelledLegs, outlineOf, type TripOutline } from '../bookings/trip-outline';
import type { TripLeg } from '../codes/trip-codes';
import { isLegOver, nextCrossing } from '../rules/trip-progress';

/** The legs whose passes are wanted, as the company's servers name them. */
export type CardsSelection = 'IDA' | 'VUELTA' | 'IDA+VUELTA';

const legNames = { ida: 'IDA', vuelta: 'VUELTA' } as const;

/** All that is shown of a booking at the quay, and all that the phone keeps of it. */
export interface BoardingPasses {
  readonly trip: TripOutline;
  readonly cards: readonly BoardingPassCard[];
}

/** Lets a traveller, or what they bring along, on board of one crossing. */
export interface BoardingPassCard {
  readonly leg: 'IDA' | 'VUELTA';
  /** `YYYY-MM-DD` */
  readonly dateTitle: string;
  /** `HHmm`, as the company writes them. */
  readonly hourSalida: string;
  readonly hourLlegada: string;
  /** Port codes. */
  readonly portOrigen: string;
  readonly portDestino: string;
  readonly boat: string;
  readonly bonificacion: string;
  readonly extras: readonly BookedServiceLine[];
  readonly seguro: boolean;
  /** Of a vehicle: the first traveller. */
  readonly passenger: PassengerOnCard;
  readonly vehicle?: VehicleOnCard;
  readonly accommodation: string;
  readonly salon: string;
  readonly numeroAcomodacion: string;
  readonly tarjetaEmbarque: string;
  /** What the scanner reads; some numbers come without. */
  readonly qr: string;
}

interface PassengerOnCard {
  readonly name: string;
  readonly nombrePasajero: string;
  readonly DNIPasajero: string;
  /** Code of the type, such as "A". */
  readonly category: string;
  readonly socio: boolean;
}

interface VehicleOnCard {
  readonly tipoId: string;
  /** Make and model; empty when nobody told. */
  readonly marcaModelo: string;
  readonly matricula: string;
}

/**
 * A card for each number that was given out. Vehicles and trailers follow the first traveller, since
 * whoever drives shows both.
 */
export function boardingPassesOf(booking: ConsultReservation): BoardingPasses {
  const hasWayBack = booking.vuelta.pasajeVta.acomodacionVta.codigoAcomodacionVta !== '';
  const legs = hasWayBack ? (['ida', 'vuelta'] as const) : (['ida'] as const);
  const cards = booking.pasajero.flatMap((traveller, index) =>
    legs.flatMap((leg) => [
      ...travellerCards(booking, traveller, leg),
      ...(index ? [] : vehicleCards(booking, leg)),
    ]),
  );
  return { trip: outlineOf(booking), cards };
}

/** The way whose passes are needed next. */
export const legToBoard = ({ trip }: BoardingPasses): BoardingPassCard['leg'] =>
  trip.wayBack !== null && nextCrossing(trip) === trip.wayBack ? 'VUELTA' : 'IDA';

/**
 * Those of the next crossing first, each way by itself. Nobody boards a ship that was cancelled, nor looks for
 * the passes of the way out then, once that is over.
 */
export function inBoardingOrder(passes: BoardingPasses): readonly BoardingPassCard[] {
  const cancelled = cancelledLegs(passes.trip).map((leg) => legNames[leg]);
  const isOutOver = cancelled.length > 0 && isLegOver(passes.trip.departure);
  const legs = (['IDA', 'VUELTA'] as const).filter(
    (leg) => !cancelled.includes(leg) && !(leg === 'IDA' && isOutOver),
  );
  if (legToBoard(passes) === 'VUELTA') legs.reverse();
  return legs.flatMap((leg) => passes.cards.filter((card) => card.leg === leg));
}

function travellerCards(
  booking: ConsultReservation,
  traveller: BookedPassenger,
  leg: TripLeg,
): BoardingPassCard[] {
  const passes = passesOf(traveller.tarjetaEmbarque[leg], traveller.qr[leg]);
  return passes.map((pass) => ({
    ...crossingOf(booking, leg),
    ...pass,
    passenger: passengerOnCard(traveller),
    salon: traveller.salon[leg],
    numeroAcomodacion: traveller.numeroAcomodacion[leg],
  }));
}

function vehicleCards(booking: ConsultReservation, leg: TripLeg): BoardingPassCard[] {
  // The way out tells for both what is taken along.
  const { vehiculoIda, remolqueIda } = booking.ida.vehiculosIda;
  const { vehiculo, remolque } = bookedLeg(booking, leg).vehiculos;
  const registrations = vehiculo.matriculaVeh.split(',');
  const cars = passesOf(vehiculo.tarjetasEmbarque, vehiculo.qr).map((pass, index) => ({
    pass,
    vehicle: vehicleOnCard(vehiculo.tipoVeh, vehiculo.descripcionVeh, registrations[index]),
  }));
  const trailers = passesOf(remolque.tarjetasEmbarque, remolque.qr).map((pass) => ({
    pass,
    vehicle: vehicleOnCard(remolque.tipoRem, remolque.descripcionRem, remolque.matriculaRem),
  }));
  return [
    ...(vehiculoIda.numVehiculos ? cars : []),
    ...(remolqueIda.matriculaRemIda ? trailers : []),
  ].map(({ pass, vehicle }) => ({
    ...crossingOf(booking, leg),
    ...pass,
    vehicle,
    passenger: passengerOnCard(booking.pasajero[0]),
    salon: '',
    numeroAcomodacion: '',
  }));
}

function passesOf(numbers: string | null, codes: string | null) {
  if (!numbers || !codes) return [];
  const qrs = codes.split(',');
  return numbers.split(',').map((tarjetaEmbarque, index) => ({
    tarjetaEmbarque,
    qr: qrs[index] ?? '',
  }));
}

function crossingOf(booking: ConsultReservation, leg: TripLeg) {
  const { pasaje, servicios }: PlainLeg = bookedLeg(booking, leg);
  return {
    leg: legNames[leg],
    dateTitle: pasaje.salida.fechaSalida,
    hourSalida: pasaje.salida.horaSalida,
    hourLlegada: pasaje.llegada.horaLlegada,
    portOrigen: pasaje.ruta.origen,
    portDestino: pasaje.ruta.destino,
    boat: pasaje.buque.nombreBuque,
    accommodation: pasaje.acomodacion.textoAcomodacion,
    extras: servicios,
    bonificacion: booking.condiciones.bonificacion.textoBonificacion,
    seguro: isSet(booking.condiciones.seguro),
  };
}

const passengerOnCard = (traveller: BookedPassenger): PassengerOnCard => ({
  name: traveller.nombrePasajero.split('|')[0],
  nombrePasajero: traveller.nombrePasajero.replaceAll('|', ' ').trim(),
  DNIPasajero: traveller.DNIPasajero,
  category: traveller.tipoPasajero,
  socio: isSet(traveller.socio),
});

const vehicleOnCard = (tipoId: string, description: string, matricula = ''): VehicleOnCard => ({
  tipoId,
  marcaModelo: description.replaceAll('|', ' ').trim(),
  matricula,
});
