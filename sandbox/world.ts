import type { Bookings } from './bookings/bookings.ts';
import { createInvoiceCustomers, type InvoiceCustomer } from './bookings/invoices.ts';
import { seededBookings } from './bookings/seeded-bookings.ts';
import { createClub, type Club } from './club/club.ts';
import { createMembers, type Members } from './members/members.ts';
import type { IssuedToken } from './members/tokens.ts';
import { createPayments, type Payments } from './payment/payments.ts';
import type { Quayline } from './quayline/quayline.ts';
import { createQuayline } from './quayline/seeded-cards.ts';
import { createSwitches, type Switches } from './switches.ts';
import type { Interruption, RecordedRequest } from './traffic.ts';

/**
 * Everything the company remembers. A domain adds its own memory here, made in `createWorld()`, and
 * reads it through the world each time it answers: a reset replaces it.
 */
export interface World {
  /** The company's clock. */
  now(): Date;
  /** When this world began: what it remembers from before is dated from here. */
  readonly since: Date;
  /** Where a test has stopped the clock; null lets it run. */
  stoppedAt: Date | null;
  /** What the company can turn on and off from one day to the next. */
  readonly switches: Switches;
  readonly members: Members;
  readonly club: Club;
  readonly bookings: Bookings;
  readonly payments: Payments;
  readonly invoiceCustomers: InvoiceCustomer[];
  readonly quayline: Quayline;
  readonly tokens: Map<string, IssuedToken>;
  /** What was asked, oldest first, for tests that check what the app sends. */
  readonly requests: RecordedRequest[];
  /** Answers that a test has put in front of the usual ones. */
  readonly interruptions: Interruption[];
}

/** A world whose past is dated from now, or from where its clock stands still. */
export function createWorld(stoppedAt: Date | null = null): World {
  const since = stoppedAt ?? new Date();
  return {
    now() {
      return this.stoppedAt ? new Date(this.stoppedAt) : new Date();
    },
    since,
    stoppedAt,
    switches: createSwitches(),
    members: createMembers(since),
    club: createClub(since),
    bookings: seededBookings(since),
    payments: createPayments(),
    invoiceCustomers: createInvoiceCustomers(),
    quayline: createQuayline(since),
    tokens: new Map(),
    requests: [],
    interruptions: [],
  };
}

/** Forgets all that happened. Whoever holds the world keeps holding it. */
export function resetWorld(world: World): void {
  Object.assign(world, createWorld());
}
