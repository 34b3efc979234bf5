import type { AdditionalService } from './additional-service.ts';

/** Days come with their century or without. */
const shortDay = (day: string | null) =>
  /^(\d\d\/\d\d\/)(?:\d\d)?(\d\d)$/
    .exec(day ?? '')
    ?.slice(1)
    .join('');

/** Notes that the company has given an extra another day than that on which its crossing leaves. */
export function withOwnDay<Extra extends Pick<AdditionalService, 'fecha'>>(
  extra: Extra,
  departureDate: string,
): Extra {
  const [day, departure] = [extra.fecha, departureDate].map(shortDay);
  return day && departure && day !== departure ? { ...extra, hasOwnDay: true } : extra;
}

/** What of an extra belongs to its crossing, and changes with it: nothing of one that has a day of its own. */
export const onCrossing = <Extra extends Pick<AdditionalService, 'hasOwnDay'>>(
  extra: Extra,
  crossing: Partial<Pick<AdditionalService, 'servicio' | 'fecha' | 'hora' | 'orden'>>,
): Extra => (extra.hasOwnDay ? extra : { ...extra, ...crossing });

/** Whether one line tells of both, with their number. */
export const isAlike = (one: AdditionalService, other: AdditionalService): boolean =>
  one.clase === other.clase && ownDayOf(one) === ownDayOf(other);

const ownDayOf = ({ hasOwnDay, fecha }: AdditionalService) => hasOwnDay && shortDay(fecha);
