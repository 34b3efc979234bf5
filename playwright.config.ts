import { defineConfig, devices } from '@playwright/test';
import { findChromium } from './tools/chromium.mjs';

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './tools/fresh-build.ts',
  fullyParallel: true,
  forbidOnly: Boolean(process.env['CI']),
  workers: 4,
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
});
