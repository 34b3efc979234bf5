import {
  ALL_OF_QUAYLINE,
  NO_QUAYLINE,
  type QuaylineActivation,
} from '../../src/app/core/quayline/quayline-activation.ts';
import type {
  QuaylineCardRequest,
  QuaylineHolder,
  QuaylineVehicle,
} from '../../src/app/core/quayline/card-requests.ts';
import type { QuaylinePaymentMethod } from '../../src/app/core/quayline/payment-method.ts';
import type { UnpaidTrip } from '../../src/app/core/quayline/unpaid-trip.ts';
import { memberByDocument } from '../members/members.ts';
import type { World } from '../world.ts';

/** What the card service remembers. A card names the others: what changes there shows on it. */
export interface Quayline {
  readonly holders: StoredHolder[];
  readonly vehicles: StoredVehicle[];
  readonly methods: StoredMethod[];
  readonly cards: StoredCard[];
  readonly registrations: Registration[];
  /** Trips that could not be charged, the settled ones too. */
  readonly failedCharges: FailedCharge[];
  /** By member: what is open to them, where it isn't all of it. */
  readonly terms: Map<number, Partial<QuaylineActivation>>;
}

export type StoredHolder = QuaylineHolder & { readonly quaylineUserId: number };
type StoredVehicle = QuaylineVehicle & { readonly quaylineVehicleId: number };
export type StoredMethod = QuaylinePaymentMethod & { readonly memberId: number };

/** They board the crossing between Ibiza and Formentera without a booking. */
export type StoredCard = Required<QuaylineCardRequest> & {
  readonly quaylineId: number;
  readonly promoCodeDate: string;
};

/** A payment method that its owner enters on a page of the payment service. */
export interface Registration {
  readonly id: string;
  readonly memberId: number;
  readonly kind: 'CARD' | 'PAYPAL';
  /** Of a PayPal account. */
  readonly email: string;
  state: 'open' | 'registered' | 'failed';
}

interface FailedCharge extends UnpaidTrip {
  readonly memberId: number;
  /** Only the app says so, whatever was paid. */
  isSettled: boolean;
}

export function addFailedCharge(
  { quayline: { failedCharges } }: World,
  memberId: number,
  amount: number,
): void {
  const number = failedCharges.length + 1;
  failedCharges.push({
    locator: `QL${String(number).padStart(5, '0')}`,
    amount,
    paymentResponseId: 4000 + number,
    quaylinePayRegistryId: 5000 + number,
    memberId,
    isSettled: false,
  });
}

/** Trips have locators as bookings do, and no booking. */
export const isCardTrip = ({ quayline }: World, locator: string): boolean =>
  quayline.failedCharges.some((charge) => charge.locator === locator);

/** What of the card service is open to the member with this document. */
export function activationFor(world: World, document: string): QuaylineActivation {
  const member = memberByDocument(world, document);
  if (!member) return NO_QUAYLINE;
  const help = 'https://help.corvenna.example/quayline';
  return {
    ...ALL_OF_QUAYLINE,
    quaylineHelpCenterCA: help,
    quaylineHelpCenterEN: help,
    quaylineHelpCenterES: help,
    quaylineHelpCenterFR: help,
    quaylineHelpCenterIT: help,
    ...world.quayline.terms.get(member.record.memberId),
  };
}

/** Replaces what has the same identifier, or adds it under the next one. */
export function store<Id extends string, Item extends { readonly [Key in Id]: number }>(
  items: Item[],
  id: Id,
  item: Omit<Item, Id> & { readonly [Key in Id]?: number | null },
): Item {
  const index = items.findIndex((one) => one[id] === item[id]);
  if (index >= 0) return (items[index] = { ...items[index], ...item } as Item);
  const stored = { ...item, [id]: Math.max(3000, ...items.map((one) => one[id])) + 1 };
  items.push(stored as unknown as Item);
  return stored as unknown as Item;
}
