/*
 * Keeps the customers who get invoices and tells whether a request names an existing booking
 * together with a tax number and code of the same customer.
 */
import { refusal } from '../refusal.ts';
import type { World } from '../world.ts';
import { findBooking } from './bookings.ts';

/** Who gets invoices for their bookings. */
export interface InvoiceCustomer {
  /** Comes by e-mail after the registration. */
  readonly code: string;
  readonly taxId: string;
  readonly email: string;
}

export const createInvoiceCustomers = (): InvoiceCustomer[] => [
  { code: 'CF1000', taxId: 'B12345674', email: 'facturas@example.com' },
];

export function registerInvoiceCustomer(
  world: World,
  { cifnif, email }: { readonly cifnif: string; readonly email: string },
): InvoiceCustomer {
  // In capitals, because isInvoiced compares with the capitals of what was typed.
  const taxId = cifnif.toUpperCase();
  if (!taxId || !email) throw refusal('400', 'A customer needs a tax number and an e-mail');
  // The number follows from the length of the list: with the one customer from the start, the next
  // gets CF1001. Codes stay unique only as long as nobody is removed.
  const customer = { code: `CF${1000 + world.invoiceCustomers.length}`, taxId, email };
  world.invoiceCustomers.push(customer);
  return customer;
}

export const isInvoiced = (world: World, { id, code, locator }: InvoiceRequest): boolean =>
  !!findBooking(world, locator) &&
  world.invoiceCustomers.some(
    (one) => one.taxId === id.trim().toUpperCase() && one.code === code.trim().toUpperCase(),
  );

export interface InvoiceRequest {
  readonly id: string;
  readonly code: string;
  readonly locator: string;
}
