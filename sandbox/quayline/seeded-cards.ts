/*
 * Builds the card service's first memory for the seeded members. Small builders fill in what most
 * entries share, and each entry states only what differs. Cards refer to holders, methods and
 * vehicles by number, so those numbers have to agree across the lists, and each card's references
 * belong to the card's own member. Dates that must stay ahead or keep an age are counted from
 * `now`.
 */
import { CardUserType } from '../../src/app/core/quayline/card-kinds.ts';
import {
  NO_QUAYLINE,
  type QuaylineActivation,
} from '../../src/app/core/quayline/quayline-activation.ts';
import { addDays, dayFirst, dayOf } from '../calendar.ts';
import { customers } from '../members/seeded-members.ts';
import type { Quayline, StoredCard, StoredHolder, StoredMethod } from './quayline.ts';

/** 1940 stands for a document that never runs out. */
const PERMANENT = '1940-01-01T12:00:00.000Z';

const formentera = {
  residenceBonif: true,
  residenceDocument: '3',
  residenceLocalidad: '70244',
  residenceLocation: 'Formentera',
  residenceProvincia: 'IB',
  residenceValidated: true,
  residenceValidatedResponse: true,
};

/**
 * Where every holder starts: `holder()` spreads it first, and `formentera` replaces all seven
 * fields for those who live there. A field added to one belongs in the other too.
 */
const noResident = {
  residenceBonif: false,
  residenceDocument: '',
  residenceLocalidad: '',
  residenceLocation: '',
  residenceProvincia: '',
  residenceValidated: false,
  residenceValidatedResponse: null,
};

/**
 * Ana has a card of every kind, Maria del Mar as many active ones as she may, Pau one that nothing pays
 * for, and Marta an invitation only.
 */
