import type { Page } from '@playwright/test';

export async function enterCode(page: Page, code?: string): Promise<void> {
  await typeCode(page, code);
  await page.locator('[form^=one-time-code]').click();
}

/** By a phone's keyboard, which puts each digit into the box that has the focus. */
export async function typeCode(page: Page, code = '123456'): Promise<void> {
  await page.locator('#code0').waitFor();
  // No thumb is as fast as this one: a spinner that goes would take the focus from it.
  await page.waitForFunction(() => !document.querySelector('ion-loading'));
  await page.locator('#code0').focus();
  for (const digit of code) await page.keyboard.insertText(digit);
}
