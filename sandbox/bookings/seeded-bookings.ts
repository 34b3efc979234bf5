import { customers } from '../members/seeded-members.ts';
import type { Booking } from './booking.ts';
import { sampleBooking, type BookingOrder } from './sample-booking.ts';

type Orders = Readonly<Record<string, BookingOrder>>;

const deniaIbiza = { from: 'DEN', to: 'IBZ' };
const ibizaFormentera = { from: 'IBZ', to: 'FOR' };
const barcelonaPalma = { from: 'BAR', to: 'PAL' };

/** What Ana finds among her bookings. The README tells what each is good for. */
const ofAna: Orders = {
  CHECKIN: { ...deniaIbiza, inHours: 30, backAfter: 8, vehicles: 'T1' },
  MENUS05: { ...deniaIbiza, inDays: 5, vehicles: 'T1', extras: 'COMAM COMAM' },
  MOVED03: { ...barcelonaPalma, inDays: 12, movedDaysAgo: 3 },
  STOPPED: { ...deniaIbiza, inDays: 18, cancelledDaysAgo: 2 },
  PENDING: { ...barcelonaPalma, inDays: 25, pending: 25.4 },
  UNPAID1: { ...barcelonaPalma, inDays: 30, pending: 'all' },
  FAMILY1: {
    ...deniaIbiza,
    inDays: 40,
    backAfter: 7,
    flexibility: 'F02',
    people: 'AAM',
    travellers: [
      { largeFamilyTitle: '0712345' },
      {
        ...{ name: 'JOANA', surname2: 'PONS', sex: 'M', document: '23456789D' },
        ...{ assistance: 'embarazada', assistanceDetail: 'w28' },
      },
      { name: 'BIEL', surname2: 'PONS', sex: 'H', document: '34567890V' },
    ],
    vehicles: 'T7 R3',
    extras: 'COMAM COMAM P PARKD PARKD',
    extrasBack: 'COMAM P',
  },
  WINTER1: { ...barcelonaPalma, inDays: -33, backAfter: 4 },
  LAPSED1: { ...barcelonaPalma, inDays: -61, pending: 'all' },
  AUTUMN1: { ...deniaIbiza, inDays: -95, vehicles: 'T1' },
  SUMMER1: { ...ibizaFormentera, inDays: -170, backAfter: 0, backTime: '19:45' },
};

/** Found by their locator and the document of Eva, who is no member. */
const ofEva: Orders = {
  MOVED07: { ...barcelonaPalma, inDays: 12, movedDaysAgo: 7 },
  AGENCY1: { ...deniaIbiza, inDays: 20, agency: 'AG0417' },
  GROUPMV: { ...deniaIbiza, inDays: 20, fare: 'GMV' },
  GROUPRU: { ...deniaIbiza, inDays: 20, fare: 'GRU' },
  WEBONLY: { ...deniaIbiza, inDays: 20, isManagedOnline: true },
  OFFICE1: { ...deniaIbiza, inDays: 2, benefit: 'M' },
  NOEMAIL: { ...deniaIbiza, inDays: 20, contact: { email: '', prefix: '34', phone: '600200300' } },
  PARTNER: {
    from: 'HUV',
    to: 'LPA',
    inDays: 20,
    backAfter: 10,
    residence: 'R',
    flexibility: 'F00',
  },
  ALGERIA: { from: 'VAL', to: 'MOS', inDays: 20, backAfter: 10, vehicles: 'T1' },
  NADOR01: { from: 'PAL', to: 'NAD', inDays: 20 },
  // On other days of the week it sails at another hour, or is full.
  VALIBIZ: { from: 'VAL', to: 'IBZ', inDays: 20, time: '16:30' },
  FULLSUN: { from: 'FOR', to: 'DEN', inDays: 20, time: '15:45' },
  VIAIBIZ: { from: 'BAR', to: 'FOR', inDays: 20 },
  ALLDAY1: {
    ...ibizaFormentera,
    ...{ inDays: 15, time: '23:56', backAfter: 0, backTime: '23:56' },
  },
  OPENRET: { ...deniaIbiza, inDays: 20, backAfter: 'open' },
  ISLANDS: {
    ...ibizaFormentera,
    ...{ inDays: 20, time: '10:30', backAfter: 2, backTime: '11:30' },
  },
  CARONLY: { ...ibizaFormentera, inDays: 20, time: '08:00', vehicles: 'T1' },
  BESTPET: { ...deniaIbiza, inDays: 20, time: '11:30', extras: 'PCQE P' },
  CABIN01: { ...barcelonaPalma, inDays: 20, time: '22:30', accommodation: 'C4', insured: true },
  FUELGAS: { ...barcelonaPalma, inDays: 20, time: '22:30', extras: 'CVGNL CVGNL CVGNL' },
  RETF01C: { ...deniaIbiza, inDays: 20, backAfter: 5, flexibility: 'F01', vehicles: 'T1' },
  PARKPET: { ...deniaIbiza, inDays: 20, extras: 'PARKD PARKD PARKD PARKD P' },
  TWOPETS: {
    ...deniaIbiza,
    ...{ inDays: 20, backAfter: 5, vehicles: 'T1 R1', extras: 'P G', extrasBack: 'P G' },
  },
  BICYCLE: { ...deniaIbiza, inDays: 20, people: 'AAM', vehicles: 'B1 B1' },
  CARAVAN: { ...deniaIbiza, inDays: 20, vehicles: 'X1' },
  TWOCARS: { ...deniaIbiza, inDays: 20, vehicles: 'T1 T1 R1' },
};

export function seededBookings(now: Date): Booking[] {
  const booked = (orders: Orders, holder: Partial<BookingOrder>) =>
    Object.entries(orders).map(([locator, order]) =>
      sampleBooking(now, { ...holder, ...order, locator }),
    );
  return [
    ...booked(ofAna, { memberId: customers.ana }),
    ...booked(ofEva, {
      contact: { email: 'eva.roca@example.com', prefix: '34', phone: '600200300' },
      travellers: [{ name: 'EVA', surname1: 'ROCA', surname2: 'MAS', document: '45678901G' }],
    }),
  ];
}
