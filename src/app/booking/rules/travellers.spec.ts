import { DiscountOptionCode } from '../codes/residence-codes';
import { birthDates, isInRange } from './birth-dates';
import { isTurnedAway, passportTerms } from './passports';
import { documentTypesOffered, residenceProofs } from './traveller-documents';

const { none, baleares, ceuta, formentera } = DiscountOptionCode;

describe('the documents of a traveller', () => {
  it.each([
    ['a Spaniard', 'A', 'ES', none, 'D P'],
    ['a Spanish minor', 'M', 'ES', none, 'D P MB'],
    ['a Spaniard who lives on the islands', 'O', 'ES', baleares, 'D'],
    ['a French minor who lives on the islands', 'M', 'FR', baleares, 'T MB'],
    ['a foreigner who lives in Ceuta', 'A', 'MA', ceuta, 'T'],
    ['a foreign minor who lives in Ceuta', 'M', 'MA', ceuta, 'T I P MB'],
    ['a foreigner', 'J', 'DE', none, 'T I P'],
    ['a foreigner who lives on Formentera', 'A', 'DE', formentera, 'T I P'],
  ])('of %s', (_who, tipology, nationality, residence, expected) => {
    const question = {
      ...{ tipology, nationality, residence },
      ...{ isPassportOnly: false, isInternational: false, hasBenefit: false },
    };
    expect(documentTypesOffered(question).join(' ')).toBe(expected);
    expect(documentTypesOffered({ ...question, isPassportOnly: true })).toEqual(['P']);
    const withBenefit = documentTypesOffered({ ...question, hasBenefit: true });
    expect(withBenefit).toEqual(expected.split(' ').filter((type) => !'PI'.includes(type)));
  });

  it.each([
    ['an identity card', 'TAN', 'D', '', true],
    ['a passport that expires before the way back', 'TAN', 'P', '09/06/2027', true],
    ['a passport of that day', 'TAN', 'P', '10/06/2027', false],
    ['a passport of which the last day is unknown', 'TAN', 'P', '', false],
    ['a document that never expires', 'TAN', 'P', '01/01/1940', false],
    ['any document in Spain', 'CEU', 'D', '09/06/2027', false],
  ])('may not be good at the quay: %s', (_what, port, documentType, expiry, expected) => {
    const terms = passportTerms([
      { originPort: 'ALG', destinationPort: port, departureDate: '01/06/2027' },
      { originPort: port, destinationPort: 'ALG', departureDate: '10/06/2027' },
    ]);
    expect(isTurnedAway({ documentType, documentExpiration: expiry }, terms)).toBe(expected);
  });

  it.each([
    ['a Spaniard', 'A', 'ES', 'D', '01/01/2009', '3 5'],
    ['a Spaniard under 18', 'A', 'ES', 'D', '31/12/2010', '3 5 Z'],
    ['a German', 'A', 'DE', 'T', '', '2'],
    ['a Moroccan', 'A', 'MA', 'T', '01/01/1980', 'L F'],
    ['a German minor', 'M', 'DE', 'T', '01/01/2018', '2 Z'],
    ['a Moroccan minor', 'M', 'MA', 'T', '01/01/2018', 'L F'],
    ['a baby without a document', 'B', 'MA', 'MB', '01/01/2027', '4 Z'],
  ])('prove the residence of %s', (_who, tipology, nationality, documentType, birthDate, codes) => {
    const question = { tipology, nationality, documentType, birthDate, thisYear: 2027 };
    const proofs = (takesMilitaryPapers: boolean) =>
      residenceProofs({ ...question, takesMilitaryPapers }).map(({ code }) => code);
    expect(proofs(false).join(' ')).toBe(codes);
    expect(proofs(true)).toEqual(expect.arrayContaining(['6', 'X']));
  });
});

describe('the birthday of a traveller', () => {
  it.each([
    ['an adult', 'A', '10/06/2025', false, '01/01/1913', '11/06/2011'],
    ['a minor', 'M', '10/06/2025', false, '12/06/2011', '11/06/2024'],
    ['a minor on a leap day', 'M', '29/02/2028', false, '02/03/2014', '01/03/2027'],
    ['a senior', 'O', '10/06/2025', true, '01/01/1913', '11/06/1964'],
    ['an adult of the partner', 'A', '10/06/2025', true, '11/06/1964', '11/06/1999'],
    ['a young traveller', 'J', '10/06/2025', true, '12/06/1999', '11/06/2013'],
    ['a child', 'M', '10/06/2025', true, '12/06/2013', '11/06/2021'],
  ])('of %s', (_who, tipology, departure, isPartnerTrip, min, max) => {
    expect(birthDates(tipology, departure, isPartnerTrip)).toEqual({ min, max });
    expect([min, max].every((day) => isInRange(day, { min, max }))).toBe(true);
  });

  it('of a baby is no later than today', () => {
    expect(birthDates('B', '10/06/2025', false).min).toBe('12/06/2024');
    expect(isInRange('01/01/2100', birthDates('B', '10/06/2025', false))).toBe(false);
  });
});
