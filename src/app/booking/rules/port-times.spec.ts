import english from '../../../assets/i18n/en.json';
import { calculateAdvanceTime, portTime } from './port-times';

it.each([
  ['IBZ', 'FOR', '15 minutes', '30 minutes'],
  ['NFO', 'NIB', '15 minutes', '30 minutes'],
  ['CEU', 'ALG', '30 minutes', '60 minutes'],
  ['ALG', 'TAN', '90 minutes', '2 hours'],
  ['SET', 'NAD', '5 hours', '5 hours'],
  ['MOS', 'VAL', '5 hours', '5 hours'],
  ['ALI', 'ORN', '5 hours', '5 hours'],
  ['ORN', 'ALI', '9 hours', '9 hours'],
  ['DEN', 'IBZ', '60 minutes', '90 minutes'],
])(
  'from %s to %s be at the port %s earlier, with a vehicle %s',
  (from, to, onFoot, withVehicle) => {
    const texts = english.CONFIRMATION.INPORTANT_INFORMATION;
    const translate = (key: string) => texts[key.split('.').at(-1) as keyof typeof texts];
    const sentence = (hasVehicle: boolean) => calculateAdvanceTime(from, to, hasVehicle, translate);
    expect(sentence(false)).toBe(`Be at the port ${onFoot} before the departure.`);
    expect(sentence(true)).toBe(`Be at the port ${withVehicle} before the departure.`);
  },
);

it.each([
  ['DEN', 'IBZ', '08:00', false, '2027-03-10 07:00'],
  ['DEN', 'IBZ', '08:00', true, '2027-03-10 06:30'],
  ['ORN', 'ALI', '07:00', true, '2027-03-09 22:00'],
  ['IBZ', 'FOR', '', false, undefined],
])(
  'from %s to %s at %s, with a vehicle: %s, be at the port %s',
  (from, to, hour, car, expected) => {
    const time = portTime({ from, to, day: '2027-03-10', hour }, car);
    expect(time && `${time.day} ${time.hour}`).toBe(expected);
  },
);
