import type { Page } from '@playwright/test';
import type { World } from '../sandbox/world.ts';

/** What the browser's stand-in for a phone can be told, see src/app/core/device/browser-device.ts. */
interface Phone {
  online?: boolean;
  platform?: 'Android' | 'iOS';
  appVersion?: string;
  pressBack?(): void;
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

export function pressBack(page: Page): Promise<void> {
  return page.evaluate(() => window.corvennaDevice?.pressBack?.());
}

export function openLink(page: Page, url: string): Promise<void> {
  return page.evaluate((link) => window.corvennaDevice?.openLink?.(link), url);
}
