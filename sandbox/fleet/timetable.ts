import { ShipCode } from '../../src/app/booking/codes/ship-codes.ts';
import { getNodeByCode } from '../../src/app/booking/rules/port-nodes.ts';
import { addDays, type Day, timeText, weekdayOf } from '../calendar.ts';
import { lines, type Departure, type Line } from './lines.ts';

/** One departure on one day: what a traveller books. */
export interface Crossing {
  readonly line: Line;
  readonly departure: Departure;
  readonly from: string;
  readonly to: string;
  readonly day: Day;
  readonly time: string;
  readonly arrival: Moment;
}

export interface Moment {
  readonly day: Day;
  readonly time: string;
}

export const DAYS_ON_SALE = 120;

export function isOnSale(day: Day, today: Day): boolean {
  return day >= today && day <= addDays(today, DAYS_ON_SALE);
}

export function lineBetween(from: string, to: string): Line | undefined {
  return lines.find((line) => {
    const nodes = line.ports.map(getNodeByCode);
    return nodes.includes(getNodeByCode(from)) && nodes.includes(getNodeByCode(to));
  });
}

/** The crossings of a day, earliest first. Ends may be ports or the nodes around them. */
export function crossingsOn(from: string, to: string, day: Day): Crossing[] {
  const isMeant = (one: string, other: string) =>
    getNodeByCode(one) === getNodeByCode(from) && getNodeByCode(other) === getNodeByCode(to);
  return lines
    .flatMap((line) => {
      const [one, other] = line.ports;
      if (isMeant(one, other)) return crossingsOf(line, [one, other], line.there, day);
      return isMeant(other, one) ? crossingsOf(line, [other, one], line.back, day) : [];
    })
    .sort((one, other) => one.time.localeCompare(other.time));
}

/** Those that a traveller can still catch. A ticket for the whole day is good until its last ship. */
export function crossingsAhead(from: string, to: string, day: Day, now: Moment): Crossing[] {
  const crossings = crossingsOn(from, to, day);
  const isAhead = ({ time }: Crossing) => day > now.day || (day === now.day && time > now.time);
  const hasShip = crossings.some((one) => !holdsAllDay(one) && isAhead(one));
  return crossings.filter((one) => (holdsAllDay(one) ? hasShip : isAhead(one)));
}

const holdsAllDay = ({ departure }: Crossing) => departure.ship === ShipCode.HOB;

/** The crossing that somebody booked or is about to book, by its ports, day and time. */
export function findCrossing(
  from: string,
  to: string,
  day: Day,
  time: string,
): Crossing | undefined {
  return crossingsOn(from, to, day).find(
    (one) => one.from === from && one.to === to && one.time === time,
  );
}

function crossingsOf(
  line: Line,
  [from, to]: readonly [string, string],
  departures: readonly Departure[],
  day: Day,
): Crossing[] {
  return departures
    .filter((departure) => departure.days[weekdayOf(day)] !== '-')
    .map((departure) => ({
      line,
      departure,
      from: inPlaceOf(from, departure),
      to: inPlaceOf(to, departure),
      day,
      time: departure.time,
      arrival: momentAfter({ day, time: departure.time }, departure.minutes),
    }));
}

function inPlaceOf(port: string, { otherPort }: Departure): string {
  return otherPort && getNodeByCode(otherPort) === getNodeByCode(port) ? otherPort : port;
}

/** Ships keep the time of the mainland: nobody changes a watch on the way. */
export function momentAfter({ day, time }: Moment, minutes: number): Moment {
  const total = Number(time.slice(0, 2)) * 60 + Number(time.slice(3)) + minutes;
  return {
    day: addDays(day, Math.floor(total / (24 * 60))),
    time: timeText(total % (24 * 60)),
  };
}

/** "7 h 30 min" */
export function durationText(minutes: number): string {
  const [hours, rest] = [Math.floor(minutes / 60), minutes % 60];
  return [hours && `${hours} h`, rest && `${rest} min`].filter(Boolean).join(' ');
}
