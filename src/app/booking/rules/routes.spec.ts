import { PortCode } from '../codes/port-codes';
import { getNodeByCode, getNodeByCodeNew } from './port-nodes';
import { residentOption, residentOptionsOf } from './residence';
import {
  allowsOpenReturn,
  isClosedToResidents,
  isIbizaFormentera,
  isInternationalForExtras,
  isInternationalForInsurance,
  isInternationalRoute,
  isPartnerTrip,
  isPassportOnlyPort,
  isSubsidizedCrossing,
  isSubsidizedRoute,
  needsPassport,
} from './routes';

describe('a route', () => {
  const international = {
    isInternationalRoute,
    isClosedToResidents,
    isInternationalForExtras,
    isInternationalForInsurance,
  };

  // Each purpose has its own list: the rows are where they part.
  it.each([
    ['VAL-MOS', ['Route', 'Closed', 'Extras', 'Insurance']],
    ['ALI-ORN', ['Route', 'Closed']],
    ['SET-NAD', ['Route', 'Closed', 'Extras', 'Insurance']],
    ['ALM-NAD', ['Route', 'Closed', 'Insurance']],
    ['NTR-NTV', ['Route', 'Closed', 'Extras', 'Insurance']],
    ['ALG-NTV', ['Closed', 'Extras', 'Insurance']],
    ['NAD-PAL', []],
    ['DEN-IBZ', []],
  ])('%s is international for %j', (route, expected) => {
    const [origin, destination] = route.split('-');
    const holding = (from: string, to: string) =>
      Object.values(international).map((isInternational) => isInternational(from, to));
    const wanted = ['Route', 'Closed', 'Extras', 'Insurance'].map((use) => expected.includes(use));
    expect(holding(origin, destination)).toEqual(wanted);
    expect(holding(destination, `${origin} `)).toEqual(wanted);
  });

  it.each([
    ['between Ibiza and Formentera, by port', isIbizaFormentera('FOR', 'IBZ'), true],
    ['between Ibiza and Formentera, by node', isIbizaFormentera('NIB', 'NFO'), true],
    ['from Denia to Formentera', isIbizaFormentera('DEN', 'NFO'), false],
    ['sailed with a passport alone', needsPassport('PAL', 'NAD'), true],
    ['sailed with an identity card', needsPassport('ALG', 'CEU'), false],
    ['of the partner operator', isPartnerTrip('HUV', 'LPA'), true],
    ['subsidised on any ship', isSubsidizedRoute('CEU', 'ALG'), true],
    ['subsidised on one ship of the Strait', isSubsidizedCrossing('ALG', 'CEU', 'KDW'), true],
    ['not subsidised on the others', isSubsidizedCrossing('ALG', 'CEU', 'HOB'), false],
    ['subsidised to Melilla on every ship', isSubsidizedCrossing('MEL ', 'MOT', 'HOB'), true],
    ['without open return', allowsOpenReturn('NBA', 'NFO'), false],
    ['with open return', allowsOpenReturn('DEN', 'NFO'), true],
  ])('can be %s', (_behaviour, actual, expected) => expect(actual).toBe(expected));

  it('to Morocco or Algeria is sailed with a passport alone, whatever the port', () => {
    const ports = Object.values(PortCode).filter(isPassportOnlyPort);
    expect(ports).toEqual(['TAN', 'NTV', 'NAD', 'MOS', 'ORN', 'ARG']);
  });

  it.each([
    ['F', 'DEN', 'IBZ', '2'],
    ['R', 'ALG', 'CEU', '3'],
    ['R', 'ALM', 'MEL', '4'],
    ['R', 'DEN', 'IBZ', '1'],
    ['P', 'DEN', 'IBZ', '0'],
  ])('turns residence %s from %s to %s into discount %s', (residence, from, to, option) => {
    expect(residentOption(residence, from, to)).toBe(option);
  });

  it.each([
    ['NIB', 'NFO', false, ['0', '1', '2', '5']],
    ['CEU', 'MEL', false, ['0', '3']],
    ['VAL', 'MOS', false, ['0']],
    ['NIB', 'DEN', false, ['0', '1']],
    ['LPA', 'HUV', true, ['0', '1']],
  ])('from %s to %s offers its resident discounts', (from, to, isPartner, codes) => {
    expect(residentOptionsOf(from, to, isPartner).map(({ bonus }) => bonus)).toEqual(codes);
  });

  it('is searched by node, and compared by stretch of coast', () => {
    expect(['SAN', 'FOR', 'NAD'].map(getNodeByCode)).toEqual(['NIB', 'NFO', 'NAD']);
    expect(['SAN', 'FOR', 'NAD'].map(getNodeByCodeNew)).toEqual(['SAN', 'NFO', 'MEL']);
  });
});
