import { IdentityDocumentType } from '../../../booking/codes/document-codes';
import { provinceOf } from '../../../booking/codes/provinces';
import { NEVER } from '../../../club-view/cards/card-records';
import type {
  DocumentScanResult,
  IdentityScanRecord,
} from '../../../core/device/document-scan.service';
import type { CardHolderData } from '../../../core/quayline/wizard-data';
import { countryNamed } from '../../cards/card-countries';

const dni = /^\d{8}[A-Z]$/;
const nie = /^[XYZ]\d{7,8}[A-Z]$/;

/** Who stands on a scanned document. Undefined when its number couldn't be read. */
export function scannedHolder({ result }: DocumentScanResult): CardHolderData | undefined {
  const record = result[0] as IdentityScanRecord | undefined;
  // Identity cards also have a number of their own, which is nobody's identity.
  const personal = withoutDashes(record?.personalIdNumber);
  const isPersonal = dni.test(personal) || nie.test(personal);
  const number = isPersonal ? personal : withoutDashes(record?.documentNumber);
  if (!record || !number) return undefined;

  const type = typeOf(number);
  return {
    scanned: true,
    personalDocumentNumber: number,
    personalDocumentType: type,
    ...(type === IdentityDocumentType.nie ? foreigner(record) : citizen(record)),
    birthday: dayOfScan(record.dateBirth),
    expirationDocumentDate:
      record.dateOfExpiryPermanent === 'true' ? NEVER : dayOfScan(record.dateExpiry),
    location: provinceIn(record.address),
    resident: false,
    // Another person proves their residence anew.
    locationResident: undefined,
    documentResidentType: undefined,
    bonusData: undefined,
    checked: false,
  };
}

function typeOf(number: string): IdentityDocumentType {
  if (dni.test(number)) return IdentityDocumentType.dni;
  return nie.test(number) ? IdentityDocumentType.nie : IdentityDocumentType.pp;
}

function citizen(record: IdentityScanRecord): CardHolderData {
  const [firstSurname, secondSurname = ''] = linesOf(record.lastName);
  const country = record.isoNationality || countryCode(record.nationality);
  return {
    name: linesOf(record.firstName).join(' '),
    firstSurname,
    secondSurname,
    gender: { M: 'H', F: 'M' }[record.sex ?? ''] ?? 'O',
    nationality: country,
  };
}

/** Cards for foreigners have the name on one line, the sex in Spanish, and were not issued by their country. */
function foreigner(record: IdentityScanRecord): CardHolderData {
  const [name, ...surnames] = (record.fullName ?? '').trim().split(/\s+/);
  return {
    name: name || linesOf(record.firstName).join(' '),
    firstSurname: name ? surnames.join(' ') : linesOf(record.lastName).join(' '),
    secondSurname: '',
    gender: record.sex?.includes('V') ? 'H' : 'M',
    nationality: countryCode(record.nationality),
  };
}

/** "ES" for "ESP", "ESPAÑOLA" and "España". */
function countryCode(nationality = ''): string {
  if (nationality.length === 2) return nationality;
  return countryNamed(nationality) || (/^ESP/i.test(nationality) ? 'ES' : '');
}

/** The last line of an address: "MADRID", or "EIVISSA (ILLES BALEARS)". */
function provinceIn(address: string | undefined): string {
  const line = linesOf(address).at(-1) ?? '';
  const name = /\(([^)]*)\)/.exec(line)?.[1] ?? line;
  return provinceOf(name)?.code ?? line.slice(0, 2);
}

/** "05/03/2031" for "5.3.2031". */
const dayOfScan = (date: string): string | undefined =>
  /^\d+\.\d+\.\d{4}$/.test(date)
    ? date
        .split('.')
        .map((part) => part.padStart(2, '0'))
        .join('/')
    : undefined;

const linesOf = (text = ''): string[] => text.split(/\r\n|\r|\n/).filter(Boolean);

const withoutDashes = (number = ''): string => number.replaceAll('-', '').trim();
