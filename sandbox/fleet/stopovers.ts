/*
 * Builds the flat record of a crossing's intermediate call, with its texts in Spanish, or null for
 * a direct crossing.
 */
import { nameOf } from './ports.ts';
import { shipOf } from './ships.ts';
import { durationText, momentAfter, type Crossing } from './timetable.ts';

/** Where a crossing calls on its way, or nothing. */
export function stopoverOf({ departure, from, to, arrival, ...start }: Crossing) {
  // Both `after` and `wait` lie within `minutes`, so the last leg is what remains: 450 minutes
  // with a call after 150 and a wait of 60 leave 240, shown as "4 h".
  const { stop, minutes, ship } = departure;
  if (!stop) return null;
  const port = nameOf(stop.port, 'es').toUpperCase();
  return {
    origenPuerto: nameOf(from, 'es').toUpperCase(),
    origenHora: start.time,
    duracioOrigenIntermedio: durationText(stop.after),
    intermedioLlegada: momentAfter(start, stop.after).time,
    intermedioLlegadaPuerto: port,
    duracionIntermedio: durationText(stop.wait),
    intermedioHoraSalida: momentAfter(start, stop.after + stop.wait).time,
    intermedioPuertoSalida: port,
    duracioIntermedioLlegada: durationText(minutes - stop.after - stop.wait),
    cambioBuque: stop.ship ? 'cambio de barco' : 'mismo barco',
    buqueFerry: shipOf(stop.ship ?? ship).name,
    destinoHora: arrival.time,
    destinoPuerto: nameOf(to, 'es').toUpperCase(),
  };
}
