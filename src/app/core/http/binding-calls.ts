/**
 * Calls that make, pay or cancel a booking, or move the points of a member. Cut off, they may have been
 * carried out all the same.
 */
const BINDING_PATHS = [
  /\/(crearReserva|confirmarreserva|cancelarReserva|amazonpay|googlepay)\b/,
  /\/loyalty\/(nsg\/members\/transfer|user\/member\/exchanges)\b/,
];

export const isBindingCall = (url: string): boolean => BINDING_PATHS.some((path) => path.test(url));
