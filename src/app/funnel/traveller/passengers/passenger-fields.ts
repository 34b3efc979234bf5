import { DocumentTypeCode } from '../../../booking/codes/document-codes';
import { asksForResidence, type PassengerTrip } from './passenger-trip';

export type PassengerField =
  | 'sex'
  | 'name'
  | 'lastName'
  | 'secondLastName'
  | 'email'
  | 'prefix'
  | 'phone'
  | 'nationality'
  | 'document'
  | 'documentId'
  | 'birthDate'
  | 'documentExpiration'
  | 'password'
  | 'largeFamilyTitle'
  | 'location'
  | 'supportingDocument'
  | 'isSpecialAssistance'
  | 'tim';

/** What a traveller's form shows, and whether it has to be answered. */
type PassengerFields = Readonly<
  Partial<Record<PassengerField, 'required' | 'optional' | undefined>>
>;

interface Passenger {
  /** The first one holds the booking. */
  readonly isFirst: boolean;
  readonly nationality: string;
  readonly documentType: string;
  /** Joins the club with this booking. */
  readonly joinsClub: boolean;
}

export function passengerFields(
  { isFirst, nationality, documentType, joinsClub }: Passenger,
  trip: PassengerTrip,
): PassengerFields {
  const isHolder = isFirst && !trip.isChange;
  const isIdentified = !trip.isSimple;
  const hasDocument = isIdentified && documentType !== DocumentTypeCode.menorSinDni;
  const isResident = asksForResidence(trip);
  return {
    sex: 'required',
    name: 'required',
    lastName: shown(isIdentified),
    secondLastName: shown(isIdentified, nationality === 'ES'),
    email: shown(isHolder),
    prefix: shown(isHolder),
    phone: shown(isHolder),
    nationality: shown(isIdentified),
    document: shown(isIdentified),
    documentId: shown(isIdentified, hasDocument),
    birthDate: shown(isIdentified),
    documentExpiration: shown((hasDocument && trip.asksForExpiry) || joinsClub),
    password: shown(joinsClub),
    largeFamilyTitle: shown(isIdentified && trip.isLargeFamily, !isResident),
    location: shown(isResident),
    supportingDocument: shown(isResident, !trip.asksForExpiry),
    isSpecialAssistance: shown(isIdentified, false),
    tim: shown(isHolder && isIdentified && trip.isMilitary),
  };
}

function shown(isShown: boolean, isRequired = true): 'required' | 'optional' | undefined {
  if (!isShown) return undefined;
  return isRequired ? 'required' : 'optional';
}
