/** Calls that make, pay or cancel a booking. Cut off, they may have been carried out all the same. */
const BOOKING_PATHS = /\/(crearReserva|confirmarreserva|cancelarReserva|amazonpay|googlepay)\b/;

export const isBookingCall = (url: string): boolean => BOOKING_PATHS.test(url);
