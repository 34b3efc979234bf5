/** What the company can turn on and off from one day to the next, and a test from one line to the next. */
export interface Switches {
  /** What the company has left open is answered in the form that is the hardest to take: see `least-kind.ts`. */
  isLeastKind: boolean;
  /** "KO" asks for an update, "KOT" lets the notice be closed, "BLK" blocks the app. */
  versionState: 'OK' | 'KO' | 'KOT' | 'BLK';
  needUpdate: boolean;
  monitoring: boolean;
  /**
   * What the consent service tells of a traveller: all that they chose, that in part, that no law asks for
   * consent where they are, which shows them no notice either, or nothing at all.
   */
  consentAnswer: 'whole' | 'part' | 'no law' | 'none';
  biometricsOnIos: boolean;
  biometricsOnAndroid: boolean;
  /** One-time codes go by SMS, not by e-mail. */
  codesBySms: boolean;
  /** How long a new token is good for. */
  tokenSeconds: number;
  /** The list of a member's bookings is asked for by the day of the way out, or of the last way. */
  listsBookingsBy: 'way out' | 'last way';
  /** Why no booking is taken or changed; empty takes them. */
  bookingRefusal: string;
  /** Euros that the company asks beyond its price list for whatever is booked next, or less. */
  priceDifference: number;
  /** The payment hub's protocol: in the older one, "V2", the app confirms what was paid. */
  payMode: 'V2' | 'V3';
  amazonPay: boolean;
  /** What pressing "Pay" comes to. With "lost" the money is taken, and the app hears nothing of it. */
  paymentOutcome: 'paid' | 'refused' | 'lost';
  /** Of a refusal in the older protocol. */
  refusalCode: string;
}

export function createSwitches(): Switches {
  return {
    isLeastKind: false,
    versionState: 'OK',
    needUpdate: false,
    monitoring: false,
    consentAnswer: 'whole',
    biometricsOnIos: true,
    biometricsOnAndroid: true,
    codesBySms: false,
    tokenSeconds: 3600,
    listsBookingsBy: 'way out',
    bookingRefusal: '',
    priceDifference: 0,
    payMode: 'V3',
    amazonPay: true,
    paymentOutcome: 'paid',
    refusalCode: '005',
  };
}
