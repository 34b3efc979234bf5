/*
 * Answers how much space vehicles find on a route and day. It takes the crossings still ahead from
 * the timetable and gives each a level by its place among all crossings of that day, so the same
 * request gets the same levels.
 */
import type {
  VehicleDispoAnswer,
  VehicleDispoRequest,
} from '../../src/app/core/quayline/card-requests.ts';
import { dayFrom, dayOf, timeOf } from '../calendar.ts';
import { nameOf } from '../fleet/ports.ts';
import { crossingsAhead, crossingsOn, durationText } from '../fleet/timetable.ts';
import type { World } from '../world.ts';

const levels = ['GREEN', 'YELLOW', 'RED'] as const;

/** How likely a vehicle finds space on the crossings of a day that can still be caught. */
export function vehicleSpace(world: World, request: VehicleDispoRequest): VehicleDispoAnswer {
  const { origin, destination, date } = request;
  const day = dayFrom(date);
  const now = { day: dayOf(world.now()), time: timeOf(world.now()) };
  // The whole day, departed crossings included: counted among the remaining ones, a level would
  // shift with each departure. The first is GREEN, the third RED, the fourth GREEN again.
  const all = crossingsOn(origin, destination, day).map(({ time }) => time);
  return {
    trips: crossingsAhead(origin, destination, day, now).map((crossing) => ({
      origen: nameOf(crossing.from, 'es'),
      destino: nameOf(crossing.to, 'es'),
      horaSalida: hour(crossing.time),
      horaLlegada: hour(crossing.arrival.time),
      duracion: durationText(crossing.departure.minutes),
      vehicleDispoLevel: levels[all.indexOf(crossing.time) % levels.length],
    })),
  };
}

/** Kept as a number: "09:30" comes as "930". */
const hour = (time: string) => String(Number(time.replace(':', '')));
