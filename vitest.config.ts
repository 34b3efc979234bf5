import { defineConfig } from 'vitest/config';

// See `src/testing/chance/`.
const chance = JSON.parse(process.env['CHANCE'] ?? 'null');

export default defineConfig({
  // What the app logs is told of tests that fail.
  test: { silent: chance ? false : 'passed-only', provide: { chance } },
});
