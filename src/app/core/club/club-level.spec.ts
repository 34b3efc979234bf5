/*
 * Checks `wayToNextLevel` on both sides of each threshold, rounded to whole percents.
 */
import { wayToNextLevel } from './club-level';

it.each([
  [0, 0],
  [350, 50],
  [699, 100],
  [700, 33],
  [2099, 100],
  [2100, 100],
])('%i points fill %i percent of the way to the next level', (points, percentage) => {
  expect(Math.round(wayToNextLevel(points))).toBe(percentage);
});
