import { StringUtils } from '../../core/utilities/string-utils';
import type {
  BookingRequest,
  CreateReservationRequest,
  ServiceLine,
  VehicleLine,
} from './create-reservation';
import { linesOfChange } from './create-reservation-request';

type Fields = Readonly<Record<string, unknown>>;

const ways = ['Ida', 'Vta'] as const;
const crossingOf = (way: (typeof ways)[number]) =>
  ['origen', 'destino', 'fechaSalida', 'horaSalida'].map((name) => name + way);
const fares = ['codigoTarifa', 'codigoTarifaVta', 'tipoTarifa', 'tipoTarifaVta'];

/**
 * A change of a stored booking, which sends all of it, on top of what the company holds by now: what was
 * booked elsewhere since the booking was read stays. Undefined where both are about the same, or where
 * the trip itself has moved. All three are what a save sends: `read` and `held` with nothing changed.
 */
export function onTopOf(
  held: BookingRequest,
  change: BookingRequest,
  read: BookingRequest,
): BookingRequest | undefined {
  const isChanged = (one: BookingRequest, names: readonly string[]) =>
    differs(one.crearReserva, read.crearReserva, names);
  // Somebody may have made this change already, this phone too: its answer was lost then.
  const isOther = (names: readonly string[]) =>
    isChanged(held, names) && differs(held.crearReserva, change.crearReserva, names);
  if (isMoved(held, change, read)) return undefined;
  const moving = ways.filter((way) => isChanged(change, crossingOf(way)));
  // What is chosen for a crossing goes with it.
  const hasOtherPlaces = moving.some((way) => {
    const [there, wanted, before] = [held, change, read].map(
      ({ serviciosAdicionales }) => serviciosAdicionales[`serviciosComerciales${way}`],
    );
    const hasOtherExtras = !isSame(there, before) && !isSame(there, wanted);
    return hasOtherExtras || isOther([`codAcomodacion${way}`, ...fares]);
  });
  if (hasOtherPlaces) return undefined;

  try {
    const lists = [held, change, read].map(({ crearReserva }) => byName(crearReserva));
    const { pasajeros, vehiculos, ...fields } = merged(lists[0], lists[1], lists[2]) as Fields;
    return {
      crearReserva: {
        ...fields,
        pasajeros: Object.values(pasajeros as Fields),
        vehiculos: Object.values(vehiculos as Fields),
      } as unknown as CreateReservationRequest,
      serviciosAdicionales: {
        serviciosComercialesIda: linesOfChange(
          mergedLines(held, change, read, 'serviciosComercialesIda'),
        ),
        serviciosComercialesVta:
          change.serviciosAdicionales.serviciosComercialesVta &&
          linesOfChange(mergedLines(held, change, read, 'serviciosComercialesVta')),
      },
    };
  } catch (error) {
    if (error instanceof Clash) return undefined;
    throw error;
  }
}

/** Whether the trip has gone to another crossing since it was read, and not to the one of the change. */
function isMoved(held: BookingRequest, change: BookingRequest, read: BookingRequest): boolean {
  const trip = ['tipoViaje', ...ways.flatMap(crossingOf)];
  return [read, change].every((one) => differs(held.crearReserva, one.crearReserva, trip));
}

/** A change of a stored booking as it was sent. */
export interface SentChange {
  /** The whole booking, with the change. */
  readonly request: BookingRequest;
  /** What the company held then. */
  readonly held: BookingRequest;
  /** Sent alone, in place of all extras of the booking: it comes to those that are booked. */
  readonly onlyExtra?: ServiceLine;
}

/** An extra that comes alone tells its price as text. */
export function requestFor({ request, onlyExtra }: SentChange): BookingRequest {
  if (!onlyExtra) return request;
  const serviciosComercialesIda = [{ ...onlyExtra, precio: String(onlyExtra.precio) }];
  return {
    crearReserva: request.crearReserva,
    serviciosAdicionales: { serviciosComercialesIda, serviciosComercialesVta: [] },
  };
}

/**
 * Whether a change is booked: sent once more on top of what the company holds, it would alter nothing.
 * Undefined for one of which a stored booking tells nothing.
 */
export function isBooked({ request, held }: SentChange, now: BookingRequest): boolean | undefined {
  const [wanted, before, there] = [request, held, now].map(bookedParts);
  const changed = Object.keys({ ...wanted, ...before }).filter(
    (name) => !isSame(wanted[name], before[name]),
  );
  return changed.length ? changed.every((name) => isSame(wanted[name], there[name])) : undefined;
}

/** The names of the fields that a change alters, wherever they stand. */
export function alteredFields(change: BookingRequest, read: BookingRequest): readonly string[] {
  const [wanted, before] = [change, read].map((one) => leavesOf(onTopOf(read, one, read)));
  return Object.keys({ ...wanted, ...before })
    .filter((path) => !isSame(wanted[path], before[path]))
    .map((path) => path.split('/').at(-1)!)
    .filter((name) => !['appVersion', 'retarificar'].includes(name));
}

