import type { CreateReservationPayload } from '../../src/app/booking/bookings/create-reservation.ts';
import { AccommodationClassMap } from '../../src/app/booking/codes/accommodation-codes.ts';
import { dayOf } from '../calendar.ts';
import { worthOfVoucher } from '../club/coupons.ts';
import { sum, type Ticket } from '../fleet/prices.ts';
import type { Member } from '../members/members.ts';
import { Refusal, refusal } from '../refusal.ts';
import type { World } from '../world.ts';
import {
  amountOf,
  dueFor,
  isCancelledFor,
  paidFor,
  type BookedLeg,
  type BookedTrip,
  type Booking,
  type Payment,
  type Rescheduling,
} from './booking.ts';
import { NotAccepted, requestedTrip } from './requested-trip.ts';
import { sampleBooking, type BookingOrder } from './sample-booking.ts';

/** In the order in which they were made. */
export type Bookings = Booking[];

export function findBooking(world: World, locator: string): Booking | undefined {
  return world.bookings.find((one) => one.locator === locator.trim().toUpperCase());
}

export function bookingOf(world: World, locator = ''): Booking {
  const found = findBooking(world, locator);
  if (!found) throw refusal('404', `No booking ${locator}`);
  return found;
}

/** What a member made, and what others made for them. Cancelled trips are history only. */
export function bookingsOfMember(world: World, { record }: Member): Booking[] {
  const today = dayOf(world.now());
  return world.bookings.filter(
    ({ memberId, trip, isCancelled }) =>
      (memberId === record.memberId || trip.travellers[0].document === record.docId) &&
      (!isCancelled || trip.legs[0].ticket.crossing.day < today),
  );
}

/** Puts a booking into the company's memory as if it had been sold before. */
export function addBooking(world: World, order: BookingOrder): Booking {
  const booking = sampleBooking(world.now(), { locator: nextLocator(world), ...order });
  world.bookings.push(booking);
  return booking;
}

/** "CV10036", seven signs as travellers type them. */
const nextLocator = (world: World) => `CV${10_000 + world.bookings.length}`;

/** Takes the place of the stored trip at once, unless it costs more: then when that is paid. */
export function saveBooking(
  world: World,
  payload: CreateReservationPayload,
  memberId: number | null,
): { readonly booking: Booking; readonly due: number } {
  const { localizador, codigoPromocion } = payload.crearReserva;
  const stored = localizador ? bookingOf(world, localizador) : undefined;
  if (stored?.isCancelled) throw new NotAccepted('La reserva está anulada');
  if (world.switches.bookingRefusal) throw new NotAccepted(world.switches.bookingRefusal);

  const voucher = stored ? 0 : worthOfVoucher(world, codigoPromocion);
  const requested = requestedTrip(
    payload,
    stored?.trip,
    (leg, from, to) =>
      stored !== undefined &&
      isMovedLately(world, stored, leg) &&
      isNear(from, to) &&
      classOf(from) === classOf(to),
    voucher,
  );
  const isNew = ({ ticket }: BookedLeg, index: number) =>
    ticket !== stored?.trip.legs[index]?.ticket;
  if (
    requested.legs.filter(isNew).some((leg) => isCancelledFor(world.bookings, leg.ticket.crossing))
  ) {
    throw new NotAccepted('La salida está cancelada');
  }
  const today = dayOf(world.now());
  if (requested.travellers.some(({ birthday }) => birthday > today)) {
    throw new Refusal(400, 'Fecha de Nacimiento no válida');
  }
  const supplement = sum([requested.supplement, world.switches.priceDifference]);
  const trip = { ...requested, supplement };
  if (!stored) {
    const booking: Booking = {
      locator: nextLocator(world),
      madeOn: dayOf(world.now()),
      memberId,
      agency: '',
      trip,
      unpaidChange: null,
      payments: [],
      forfeited: 0,
      isCancelled: false,
      isManagedOnline: false,
      voucher: voucher ? codigoPromocion : '',
      notifiedPhone: '',
      reschedulings: [],
      settledReschedulings: [],
    };
    world.bookings.push(booking);
    return { booking, due: dueFor(booking, trip) };
  }
  const isDearer = amountOf(trip) > amountOf(stored.trip);
  stored.unpaidChange = isDearer ? trip : null;
  if (!isDearer) applyChange(stored, trip);
  return { booking: stored, due: dueFor(stored, trip) };
}

const classOf = ({ accommodation }: Ticket) =>
  AccommodationClassMap.accommodationClass(accommodation);

const isNear = ({ crossing: from }: Ticket, { crossing: to }: Ticket) =>
  Math.abs(Date.parse(from.day) - Date.parse(to.day)) <= 15 * 86_400_000;

const isMovedLately = (world: World, { reschedulings }: Booking, leg: number) =>
  reschedulings.some(
    ({ returning, noticed }) =>
      returning === leg > 0 && world.now().getTime() - noticed.getTime() < 7 * 86_400_000,
  );

function applyChange(booking: Booking, trip: BookedTrip): void {
  booking.forfeited = Math.max(booking.forfeited, sum([paidFor(booking), -amountOf(trip)]));
  // Who chooses another crossing has dealt with what the company had changed.
  const isOpen = ({ returning }: Rescheduling) => {
    const leg = returning ? 1 : 0;
    return trip.legs[leg]?.ticket === booking.trip.legs[leg]?.ticket;
  };
  const { reschedulings, settledReschedulings } = booking;
  booking.reschedulings = reschedulings.filter(isOpen);
  booking.settledReschedulings = [
    ...settledReschedulings,
    ...reschedulings.filter((one) => !isOpen(one)),
  ];
  // Who has checked in keeps their places, also when that was after the change was asked for.
  const legs = trip.legs.map((leg, index) => {
    const { ticket, seats } = booking.trip.legs[index] ?? {};
    return leg.ticket === ticket ? { ...leg, seats } : leg;
  });
  booking.trip = { ...trip, legs };
}

/**
 * Money has arrived, or with an amount of 0 the booking is confirmed without any. It also pays the
 * change that was asked for last, if it is enough for it.
 */
export function payBooking(booking: Booking, payment: Payment): void {
  const { payments, unpaidChange } = booking;
  if (payment.reference && payments.some(({ reference }) => reference === payment.reference))
    return;
  const paysChange =
    unpaidChange && (!payment.amount || payment.amount >= dueFor(booking, unpaidChange));
  if (payment.amount) payments.push(payment);
  booking.unpaidChange = null;
  if (paysChange) applyChange(booking, unpaidChange);
}
