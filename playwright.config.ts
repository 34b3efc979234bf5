import { defineConfig, devices } from '@playwright/test';
import type { Journey } from './e2e/app.ts';
import { findChromium } from './tools/chromium.mjs';

export default defineConfig<Journey>({
  testDir: 'e2e',
  globalSetup: './tools/fresh-build.ts',
  fullyParallel: true,
  forbidOnly: Boolean(process.env['CI']),
  workers: 6,
  // A busy machine may run out of a journey's time. What only passed then is told as "flaky".
  retries: process.env['CI'] ? 1 : 0,
  timeout: 30_000,
  reporter: [['list']],
  use: {
    ...devices['Pixel 7'],
    // Nobody waits for the waves of the splash.
    contextOptions: { reducedMotion: 'reduce' },
    timezoneId: 'Europe/Madrid',
    locale: 'en-GB',
    trace: 'retain-on-failure',
    launchOptions: { executablePath: await findChromium() },
  },
  projects: [
    { name: 'journeys' },
    // The important ones once more, with servers that answer as they had better not: see `sandbox/least-kind.ts`.
    { name: 'least kind', grep: /@least-kind/, use: { isLeastKind: true } },
  ],
});
