/*
 * Checks how scannedHolder() turns the raw fields of a scanned document into the data of a card
 * holder. Each row of the table gives a title, the fields that matter for the case and the
 * expected part of the result, and read() fills in the rest of the scan.
 */
import type { IdentityScanRecord } from '../../../core/device/document-scan.service';
import { scannedHolder } from './scanned-holder';

/**
 * The given fields are spread last, so a case can replace the default dates, as the one with an
 * empty dateExpiry does.
 */
const read = (record: Partial<IdentityScanRecord>) =>
  scannedHolder({
    result: [{ dateBirth: '5.3.2015', dateIssue: '', dateExpiry: '31.1.2030', ...record }],
    docFront: '',
    docBack: '',
  });

// In the first case "12345678-Z" loses its dash, fits the pattern of a DNI and so wins over
// documentNumber "CAA123456". "12AB34567" fits neither the DNI nor the NIE pattern and ends as a
// passport.
it.each<[string, Partial<IdentityScanRecord>, object | undefined]>([
  [
    'an identity card by the number of the person, not of the card',
    {
      documentNumber: 'CAA123456',
      personalIdNumber: '12345678-Z',
      firstName: 'MARIA\r\nLUZ',
      lastName: 'FERRER\nSOLER',
      sex: 'F',
      nationality: 'ESP',
      address: 'C. MAYOR 3\r\nSANT JOSEP (ILLES BALEARS)',
    },
    {
      personalDocumentNumber: '12345678Z',
      personalDocumentType: 'DNI',
      name: 'MARIA LUZ',
      firstSurname: 'FERRER',
      secondSurname: 'SOLER',
      gender: 'M',
      nationality: 'ES',
      location: 'IB',
      birthday: '05/03/2015',
      expirationDocumentDate: '31/01/2030',
    },
  ],
  [
    "a foreigner's card, whose country is not the one that has issued it",
    {
      documentNumber: 'X1234567L',
      fullName: 'CLAIRE DUBOIS MARTIN',
      sex: 'V',
      nationality: 'Francia',
      isoNationality: 'ES',
      address: 'MADRID',
    },
    {
      personalDocumentType: 'NIE',
      name: 'CLAIRE',
      firstSurname: 'DUBOIS MARTIN',
      gender: 'H',
      nationality: 'FR',
      location: 'MA',
    },
  ],
  [
    'a passport of somebody from abroad',
    {
      documentNumber: 'PAA123456',
      lastName: 'WEBER',
      sex: 'X',
      isoNationality: 'DE',
      address: 'HAMBURG',
    },
    {
      personalDocumentType: 'PP',
      secondSurname: '',
      gender: 'O',
      nationality: 'DE',
      location: 'HA',
    },
  ],
  [
    'a French passport, whose number begins with digits',
    { documentNumber: '12AB34567', isoNationality: 'FR' },
    { personalDocumentType: 'PP', nationality: 'FR' },
  ],
  [
    'a document that never runs out',
    { documentNumber: '56789012B', dateExpiry: '', dateOfExpiryPermanent: 'true' },
    { expirationDocumentDate: '01/01/1940' },
  ],
  ['nobody on a document without a number', { firstName: 'PAU' }, undefined],
])('reads %s', (_what, record, expected) => {
  const holder = read(record);
  // toMatchObject() compares only the fields a case names, and it needs an object, so the case
  // without a holder is checked apart.
  if (expected) expect(holder).toMatchObject(expected);
  else expect(holder).toBeUndefined();
});
