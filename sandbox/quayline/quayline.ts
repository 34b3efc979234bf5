import {
  NO_QUAYLINE,
  type QuaylineActivation,
} from '../../src/app/core/quayline/quayline-activation.ts';
import { addDays, dayFirst, dayOf } from '../calendar.ts';
import { memberByDocument } from '../members/members.ts';
import { customers } from '../members/seeded-members.ts';
import type { World } from '../world.ts';

/** A card that boards the crossing between Ibiza and Formentera without a booking. */
export interface QuaylineCard {
  readonly quaylineId: number;
  /** The member who manages the card. */
  readonly memberId: number;
  memberDocNum: string;
  alias: string;
  qrData: string;
  enabled: boolean;
  /** Who has blocked the card; empty when nobody has. */
  blockedUser: string;
  userType: 'PROPIO' | 'OTHER' | 'MINOR' | 'VEHICLE';
  quaylineUserId: number;
  name: string;
  lastName1: string;
  lastName2: string;
  birthdate: string;
  gender: string;
  document: string;
  docType: string;
  expirationDoc: string;
  nationality: string;
  residenceBonif: boolean;
  residenceLocation: string;
  residenceLocalidad: string;
  residenceDocument: string;
  residenceProvincia: string;
  provinceResidence: string;
  residenceValidated: boolean;
  quaylinePaymentId: number;
  paymentType: string;
  paymentMethod: string;
  cardNumber: string;
  promocode: string;
  promoCodeDate: string;
  inviteMail: string;
  nameInvitation: string;
  phone: string;
  prefix: string;
  email: string;
  quaylineVehicleId: number;
  vehicleType: string;
  vehicleBrand: string;
  vehicleModel: string;
  vehicleLicense: string;
}

export interface Quayline {
  readonly cards: QuaylineCard[];
  /** Members to whom nothing of the card service is open. */
  readonly closedTo: Set<number>;
}

export function createQuayline(now: Date): Quayline {
  const own: QuaylineCard = {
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
  const car: QuaylineCard = {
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
  return { cards: [own, car], closedTo: new Set([customers.claire]) };
}

/** What of the card service is open to the member with this document. */
export function activationFor(world: World, document: string): QuaylineActivation {
  const member = memberByDocument(world, document);
  if (!member || world.quayline.closedTo.has(member.record.memberId)) return NO_QUAYLINE;
  const help = 'https://help.corvenna.example/quayline';
  return {
    quaylineActive: true,
    quaylineVehiclesActive: true,
    quaylineOtherAdultsActive: true,
    quaylineMenoresActive: true,
    quaylinePromocodeActive: true,
    quaylineCardPaymentActive: true,
    quaylinePayPalPaymentActive: true,
    quaylineMaxQRs: 10,
    validationDaysQR: 7,
    quaylineHelpCenterCA: help,
    quaylineHelpCenterEN: help,
    quaylineHelpCenterES: help,
    quaylineHelpCenterFR: help,
    quaylineHelpCenterIT: help,
  };
}
