import { defineConfig } from '@playwright/test';
import journeys from './playwright.config.ts';

export default defineConfig(journeys, {
  testMatch: 'sheets.ts',
  timeout: 600_000,
  use: { actionTimeout: 15_000, deviceScaleFactor: 1, trace: 'off' },
});
