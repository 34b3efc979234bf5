import type { Page } from '@playwright/test';

/** By a phone's keyboard, which puts each digit into the box that has the focus. */
export async function enterCode(page: Page, code = '123456'): Promise<void> {
  await page.locator('#code0').focus();
  for (const digit of code) await page.keyboard.insertText(digit);
  await page.locator('[form=one-time-code]').click();
}
