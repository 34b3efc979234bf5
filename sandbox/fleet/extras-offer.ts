import type { AdditionalServicesRequest } from '../../src/app/booking/extras/additional-services-request.ts';
import { isInternationalRoute } from '../../src/app/booking/rules/routes.ts';
import type { Language } from '../languages.ts';
import { accommodationOf } from './accommodations.ts';
import { extraOf, seatClasses, type Extra } from './extras.ts';
import type { Line } from './lines.ts';
import { shipOf, type Ship } from './ships.ts';
import type { Crossing } from './timetable.ts';

/** Whether pets have their usual kennels; the partner operator has its own. */
export function takesPets(line: Line): boolean {
  return !line.without && !line.partner;
}

/** What can be added to a place on a crossing. */
export function extrasOn(crossing: Crossing, accommodation: string): Extra[] {
  const { line, departure, from } = crossing;
  if (line.without === 'extras') return [];
  if (line.partner) return 'MEAL SPEQ PIRAM AVIHS AVIHM AVIHL'.split(' ').map(extraOf);

  const ship = shipOf(departure.ship);
  const arrivesOvernight = crossing.arrival.day > crossing.day && crossing.arrival.time < '09:00';
  return [
    upgrades[accommodation],
    mealsOn(crossing),
    takesPets(line) ? petPlaces(ship, accommodation) : '',
    from === 'DEN' ? 'PARKD' : '',
    arrivesOvernight ? 'DEST' : '',
    ship.naturalGas ? 'CVGNL' : '',
    Object.values(seatClasses[accommodation] ?? {}).join(' '),
  ]
    .flatMap((classes) => classes?.split(' ') ?? [])
    .filter(Boolean)
    .map(extraOf);
}

const upgrades: Record<string, string> = {
  CALMIRA: 'VES',
  CALMIRAPLUS: 'VES',
  ORBELLE: 'VEN',
  VIP: 'VEV',
  C4E: 'SCUNA',
};

function mealsOn({ from, to, departure, time }: Crossing): string {
  if (departure.minutes < 90) return '';
  if (isInternationalRoute(from, to) && departure.minutes > 600) return 'COMMP COMPC COMAM';
  const breakfast = time < '11:00' || departure.minutes > 360 ? 'COMDE ' : '';
  return `${breakfast}COMAM${departure.minutes > 180 ? ' COMMN COMCN COMIN' : ''}`;
}

function petPlaces(ship: Ship, accommodation: string): string {
  const withCabins = ship.accommodations.includes('C4') ? ' PCQ PCQE PCD' : '';
  return `P G${accommodationOf(accommodation).kind === 'seat' ? ' PA' : ''}${withCabins}`;
}

/** As the booking API lists an extra of a leg; it writes prices as text. */
export function extraLine(
  { clase, categoria, name, price }: Extra,
  { fechaSalida, horaSalida }: Pick<AdditionalServicesRequest, 'fechaSalida' | 'horaSalida'>,
  language: Language,
) {
  return {
    categoria,
    // A column of fixed width.
    clase: clase.padEnd(6),
    servicio: clase === 'PARKD' ? 'DIPGAR1' : `S${clase}`,
    grupo: clase === 'PARKD' ? 'X2' : 'X1',
    descripcion: name[language],
    precio: price.toFixed(2),
    fecha: fechaSalida,
    hora: horaSalida,
    orden: '1',
  };
}
