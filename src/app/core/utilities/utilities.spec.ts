/*
 * Checks the small helpers for amounts, dates, names, flags, lists and forms, mostly by comparing
 * inputs with expected results. Two of the date tests set a fake clock, which is taken back after
 * each test of that group. The form test writes values in order and compares what the stream has
 * told by then.
 */
import { emailRules } from '../validators/email-rules';
import { ListUtils } from './array-utils';
import { BooleanUtils } from './boolean-utils';
import { DateUtils } from './date-utils';
import { FormUtils } from './form-utils';
import { NumberUtils } from './number-utils';
import { StringUtils } from './string-utils';

describe('amounts', () => {
  // The stored binary value decides: 2.675 is held as slightly less and gives 2.67, while 0.125 is
  // exact and goes away from zero to 0.13. For -0.001 the rounded text is "-0.00", and toBe tells
  // -0 from 0.
  it.each([
    [1.005, 1],
    [2.675, 2.67],
    [0.125, 0.13],
    [-0.125, -0.13],
    [10.004, 10],
    [-0.001, 0],
    [null, 0],
    [NaN, 0],
    [Infinity, 0],
  ])('%s is rounded to %s', (value, expected) => {
    expect(NumberUtils.getNumberFixed(value, 2)).toBe(expected);
  });

  it('differ by their rounded distance', () => {
    expect(NumberUtils.getDifference(100.011, 100)).toBe(0.01);
    expect(NumberUtils.getDifference(99.99, 100.02)).toBe(0.03);
  });

  it('are read from texts, with a value to fall back on', () => {
    // A blank counts as a value and Number turns it into 0, whereas the empty text falls back to
    // 5.
    expect(['', 'abc', 0, ' ', '12.5'].map((value) => NumberUtils.toNumber(value, 5))).toEqual([
      5, 5, 0, 0, 12.5,
    ]);
    expect(NumberUtils.toNumber('abc')).toBeNull();
  });
});

describe('dates', () => {
  afterEach(() => vi.useRealTimers());

  it.each([
    ['29022024', 'DDMMYYYY', '2024-02-29'],
    ['31012025', 'DDMMYYYY', '2025-01-31'],
    ['15/2/1990', 'DD/MM/YYYY', '1990-02-15'],
    ['31.12.2030', 'DD.MM.YYYY', '2030-12-31'],
  ])('%s is read as that day, also in a short February', (text, format, expected) => {
    // Today is 28 February here: a 31 put into the current month before the real month is set
    // would run over into March.
    vi.useFakeTimers({ now: new Date(2025, 1, 28, 12) });
    expect(DateUtils.toFormat(DateUtils.getDate(text, format), 'YYYY-MM-DD')).toBe(expected);
  });

  it('begin in the offices of the company, wherever the phone is', () => {
    // At this moment it is 00:30 on 1 August where clocks are two hours ahead of UTC, but still
    // July in UTC.
    vi.useFakeTimers({ now: new Date('2027-07-31T22:30Z') });
    expect(DateUtils.today()).toBe('01/08/2027');
  });

  it('pass between the formats of the servers and of the screens', () => {
    expect(DateUtils.parseDateAltaFormat('05/08/2024')).toBe('2024-08-05');
    expect(DateUtils.formatToFormat('2024-08-05', 'YYYY-MM-DD', 'DD MMMM YYYY', 'es')).toBe(
      '05 agosto 2024',
    );
    expect(DateUtils.formatCheckInDate('5 AGO 2024', 'DD/MM/YYYY')).toBe('05/08/2024');
    expect(DateUtils.toFormat(DateUtils.toDateFromESP('01/12/2024'), 'D/M/YYYY')).toBe('1/12/2024');
    expect(DateUtils.formatHourFromString('0930')).toBe('09:30');
    expect(DateUtils.formatDurationFromString(2, 30)).toBe('2 h 30 min');
    expect(DateUtils.formatDurationFromString(1, '0')).toBe('1 h');
  });

  it('are written out as each language does', () => {
    expect(
      ['es', 'ca', 'fr', 'en', 'it'].map((one) => DateUtils.longDate('1988-04-07', one)),
    ).toEqual([
      '7 de abril de 1988',
      '7 d’abril del 1988',
      '7 avril 1988',
      '7 April 1988',
      '7 aprile 1988',
    ]);
  });

  it('that are missing or unreadable give nothing', () => {
    expect(DateUtils.toDate('')).toBeNull();
    expect(DateUtils.toDateFromESP(null)).toBeNull();
    expect(DateUtils.getDate('', 'DDMMYYYY')).toBeNull();
    expect(DateUtils.formatToFormat(' ', 'DD/MM/YYYY', 'YYYY-MM-DD')).toBeNull();
    expect(DateUtils.formatToFormat('soon', 'DD/MM/YYYY', 'YYYY-MM-DD')).toBeNull();
    expect(DateUtils.formatCheckInDate('5 XYZ 2024', 'DD/MM/YYYY')).toBeNull();
  });

  it('are apart by whole days, hours and minutes', () => {
    const noon = new Date(2024, 5, 1, 12);
    // From noon to 11:59 two days later are 47 hours and 59 minutes, thus one whole day.
    expect(DateUtils.getDifferenceDays(noon, new Date(2024, 5, 3, 11, 59))).toBe(1);
    const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000 + 1000);
    // Days are rounded down: 1.5 gives 1, and half a day ago gives -1, not 0.
    expect([36, 12, -12].map((hours) => DateUtils.daysFromToday(inHours(hours)))).toEqual([
      1, 0, -1,
    ]);
    expect(DateUtils.getDifferenceHoursMinutes(new Date(2024, 5, 1, 14, 20), noon)).toEqual({
      hours: 2,
      minutes: 20,
    });
  });
});

