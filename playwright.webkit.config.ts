import { defineConfig } from '@playwright/test';
import journeys from './playwright.config.ts';

export default defineConfig(journeys, {
  testMatch: 'webkit/tours.ts',
  timeout: 180_000,
});
