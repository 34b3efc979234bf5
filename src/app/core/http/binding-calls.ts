/**
 * Calls that make, pay or cancel a booking, take paid seats, move the points of a member, settle trips, or
 * save a card or what pays for it. Cut off, they may have been carried out all the same.
 */
const BINDING_PATHS = [
  /\/(crearReserva|confirmarreserva|cancelarReserva|amazonpay|googlepay)\b/,
  /\/loyalty\/(nsg\/members\/transfer|user\/member\/exchanges)\b/,
  /\/checkin\/save\b/,
  /\/quayline(user|vehicle)?\/save\b/,
  /\/quaylinepayment\/(create|return|update-error-payment)\b/,
];

export const isBindingCall = (url: string): boolean => BINDING_PATHS.some((path) => path.test(url));
