/*
 * Checks the box that counts as Formentera at its edges: 38.645 rounds to 3865 and is in, 38.786
 * to 3879 and is out.
 */
import { isOnFormentera } from './formentera.service';

it.each([
  ['the harbour', 38.73, 1.42, true],
  ['the southern edge, give or take half a kilometre', 38.645, 1.44, true],
  ['the eastern edge', 38.67, 1.5, true],
  ['the strait', 38.786, 1.43, false],
  ['Ibiza', 38.91, 1.44, false],
])('%s', (_place, latitude, longitude, isThere) => {
  expect(isOnFormentera({ latitude, longitude })).toBe(isThere);
});
