import { isExchange, type LoyaltyActivity, pointsOf } from '../../core/club/points';
import { inLanguage } from '../../core/club/texts';
import { dayOf } from '../../core/utilities/company-time';
import { DateUtils } from '../../core/utilities/date-utils';
import { StringUtils } from '../../core/utilities/string-utils';

/** What is shown of a movement. */
export interface MovementRow {
  readonly name: string;
  readonly place: string;
  /** "DD/MM/YYYY" */
  readonly day: string;
  readonly ticket: string | null;
  /** Below zero for points given up. */
  readonly points: number;
}

/** Which part of the movements is on screen; those that a search has found are listed without their years. */
export type MovementView = 'all' | 'earned' | 'spent' | 'found';

interface MovementYear {
  readonly year: string;
  readonly rows: readonly MovementRow[];
}

export const nameOf = ({ description }: LoyaltyActivity, language: string): string =>
  inLanguage(description, language, 'es') ?? '';

/** This year and the last, as far as there is anything to show. */
export function movementYears(
  movements: readonly LoyaltyActivity[],
  view: MovementView,
  language: string,
): readonly MovementYear[] {
  const thisYear = DateUtils.today('YYYY');
  return [thisYear, String(Number(thisYear) - 1)]
    .map((year) => ({
      year,
      rows: movementRows(
        movements.filter((movement) => companyDay(movement).startsWith(year)),
        view,
        language,
      ),
    }))
    .filter(({ rows }) => rows.length);
}

export function movementRows(
  movements: readonly LoyaltyActivity[],
  view: MovementView,
  language: string,
): readonly MovementRow[] {
  return movements
    .filter((movement) => belongsTo(view, movement))
    .map((movement) => {
      const { hasOffer, hasPlace } = tellingOf(movement, view);
      const { offer_sd: offer, where_ld: place, ticket_cd: ticket } = movement;
      return {
        name: [nameOf(movement, language), hasOffer && !isInternal(offer) && offer]
          .filter(Boolean)
          .join(' - '),
        place: hasPlace && !isInternal(place) ? StringUtils.fromCapitals(place ?? '') : '',
        day: DateUtils.dayFirst(companyDay(movement)),
        ticket,
        points: pointsOf(movement),
      };
    });
}

/** Points that were given to somebody are not spent: they stand among all. */
function belongsTo(view: MovementView, movement: LoyaltyActivity): boolean {
  if (view === 'earned') return pointsOf(movement) >= 0;
  return view !== 'spent' || (pointsOf(movement) < 0 && isExchange(movement));
}

/** Most is told of this year's movements, among all. Where a trip has led is always told. */
function tellingOf(movement: LoyaltyActivity, view: MovementView) {
  const isNew = companyDay(movement).startsWith(DateUtils.today('YYYY'));
  const isOfShop = isExchange(movement) || movement.activity_type === 'PURCHASE';
  const isTrip = movement.description?.es === 'Puntos viaje';
  switch (view) {
    case 'all':
      return { hasOffer: isNew, hasPlace: isTrip || (isNew && isOfShop) };
    case 'earned':
      return { hasOffer: isNew && !isExchange(movement), hasPlace: isTrip };
    case 'spent':
      return { hasOffer: false, hasPlace: isTrip };
    case 'found':
      return { hasOffer: false, hasPlace: isTrip || !isExchange(movement) };
  }
}

/** Names that the club gives to its own business. */
const isInternal = (text: string | null) => /Transfer|REWARDS_WHERE/.test(text ?? '');

const companyDay = ({ activity_date_string }: LoyaltyActivity) =>
  dayOf(new Date(activity_date_string));
