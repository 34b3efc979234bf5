import type { BookedServiceLine } from '../bookings/consult-reservation';
import type { ServiceLine } from '../bookings/create-reservation';
import type { SentChange } from '../bookings/on-top-of';
import { AccommodationCode } from '../codes/accommodation-codes';
import type { ReservationLeg } from '../reservation/reservation';
import type { CheckinWebData } from './check-in';

type Classes = Readonly<Record<string, string>>;
const tables = { table: 'CKSMB' };

/** The extras as which chosen places are sold, by accommodation and kind of place. */
const classes: Readonly<Record<string, Classes | undefined>> = {
  [AccommodationCode.VIP]: { basic: 'CKVB', side: 'CKVCV', first_row: 'CKVPF' },
  [AccommodationCode.CALMIRA]: { basic: 'CKSB', side: 'CKSCV', first_row: 'CKSPF', ...tables },
  [AccommodationCode.ORBELLE]: { basic: 'CKNB', side: 'CKNCV', first_row: 'CKNPF' },
  [AccommodationCode.NOADULTS]: { basic: 'CKNEB', side: 'CKNEV' },
  [AccommodationCode.VIPPLUS]: { first_row: 'CKVPP' },
  [AccommodationCode.CALMIRAMX4]: tables,
  [AccommodationCode.CALMIRAMX6]: tables,
};

const all: ReadonlySet<string> = new Set(
  Object.values(classes).flatMap((one) => Object.values(one ?? {})),
);

export const isSeatProduct = ({ clase }: { readonly clase: string }): boolean => all.has(clase);

/** Whether a change of a stored booking pays for places. */
export function buysSeats({ request, held }: SentChange): boolean {
  const [wanted, before] = [request, held].map(({ serviciosAdicionales }) =>
    Object.values(serviciosAdicionales)
      .flatMap((lines: readonly ServiceLine[] | null) => lines ?? [])
      .filter(isSeatProduct)
      .reduce((sum, { cantidad }) => sum + Number(cantidad), 0),
  );
  return wanted > before;
}

/** The places of a leg that are still to be paid: an earlier try may have been paid, and then failed. */
export function unpaidSeats(
  { accommodation }: Pick<ReservationLeg, 'accommodation'>,
  places: CheckinWebData | null,
  booked: readonly BookedServiceLine[],
): readonly { readonly clase: string | undefined; readonly amount: number }[] {
  const paid: (string | undefined)[] = booked.flatMap(({ clase, cantidad }) =>
    Array<string>(cantidad).fill(clase),
  );
  return (places?.passengers ?? [])
    .map(({ amount, type }) => ({ clase: classes[accommodation]?.[type], amount: Number(amount) }))
    .filter(({ clase, amount }) => {
      if (amount === 0) return false;
      const earlier = paid.indexOf(clase);
      if (earlier >= 0) paid.splice(earlier, 1);
      return earlier < 0;
    });
}
