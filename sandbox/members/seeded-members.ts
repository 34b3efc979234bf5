/*
 * Builds the starting members of the sandbox: for each number in the shared customers table, a
 * password paired with a record that clubRecord completes from the fields given. The numbers are
 * constants, so other code can point at one of these members without searching the list. Joining
 * and expiry days are counted from the moment handed in, while birth dates are fixed text. The
 * same moment therefore gives the same days, and a document stays as far from its expiry whenever
 * the sandbox is started.
 */
import { addDays, dayOf } from '../calendar.ts';
import { clubRecord } from './club-record.ts';
import type { Member } from './members.ts';

/** The members of the README. Each stands for a case that the app must handle. */
export const customers = {
  /** Years of crossings, points and coupons. */
  ana: 100001,
  /** Her name is kept in capitals between blanks, as the oldest records are. */
  mariaDelMar: 100002,
  /** No points that expire. */
  pau: 100003,
  /** A foreigner's number, and nothing of the card service open to her. */
  claire: 100004,
  /** Ana invites her to a card; she has none yet. */
  marta: 100005,
} as const;

/**
 * Each call makes a new array with new entries, so a caller can start over by calling again. The
 * docId values must stay distinct, because cards are matched to members by document as well as by
 * number.
 */
export function seededMembers(now: Date): Member[] {
  // Takes a count of days back and negates it, since addDays counts forward: joined(45) asks for
  // day -45 and sets 10:30 UTC on it. The fixed hour keeps the time of day out of the result; just
  // the day of now matters.
  const joined = (daysAgo: number) => `${addDays(dayOf(now), -daysAgo)}T10:30:00.000Z`;
  // What an entry leaves out is left to clubRecord. Claire, for one, has no surname2 but names her
  // own doctype, nationality and country code, and Maria del Mar's entry gives no docexpiredate.
  return [
    {
      password: 'velero1',
      record: clubRecord({
        memberId: customers.ana,
        creation_time: joined(1480),
        firstname: 'ANA',
        surname1: 'FERRER',
        surname2: 'SOLER',
        docId: '12345678Z',
        docexpiredate: addDays(dayOf(now), 1100),
        gender: '2',
        birthdate: '1988-03-07',
        emailVld: 'ana.ferrer@example.com',
        phoneVld: '600100001',
        whatsapp_country_code: '+34',
        whatsapp_phone: '600100001',
        resident: '1',
        residence_municipality: '70407',
        coms: 'true',
        coms_whatsapp: 'true',
        large_family: 'true',
        address: [
          {
            idAddress: 501,
            alias: 'Casa',
            addressType: 'CL',
            addressName: 'CALLE DEL FARO',
            additionalAddress: '',
            number: '12',
            portal: '',
            stairs: '',
            floor: '2',
            door: 'B',
            postalCode: '07012',
            localty: 'PALMA',
            municipality: 'PALMA',
            province: 'ILLES BALEARS',
            country: 'ES',
            mainAddress: true,
            billingAddress: false,
          },
        ],
      }),
    },
    {
      password: 'marina2',
      record: clubRecord({
        memberId: customers.mariaDelMar,
        creation_time: joined(3900),
        firstname: ' MARIA DEL MAR ',
        surname1: 'TUR',
        surname2: 'RIBAS',
        docId: '41520964F',
        gender: '2',
        birthdate: '1961-11-24',
        emailVld: 'mariadelmar.tur@example.com',
        phoneVld: '600100002',
        resident: '2',
        language: 2,
      }),
    },
    {
      password: 'puerto3',
      record: clubRecord({
        memberId: customers.pau,
        creation_time: joined(45),
        firstname: 'PAU',
        surname1: 'VIDAL',
        surname2: 'CASTELL',
        docId: '47250613B',
        docexpiredate: addDays(dayOf(now), 400),
        gender: '1',
        birthdate: '1999-06-30',
        emailVld: 'pau.vidal@example.com',
        phoneVld: '600100003',
        resident: '6',
      }),
    },
    {
      password: 'bateau4',
      record: clubRecord({
        memberId: customers.claire,
        creation_time: joined(700),
        firstname: 'CLAIRE',
        surname1: 'DUBOIS',
        doctype: 'T',
        docId: 'X1234567L',
        docexpiredate: addDays(dayOf(now), 900),
        gender: '2',
        birthdate: '1975-09-02',
        emailVld: 'claire.dubois@example.com',
        phoneVld: '612345678',
        phone_country_code: '+33',
        nationality1: 'FRA',
        resident: '7',
        language: 4,
      }),
    },
    {
      password: 'llevant5',
      record: clubRecord({
        memberId: customers.marta,
        creation_time: joined(210),
        firstname: 'MARTA',
        surname1: 'VIDAL',
        surname2: 'ROS',
        docId: '36925814G',
        docexpiredate: addDays(dayOf(now), 700),
        gender: '2',
        birthdate: '1990-03-15',
        emailVld: 'marta.vidal@example.com',
        phoneVld: '600100005',
        resident: '2',
        residence_municipality: '70244',
      }),
    },
  ];
}
