import type { ConsultReservation } from '../../booking/bookings/consult-reservation';
import { cancelledLegs, isSailing, outlineOf } from '../../booking/bookings/trip-outline';
import type { CheckinStatus } from '../../booking/check-in/check-in';
import { canBoardByApp } from '../../booking/check-in/boarding';
import {
  allowsChanges,
  isAgencyBooking,
  isBeforeItsDay,
  isPartnerBooking,
} from '../../booking/rules/booking-kinds';

/** What is still to be paid for a trip that is ahead. */
interface MoneyDue {
  /** Euros; undefined while they aren't known. */
  readonly amountDue: number | undefined;
  /** Before anything else can be done. On the day of departure the port takes over. */
  readonly isPaidInApp: boolean;
  /** The agency takes the money, and the passes come after it. */
  readonly isPaidElsewhere: boolean;
}

/** What a traveller can do with a stored booking today. */
export interface BookingActions extends MoneyDue {
  /** The partner operator looks after it: nothing can be done here. */
  readonly isPartner: boolean;
  /** Changes are allowed at all, and so are more extras. */
  readonly isImprovable: boolean;
  /** Undefined while it isn't known whether something has to be paid first. */
  readonly canChange: boolean | undefined;
  /** Undefined while it isn't known whether boarding passes can be had in the app. */
  readonly canBoard: boolean | undefined;
  /** There they are, and nowhere else. */
  readonly isForTicketOffice: boolean;
}

/** There is something to be paid to the company, which isn't the case for what has sailed. */
export const isPayable = (booking: ConsultReservation): boolean =>
  !isPartnerBooking(booking) && (isBeforeItsDay(booking) || isSailing(outlineOf(booking)));

export function moneyDue(booking: ConsultReservation, pending: number | undefined): MoneyDue {
  const due = isPayable(booking) ? pending : 0;
  const isPaidElsewhere = due !== undefined && due > 0 && isAgencyBooking(booking);
  return {
    amountDue: isPaidElsewhere ? 0 : due && Math.max(due, 0),
    isPaidInApp: isBeforeItsDay(booking),
    isPaidElsewhere,
  };
}

export function actionsFor(
  booking: ConsultReservation,
  pending: number | undefined,
  status: CheckinStatus | undefined,
): BookingActions {
  const isImprovable = allowsChanges(booking);
  const money = moneyDue(booking, pending);
  const { amountDue, isPaidInApp } = money;
  const isKnown = status !== undefined && (amountDue !== undefined || !isPaidInApp);
  const outline = outlineOf(booking);
  // There are no passes to look at either.
  const isCancelled = cancelledLegs(outline).length > 0 && !isSailing(outline);
  const canBoard =
    !isCancelled && (canBoardByApp(booking, status) || (isKnown ? false : undefined));
  return {
    ...money,
    isPartner: isPartnerBooking(booking),
    isImprovable,
    canChange: isImprovable && (amountDue === undefined ? undefined : !amountDue),
    canBoard,
    isForTicketOffice: canBoard === false && isSailing(outline),
  };
}
