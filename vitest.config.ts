import { defineConfig } from 'vitest/config';

export default defineConfig({
  // What the app logs is told of tests that fail.
  test: { silent: 'passed-only' },
});
