import type { CodeOf } from './code-of.ts';

/** State of a stored booking. */
export const BookingStatus = {
  cobrado1: 'CONF',
  cobrado2: 'CONFC',
  pendiente: 'PDTEC',
} as const;
export type BookingStatus = CodeOf<typeof BookingStatus>;

const paid: readonly string[] = [BookingStatus.cobrado1, BookingStatus.cobrado2];
export const isPaid = (status: string): boolean => paid.includes(status);

export const PaymentMethodCode = {
  creditCard: '1',
  paypal: '2',
  applePay: '3',
  googlePay: '4',
  amazonPay: '5',
} as const;
export type PaymentMethodCode = CodeOf<typeof PaymentMethodCode>;

/** Any other code of a payment is a failure. */
export const PaymentResultCode = {
  /** Paid. */
  zero: '000',
  /** Cancelled by the traveller. */
  five: '005',
} as const;

export const GroupFareCode: readonly string[] = ['GRU', 'GMC', 'GMM', 'GMV'];

/** Who sends a request to the club or takes a new member in. */
export const EnrolmentChannel = {
  app: 'app',
  appCorvenna: 'app-corvenna',
  appFunnel: 'app-funnel',
} as const;

export const InvoiceCustomerKind = { autonomous: 'autonomous', company: 'company' } as const;
export type InvoiceCustomerKind = CodeOf<typeof InvoiceCustomerKind>;

/** Answer to a promotion code that the content server doesn't know: the typed code is used then. */
export const MissingCmsCodeText = 'CODE NOT EXISTS IN LIFERAY!';

/** How early to be at the port, in minutes or hours. */
export const BoardingAdvanceTime = {
  sesenta: '60',
  noventa: '90',
  treinta: '30',
  quince: '15',
  dos: '2',
  cinco: '5',
  nueve: '9',
} as const;

/** How some records of the server carry yes and no. */
export const YesNo = { si: 'si', no: 'no' } as const;
export type YesNo = CodeOf<typeof YesNo>;

/** Paths of the help centre on travelling with a vehicle; Italian readers get the Spanish page. */
export const VehicleHelpLinks = {
  es: 'hc/es/sections/200000000001-Viajar-con-veh%C3%ADculo',
  ca: 'hc/ca/sections/200000000001-Viatjar-amb-vehicle',
  fr: 'hc/fr/sections/200000000001-Voyager-avec-un-v%C3%A9hicule',
  en: 'hc/en-gb/sections/200000000001-Travelling-with-a-vehicle',
  it: 'hc/es/sections/200000000001-Viajar-con-veh%C3%ADculo',
} as const;