it('capitalises names', () => {
  expect(StringUtils.toCapitalizeCase('SAN ANTONIO')).toBe('San antonio');
  expect(StringUtils.everyWordToCapitalizeCase('TÀNGER MED')).toBe('Tànger Med');
});

// Mixed capitals are left alone, or McDonald would become Mcdonald. The raised dot in GABRIEL·LA
// starts no new word, unlike a hyphen or an apostrophe.
it.each([
  ["JEAN-PIERRE O'NEILL", "Jean-Pierre O'Neill"],
  ["Jean-Pierre O'Neill McDonald", "Jean-Pierre O'Neill McDonald"],
  ['Mª DEL CARMEN', 'Mª Del Carmen'],
  ['Mª del Carmen', 'Mª del Carmen'],
  ['GABRIEL·LA ÁLVAREZ', 'Gabriel·la Álvarez'],
  [undefined, ''],
])('writes the name %s as %s', (name, written) => {
  expect(StringUtils.personName(name)).toBe(written);
});

it('reads flags from words and numbers only', () => {
  const values = ['true', 1, 'false', 0, true, '1', null];
  // A real true and the text '1' give null as well.
  expect(values.map(BooleanUtils.toBoolean)).toEqual([true, true, false, false, null, null, null]);
});

it('drops repeated and empty items of a list', () => {
  const list = [{ code: 'a', n: 1 }, null, { code: 'b', n: 2 }, { code: 'a', n: 3 }];
  // The first item with code a stays, so n is 1 and not 3.
  expect(ListUtils.getNoRepetedElements(list, 'code').map(({ n }) => n)).toEqual([1, 2]);
});

it('builds a form that tells whether it is still incomplete', () => {
  const form = FormUtils.createFormGroup([
    { fieldName: 'email', validators: emailRules },
    { fieldName: 'level', initValue: 'Basic', disabled: true },
  ]);
  const seen: boolean[] = [];
  FormUtils.disabled$(form).subscribe((disabled) => seen.push(disabled));
  // Without a dot after the sign the address fails emailPattern, so the form stays incomplete.
  form.controls.email.setValue('ana@corvenna');
  form.controls.email.setValue('ana@mail.corvenna.example');
  // The raw value includes the disabled level, which the form's plain value would leave out.
  expect(form.getRawValue()).toEqual({ email: 'ana@mail.corvenna.example', level: 'Basic' });
  // The first entry comes on subscribing, before anything is typed.
  expect(seen).toEqual([true, true, false]);
});