const leavesOf = (value: unknown, path = ''): Fields =>
  isRecord(value)
    ? Object.assign(
        {},
        ...Object.entries(value as Fields).map(([name, one]) => leavesOf(one, `${path}/${name}`)),
      )
    : { [path]: value };

/** What can be paid for, as far as a stored booking tells it in the words in which it was sent. */
function bookedParts({ crearReserva, serviciosAdicionales }: BookingRequest): Fields {
  const { pasajeros, vehiculos, ...trip } = byName(crearReserva) as Record<string, Fields>;
  const places = ways.flatMap((way) => [...crossingOf(way), `codAcomodacion${way}`]);
  const parts: readonly (readonly [string, unknown])[] = [
    ...['tipoViaje', 'tipoTarifa', 'seguro', ...places].map((name) => [name, trip[name]] as const),
    ...Object.keys(pasajeros).map((name) => [name, true] as const),
    ...Object.entries(vehiculos as Readonly<Record<string, VehicleLine>>).map(
      ([place, { tipologiaVehiculo, matricula }]) =>
        [place, [tipologiaVehiculo, matricula]] as const,
    ),
    ...Object.entries(serviciosAdicionales).flatMap(([leg, lines]) => extrasOf(leg, lines ?? [])),
  ];
  return Object.fromEntries(parts.map(([name, value]) => [plain(name), plain(textOf(value))]));
}

/** The company may write names and number plates in capitals, and without accents, blanks or hyphens. */
const plain = (text = '') => StringUtils.toPlain(text).replace(/[^\p{L}\p{N}]/gu, '');

/** How many there are of each class: the company may have moved them to another day with their crossing. */
const extrasOf = (leg: string, lines: readonly ServiceLine[]) =>
  lines.map(({ clase }) => {
    const same = lines.filter((line) => line.clase === clase);
    const count = same.reduce((sum, { cantidad }) => sum + Number(cantidad), 0);
    return [`${leg} ${clase}`, count] as const;
  });

/** Both have changed the same. */
class Clash extends Error {}

/** Amounts and counts come as numbers or as text, and what isn't there as nothing, as empty or not at all. */
const textOf = (value: unknown): string | undefined =>
  JSON.stringify(value, (_name, one: unknown) => {
    if (typeof one === 'number') return String(one);
    return one === '' || one === null ? undefined : one;
  });

export const isSame = (one: unknown, other: unknown): boolean => textOf(one) === textOf(other);

const differs = (one: object, other: object, names: readonly string[]) =>
  names.some((name) => !isSame((one as Fields)[name], (other as Fields)[name]));

/** With its travellers by who they are, so that what is said of one never reaches another. */
function byName({ pasajeros, vehiculos, ...fields }: CreateReservationRequest): Fields {
  return {
    ...fields,
    pasajeros: named(pasajeros, ({ datosPersonales: { nombre, numDocumento } }) =>
      [nombre, numDocumento].join(),
    ),
    // Which vehicle is meant tells only its place: what is corrected is its number plate.
    vehiculos: named<VehicleLine>(vehiculos, () => ''),
  };
}

function named<One>(list: readonly One[], nameOf: (one: One) => string): Fields {
  const names = list.map(nameOf);
  return Object.fromEntries(
    list.map((one, index) => {
      const namesakes = names.slice(0, index).filter((name) => name === names[index]);
      return [`${names[index]} #${namesakes.length}`, one];
    }),
  );
}

function merged(held: unknown, change: unknown, read: unknown): unknown {
  if (isSame(held, read)) return change;
  if (isSame(change, read) || isSame(change, held)) return held;
  if (![held, change, read].every(isRecord)) throw new Clash();
  const [there, wanted, before] = [held, change, read] as Fields[];
  return Object.fromEntries(
    Object.keys({ ...there, ...wanted })
      .map((name) => [name, merged(there[name], wanted[name], before[name])])
      .filter(([, value]) => value !== undefined),
  );
}

const isRecord = (value: unknown): boolean => typeof value === 'object' && value !== null;

/** Of one class of extras only one can change the number: two who add a menu want two. */
function mergedLines(
  held: BookingRequest,
  change: BookingRequest,
  read: BookingRequest,
  leg: keyof BookingRequest['serviciosAdicionales'],
): readonly ServiceLine[] {
  const [there, wanted, before] = [held, change, read].map(
    ({ serviciosAdicionales }) => serviciosAdicionales[leg] ?? [],
  );
  const isChanged = (lines: readonly ServiceLine[], clase: string) => {
    const [now, then] = [lines, before].map((all) => all.filter((one) => one.clase === clase));
    return !isSame(now, then);
  };
  if (
    [...there, ...wanted, ...before].some(
      ({ clase }) => isChanged(there, clase) && isChanged(wanted, clase),
    )
  ) {
    throw new Clash();
  }
  return [
    ...there.filter(({ clase }) => !isChanged(wanted, clase)),
    ...wanted.filter(({ clase }) => isChanged(wanted, clase)),
  ];
}
