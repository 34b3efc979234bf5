/*
 * Checks which answers count as complete for a path with a wildcard, and which rows of a list get
 * through.
 */
import { lastValueFrom, of } from 'rxjs';
import { isWhole, wholeRows } from './whole-answer';

const legs = (...passengers: unknown[]) => ({ ida: { passengers } });

it.each([
  ['with nobody in it', legs(), true],
  ['that names everybody', legs({ name: '' }, { name: 'Ana' }), true],
  ['with a passenger who says nothing', legs({ name: 'Ana' }, null), false],
  ['without its list', { ida: {} }, false],
  ['that is none', null, false],
])('an answer %s is whole: %s', (_what, answer, expected) => {
  expect(isWhole(answer, ['ida.passengers.*.name'])).toBe(expected);
});

it('shows the rows that can be read, and no empty list where there is none', async () => {
  const read = (...rows: unknown[]) => lastValueFrom(of(rows).pipe(wholeRows('ruta', ['port'])));
  // Neither null nor {} has a port, so one row of three is left. In the last case one row came and
  // none can be read, which fails with the url it was asked from.
  await expect(read(null, { port: 'IBZ' }, {})).resolves.toEqual([{ port: 'IBZ' }]);
  await expect(read()).resolves.toEqual([]);
  await expect(read(null)).rejects.toMatchObject({ url: 'ruta' });
});
