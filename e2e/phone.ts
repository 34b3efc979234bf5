import type { Page } from '@playwright/test';
import type { World } from '../sandbox/world.ts';
import { changingPages } from './on-top.ts';

/** What the browser's stand-in for a phone can be told, see src/app/core/device/browser-device.ts. */
interface Phone {
  online?: boolean;
  platform?: 'Android' | 'iOS';
  appVersion?: string;
  pressBack?(): void;
  leave?(): void;
  resume?(): void;
  openLink?(url: string): void;
  receiveSms?(text: string): void;
}

/** What the phone of an English traveller keeps who knows the app and was asked for consent. */
export const usedBefore = { lang: 'en', FIRSTTIME: 'true', VERSION_APP: '"3.10.240"' };

declare global {
  interface Window {
    corvennaDevice?: Phone;
  }
}

/** The phone that the app finds when it starts. */
export function startOn(page: Page, phone: Phone): Promise<unknown> {
  return page.addInitScript((wishes) => (window.corvennaDevice = wishes), phone);
}

function setOnline(page: Page, online: boolean): Promise<unknown> {
  return page.evaluate((now) => Object.assign(window.corvennaDevice!, { online: now }), online);
}

/** From its next start on the phone reaches nobody, until its owner leaves the flight mode again. */
export async function enterFlightMode(page: Page, { interruptions }: World) {
  for (const path of ['api', 'content', 'site', 'outside']) {
    interruptions.push({ path, connection: 'lost' });
  }
  await startOn(page, { online: false });
  return async () => {
    interruptions.length = 0;
    await setOnline(page, true);
  };
}

/** The network goes, and comes back. */
export async function passTunnel(page: Page): Promise<void> {
  await setOnline(page, false);
  await page.locator('corvenna-pop-message dialog').waitFor();
  await setOnline(page, true);
  await page.locator('corvenna-pop-message dialog').waitFor({ state: 'hidden' });
}

/** Once nothing is passing any more, like somebody who leaves what they have seen. */
export async function pressBack(page: Page): Promise<void> {
  const isSeen = (passing: string) => !document.querySelector(passing);
  await page.waitForFunction(isSeen, `${changingPages}, ion-loading`);
  await pressBackAtOnce(page);
}

export function pressBackAtOnce(page: Page): Promise<void> {
  return page.evaluate(() => window.corvennaDevice?.pressBack?.());
}

export async function openLink(page: Page, url: string): Promise<void> {
  await page.waitForFunction(() => window.corvennaDevice?.openLink);
  await page.evaluate((link) => window.corvennaDevice?.openLink?.(link), url);
}

/**
 * Presses where the mouse is, and once more as soon as the first press has led on: what is there then gets
 * no hasty taps for a moment, which lasts long enough here for a busy machine.
 */
export async function pressHastily(page: Page, ledOn: () => Promise<unknown>): Promise<void> {
  const browser = await page.context().newCDPSession(page);
  await browser.send('Animation.setPlaybackRate', { playbackRate: 0.05 });
  await page.mouse.down();
  await page.mouse.up();
  await ledOn();
  await page.mouse.down();
  await page.mouse.up();
  await browser.detach();
}
