import type { ConsultReservation } from '../../booking/bookings/consult-reservation';
import { isSailing, outlineOf } from '../../booking/bookings/trip-outline';
import type { CheckinStatus } from '../../booking/check-in/check-in';
import { canBoardByApp } from '../../booking/check-in/boarding';
import {
  allowsChanges,
  isAgencyBooking,
  isBeforeItsDay,
  isPartnerBooking,
} from '../../booking/rules/booking-kinds';

/** What has to be paid before anything else can be done. On the day of departure the port takes over. */
interface MoneyDue {
  /** Euros; undefined while they aren't known. */
  readonly amountDue: number | undefined;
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

/** A rest can be paid in the app until the day of departure. */
export const isPaidInApp = (booking: ConsultReservation): boolean =>
  isBeforeItsDay(booking) && !isPartnerBooking(booking);

export function moneyDue(booking: ConsultReservation, pending: number | undefined): MoneyDue {
  const due = isPaidInApp(booking) ? pending : 0;
  const isPaidElsewhere = due !== undefined && due > 0 && isAgencyBooking(booking);
  return { amountDue: isPaidElsewhere ? 0 : due && Math.max(due, 0), isPaidElsewhere };
}

export function actionsFor(
  booking: ConsultReservation,
  pending: number | undefined,
  status: CheckinStatus | undefined,
): BookingActions {
  const isImprovable = allowsChanges(booking);
  const { amountDue, isPaidElsewhere } = moneyDue(booking, pending);
  const isKnown = status !== undefined && amountDue !== undefined;
  const canBoard = canBoardByApp(booking, status) || (isKnown ? false : undefined);
  return {
    amountDue,
    isPaidElsewhere,
    isPartner: isPartnerBooking(booking),
    isImprovable,
    canChange: isImprovable && (amountDue === undefined ? undefined : !amountDue),
    canBoard,
    isForTicketOffice: canBoard === false && isSailing(outlineOf(booking)),
  };
}