export function createQuayline(now: Date): Quayline {
  const today = dayOf(now);
  const { ana, mariaDelMar, pau, claire } = customers;
  // Three years have at most 1096 days, so 1100 lie just beyond them.
  const inThreeYears = `${addDays(today, 1100)}T12:00:00.000Z`;

  // The order of the spreads decides: defaults first, then no residence, and `person` last, so
  // that whatever an entry states wins.
  const holder = (
    quaylineUserId: number,
    memberId: number,
    person: Pick<StoredHolder, 'name' | 'lastName1' | 'lastName2' | 'document'> &
      Partial<StoredHolder>,
  ): StoredHolder => ({
    quaylineUserId,
    memberId,
    birthdate: '1988-03-07T12:00:00.000Z',
    gender: 'M',
    docType: 'D',
    expirationDoc: inThreeYears,
    nationality: 'ES',
    userType: CardUserType.own,
    ...noResident,
    ...person,
  });
  // One person behind three holders: 3101 for her own card, 3102 on a card of Maria del Mar, and
  // 3107 for her vehicles. Only the first is given the residence.
  const anaHerself = {
    name: 'ANA',
    lastName1: 'FERRER',
    lastName2: 'SOLER',
    document: '12345678Z',
  };
  const maria = {
    name: 'MARIA DEL MAR',
    lastName1: 'TUR',
    lastName2: 'RIBAS',
    document: '41520964F',
    birthdate: '1961-11-24T12:00:00.000Z',
    expirationDoc: PERMANENT,
    ...formentera,
  };
  // Born 2900 days before today, he is seven on whatever day the sandbox starts, as eight years
  // take 2922 days. Nora reuses his entry with 4400 days, which makes her twelve.
  const leo = {
    name: 'LEO',
    lastName1: 'RIERA',
    lastName2: 'FERRER',
    document: '21436587N',
    birthdate: `${addDays(today, -2900)}T12:00:00.000Z`,
    gender: 'H',
    userType: CardUserType.minor,
    ...formentera,
  };

  // The numbers must stay unique within the list. `store()` goes on from the highest, so the next
  // holder saved becomes 3111.
  const holders = [
    holder(3101, ana, { ...anaHerself, ...formentera }),
    holder(3102, mariaDelMar, { ...anaHerself, userType: CardUserType.other }),
    holder(3103, ana, leo),
    holder(3104, ana, {
      ...leo,
      name: 'NORA',
      document: '53109284F',
      gender: 'M',
      birthdate: `${addDays(today, -4400)}T12:00:00.000Z`,
      residenceLocalidad: '70260',
      residenceLocation: 'Eivissa',
    }),
    // Neither a second surname nor an identity card of this country.
    holder(3105, ana, {
      name: 'JONAS',
      lastName1: 'WEBER',
      lastName2: '',
      document: 'CZ6TR1K2P',
      docType: 'P',
      gender: 'H',
      birthdate: '1979-01-31T12:00:00.000Z',
      nationality: 'DE',
      userType: CardUserType.other,
    }),
    holder(3106, ana, {
      name: 'MARTA',
      lastName1: 'VIDAL',
      lastName2: 'ROS',
      document: '36925814G',
      userType: CardUserType.other,
    }),
    holder(3107, ana, { ...anaHerself, userType: CardUserType.vehicle }),
    holder(3108, mariaDelMar, maria),
    holder(3109, mariaDelMar, { ...maria, userType: CardUserType.vehicle }),
    holder(3110, pau, {
      name: 'PAU',
      lastName1: 'VIDAL',
      lastName2: 'CASTELL',
      document: '47250613B',
      gender: 'H',
      birthdate: '1999-06-30T12:00:00.000Z',
    }),
  ];

  const visa = (quaylinePaymentId: number, memberId: number): StoredMethod => ({
    quaylinePaymentId,
    memberId,
    paymentType: 'CARD',
    paymentMethod: 'VISA',
    cardNumber: '4242',
    expiryDate: '0927',
  });
  // The PayPal entry has the account's address in `cardNumber` and no expiry date, the same form
  // in which `register()` stores one.
  const methods: StoredMethod[] = [
    visa(3201, ana),
    { ...visa(3202, ana), paymentMethod: 'MAESTRO', cardNumber: '0055', expiryDate: '1128' },
    {
      ...visa(3203, ana),
      paymentType: 'PAYPAL',
      paymentMethod: 'PAYPAL',
      cardNumber: 'ana.ferrer@example.com',
      expiryDate: '',
    },
    visa(3204, mariaDelMar),
  ];

  // A card has no vehicle (0), no code and no invitation unless `more` says so.
  // `quaylinePaymentId` is a parameter without a default, so each entry has to state null where
  // nothing pays, as 3005 and 3011 do.
  const card = (
    quaylineId: number,
    memberId: number,
    quaylineUserId: number,
    quaylinePaymentId: number | null,
    more: Partial<StoredCard> & Pick<StoredCard, 'alias'>,
  ): StoredCard => ({
    quaylineId,
    memberId,
    quaylineUserId,
    quaylinePaymentId,
    quaylineVehicleId: 0,
    enabled: true,
    blockedUser: '',
    promocode: '',
    promoCodeDate: '',
    inviteMail: '',
    nameInvitation: '',
    ...more,
  });

  // The lists are new on each call, so two sandboxes don't share them. With `registrations` and
  // `failedCharges` empty, the first entries become "R0001" and "QL00001". `terms` holds only
  // exceptions, which `activationFor()` lays over the full set: a member without an entry has
  // everything. Maria del Mar's limit of 3 is just reached by her enabled cards 3002, 3009 and
  // 3010, so another enabled card of hers would break what the seed is meant to show.
  return {
    holders,
    methods,
    vehicles: [
      {
        quaylineVehicleId: 3301,
        memberId: ana,
        vehicleType: 'T1',
        vehicleBrand: 'SEAT',
        vehicleModel: 'IBIZA',
        vehicleLicense: '4321BCD',
      },
      {
        quaylineVehicleId: 3302,
        memberId: ana,
        vehicleType: '3',
        vehicleBrand: '',
        vehicleModel: '',
        vehicleLicense: '8765FGH',
      },
      {
        quaylineVehicleId: 3303,
        memberId: mariaDelMar,
        vehicleType: '1',
        vehicleBrand: 'RENAULT',
        vehicleModel: 'CLIO',
        vehicleLicense: '5678DEF',
      },
    ],
    cards: [
      card(3001, ana, 3101, 3201, { alias: 'Personal' }),
      card(3002, mariaDelMar, 3102, 3204, {
        alias: 'Familia',
        nameInvitation: 'MARIA DEL MAR TUR RIBAS',
      }),
      card(3003, ana, 3103, 3201, { alias: 'Leo', blockedUser: 'ANA' }),
      card(3004, ana, 3104, 3202, { alias: 'Nora' }),
      card(3005, ana, 3105, null, { alias: 'Jonas' }),
      card(3006, ana, 3106, 3203, {
        alias: 'Marta',
        enabled: false,
        blockedUser: 'ANA',
        inviteMail: 'marta.vidal@example.com',
        nameInvitation: 'ANA FERRER SOLER',
      }),
      card(3007, ana, 3107, 3201, {
        alias: 'Coche',
        quaylineVehicleId: 3301,
        promocode: 'SAVINA',
        promoCodeDate: dayFirst(addDays(today, 60)),
      }),
      card(3008, ana, 3107, 3203, { alias: 'Moto', quaylineVehicleId: 3302 }),
      card(3009, mariaDelMar, 3108, 3204, { alias: 'Personal' }),
      card(3010, mariaDelMar, 3109, 3204, { alias: 'Coche', quaylineVehicleId: 3303 }),
      card(3011, pau, 3110, null, { alias: 'Personal' }),
    ],
    registrations: [],
    failedCharges: [],
    terms: new Map<number, Partial<QuaylineActivation>>([
      [mariaDelMar, { quaylineMaxQRs: 3 }],
      [pau, { quaylineVehiclesActive: false }],
      [claire, NO_QUAYLINE],
    ]),
  };
}
