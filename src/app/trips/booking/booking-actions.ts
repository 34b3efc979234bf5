import type { ConsultReservation } from '../../booking/bookings/consult-reservation';
import type { CheckinStatus } from '../../booking/check-in/check-in';
import { canBoardByApp } from '../../booking/check-in/boarding';
import {
  allowsChanges,
  isAgencyBooking,
  isBeforeItsDay,
  isPartnerBooking,
} from '../../booking/rules/booking-kinds';

/** What a traveller can do with a stored booking today. */
export interface BookingActions {
  /** The partner operator looks after it: nothing can be done here. */
  readonly isPartner: boolean;
  /** Changes are allowed at all, and so are more extras. */
  readonly isImprovable: boolean;
  /** Undefined while it isn't known whether something has to be paid first. */
  readonly canChange: boolean | undefined;
  readonly canBoard: boolean;
  /** Euros to be paid before anything else can be done. */
  readonly amountDue: number;
  /** The agency takes the money, and the passes come after it. */
  readonly isPaidElsewhere: boolean;
}

export function actionsFor(
  booking: ConsultReservation,
  pending: number | undefined,
  status: CheckinStatus | undefined,
): BookingActions {
  const isPartner = isPartnerBooking(booking);
  const isAgency = isAgencyBooking(booking);
  const isImprovable = allowsChanges(booking);
  const due = isBeforeItsDay(booking) && !isPartner ? pending : 0;
  const isDue = due !== undefined && due > 0;
  return {
    isPartner,
    isImprovable,
    canChange: isImprovable && (due === undefined ? undefined : !isDue),
    canBoard: canBoardByApp(booking, status),
    amountDue: isDue && !isAgency ? due : 0,
    isPaidElsewhere: isDue && isAgency,
  };
}
