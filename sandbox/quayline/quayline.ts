import {
  ALL_OF_QUAYLINE,
  NO_QUAYLINE,
  type QuaylineActivation,
} from '../../src/app/core/quayline/quayline-activation.ts';
import type { QuaylineCardRecord } from '../../src/app/core/quayline/quayline-card.ts';
import type { UnpaidTrip } from '../../src/app/core/quayline/unpaid-trip.ts';
import { addDays, dayFirst, dayOf } from '../calendar.ts';
import { memberByDocument } from '../members/members.ts';
import { customers } from '../members/seeded-members.ts';
import type { World } from '../world.ts';

export interface Quayline {
  /** They board the crossing between Ibiza and Formentera without a booking. */
  readonly cards: QuaylineCardRecord[];
  /** Members to whom nothing of the card service is open. */
  readonly closedTo: Set<number>;
  /** Trips that could not be charged, the settled ones too. */
  readonly failedCharges: FailedCharge[];
}

export interface FailedCharge extends UnpaidTrip {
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

export function createQuayline(now: Date): Quayline {
  const own: QuaylineCardRecord = {
    quaylineId: 3001,
    memberId: customers.mariaDelMar,
    memberDocNum: '41520964F',
    alias: 'Personal',
    qrData: 'QUAYLINE-3001-41520964F',
    enabled: true,
    blockedUser: '',
    userType: 'PROPIO',
    quaylineUserId: 3101,
    name: 'MARIA DEL MAR',
    lastName1: 'TUR',
    lastName2: 'RIBAS',
    birthdate: '1961-11-24T00:00:00.000Z',
    gender: 'M',
    document: '41520964F',
    docType: 'D',
    // A document that never expires.
    expirationDoc: '1940-01-01T00:00:00.000Z',
    nationality: 'ESP',
    residenceBonif: true,
    residenceLocation: 'FORMENTERA',
    residenceLocalidad: 'FORMENTERA',
    residenceDocument: '3',
    residenceProvincia: 'IB',
    provinceResidence: 'IB',
    residenceValidated: true,
    quaylinePaymentId: 3201,
    paymentType: 'CARD',
    paymentMethod: 'VISA',
    cardNumber: '4242',
    promocode: '',
    promoCodeDate: '',
    inviteMail: '',
    nameInvitation: '',
    phone: '600100002',
    prefix: '34',
    email: 'mariadelmar.tur@example.com',
    quaylineVehicleId: 0,
    vehicleType: '',
    vehicleBrand: '',
    vehicleModel: '',
    vehicleLicense: '',
  };
  const car: QuaylineCardRecord = {
    ...own,
    quaylineId: 3002,
    alias: 'Coche',
    qrData: 'QUAYLINE-3002-5678DEF',
    userType: 'VEHICLE',
    promocode: 'SAVINA',
    promoCodeDate: dayFirst(addDays(dayOf(now), 60)),
    quaylineVehicleId: 3301,
    vehicleType: '1',
    vehicleBrand: 'RENAULT',
    vehicleModel: 'CLIO',
    vehicleLicense: '5678DEF',
  };
  return { cards: [own, car], closedTo: new Set([customers.claire]), failedCharges: [] };
}

/** What of the card service is open to the member with this document. */
export function activationFor(world: World, document: string): QuaylineActivation {
  const member = memberByDocument(world, document);
  if (!member || world.quayline.closedTo.has(member.record.memberId)) return NO_QUAYLINE;
  const help = 'https://help.corvenna.example/quayline';
  return {
    ...ALL_OF_QUAYLINE,
    quaylineHelpCenterCA: help,
    quaylineHelpCenterEN: help,
    quaylineHelpCenterES: help,
    quaylineHelpCenterFR: help,
    quaylineHelpCenterIT: help,
  };
}
