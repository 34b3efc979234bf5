import { DateUtils } from '../utilities/date-utils';
import type { Scan, ScannedDate, ScannedIdentity } from './document-scanner';
import { chooseOnPhoneSheet } from './phone-sheet';

const spanish: Partial<ScannedIdentity> = {
  nationality: 'ESP',
  address: 'C. DEL FARO 12\nPALMA\nILLES BALEARS',
  documentClass: { countryName: 'Spain', countryCode: 'ES' },
  dateOfIssue: { day: 5, month: 3, year: 2024 },
  dateOfExpiry: { day: 5, month: 3, year: 2034 },
  isExpiryPermanent: false,
};

const marta: Partial<ScannedIdentity> = {
  ...spanish,
  firstName: 'MARTA',
  lastName: 'VIDAL\nROS',
  documentNumber: 'CEE567890',
  personalIdNumber: '36925814-G',
  sex: 'F',
  address: 'C. DE LA SAVINA 5\nFORMENTERA\nILLES BALEARS',
};

const child: Partial<ScannedIdentity> = {
  ...spanish,
  firstName: 'BIEL',
  lastName: 'FERRER\nPONS',
  documentNumber: 'CBC345678',
  personalIdNumber: '34567890-V',
  sex: 'M',
};

/** What a scanner would read off documents of all the kinds that the app tells apart. */
const samples: Readonly<Record<string, () => Partial<ScannedIdentity>>> = {
  'Ana (12345678Z)': () => ({
    ...spanish,
    firstName: 'ANA',
    lastName: 'FERRER\nSOLER',
    documentNumber: 'CAA123456',
    personalIdNumber: '12345678-Z',
    sex: 'F',
    dateOfBirth: { day: 7, month: 3, year: 1988 },
  }),
  'Marta (36925814G)': () => ({ ...marta, dateOfBirth: { day: 15, month: 3, year: 1990 } }),
  'A worn document (36925814G)': () => ({ ...marta, dateOfExpiry: undefined }),
  'A stranger': () => ({
    ...spanish,
    firstName: 'EVA',
    lastName: 'ROCA\nMAS',
    documentNumber: 'CDD456789',
    personalIdNumber: '45678901-G',
    sex: 'F',
    address: 'C. MAYOR 3\nMADRID',
    dateOfBirth: { day: 15, month: 3, year: 1990 },
  }),
  'A foreigner (X1234567L)': () => ({
    fullName: 'CLAIRE MARTIN',
    documentNumber: 'X1234567L',
    nationality: 'France',
    sex: 'M',
    address: 'C. DE LA MAR 8\nEIVISSA (ILLES BALEARS)',
    dateOfBirth: { day: 21, month: 6, year: 1985 },
    dateOfExpiry: { day: 1, month: 9, year: 2031 },
    documentClass: { countryName: 'Spain', countryCode: 'ES' },
  }),
  'A passport': () => ({
    firstName: 'JONAS',
    lastName: 'WEBER',
    documentNumber: 'PAA123456',
    placeOfBirth: 'HAMBURG',
    sex: 'M',
    dateOfBirth: { day: 31, month: 1, year: 1979 },
    dateOfExpiry: { day: 31, month: 1, year: 2030 },
    documentClass: { countryName: 'Germany', countryCode: 'DE' },
    backImage: '',
  }),
  'A child': () => ({ ...child, dateOfBirth: yearsAgo(8) }),
  "A child's passport": () => ({
    ...child,
    documentNumber: 'PAB345678',
    personalIdNumber: '',
    address: undefined,
    placeOfBirth: 'PALMA',
    dateOfBirth: yearsAgo(8),
  }),
  'Who turns 18 today': () => ({ ...child, dateOfBirth: yearsAgo(18) }),
  'Who turns 18 tomorrow': () => ({ ...child, dateOfBirth: yearsAgo(18, 1) }),
  'A permanent document': () => ({
    ...spanish,
    firstName: 'JOAN',
    lastName: 'RIERA\nMAS',
    documentNumber: 'AAA567890',
    personalIdNumber: '56789012-B',
    sex: 'M',
    dateOfBirth: { day: 2, month: 11, year: 1941 },
    dateOfExpiry: { day: 0, month: 0, year: 0 },
    isExpiryPermanent: true,
  }),
  'A document without a number': () => ({ ...spanish, firstName: 'PAU', lastName: 'SERRA' }),
};

const FAILURE = 'The camera fails';

export async function scanSample(): Promise<Scan> {
  const answers = [...Object.keys(samples), FAILURE];
  const chosen = await chooseOnPhoneSheet({ title: 'Scan a document', answers, cancel: 'Cancel' });
  if (!chosen) return { isCancelled: true };
  if (chosen === FAILURE) throw new Error('The camera cannot be used');
  const [frontImage, backImage] = [draw(chosen), draw()];
  const read = { frontImage, backImage, ...samples[chosen]() };
  return { isCancelled: false, results: [{ kind: 'identity', state: 'valid', ...read }] };
}

function yearsAgo(years: number, daysLater = 0): ScannedDate {
  const [year, month, day] = DateUtils.today('YYYY-M-D').split('-').map(Number);
  const date = new Date(year - years, month - 1, day + daysLater);
  return { day: date.getDate(), month: date.getMonth() + 1, year: date.getFullYear() };
}

/** One side of the document, as the camera would give it: whose it is with a portrait, or lines for machines. */
function draw(name?: string): string {
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width: 428, height: 270 });
  const pen = canvas.getContext('2d')!;
  const block = (colour: string, ...[x, y, width, height]: [number, number, number, number]) => {
    pen.fillStyle = colour;
    pen.fillRect(x, y, width, height);
  };
  block('#dceff1', 0, 0, 428, 270);
  block('#008193', 0, 0, 428, 44);
  for (const [row, width] of [210, 150, 180].entries()) {
    block('#a9d3d8', name ? 160 : 28, (name ? 126 : 72) + row * 28, width, 10);
  }
  if (name) {
    block('#a9d3d8', 28, 72, 108, 140);
    pen.fillStyle = '#005b68';
    pen.beginPath();
    pen.arc(82, 122, 24, 0, 2 * Math.PI);
    pen.fill();
    pen.beginPath();
    pen.arc(82, 212, 44, Math.PI, 0);
    pen.fill();
  }
  pen.fillStyle = '#00323b';
  pen.font = name ? '600 20px "Figtree Variable", sans-serif' : '20px monospace';
  if (name) pen.fillText(name, 160, 96, 244);
  else for (const y of [196, 224]) pen.fillText('<'.repeat(30), 28, y, 372);
  return canvas.toDataURL('image/jpeg').split(',')[1];
}
