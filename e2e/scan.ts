import type { Locator, Page } from '@playwright/test';
import type jsQR from 'jsqr';

declare global {
  interface Window {
    readonly jsQR: typeof jsQR.default;
  }
}

/** What a scanner reads in a picture; undefined when there is nothing to read. */
export async function readCode(page: Page, picture: Buffer): Promise<string | undefined> {
  // Pictures are opened where browsers do that, on an empty page.
  const scanner = await page.context().newPage();
  await scanner.addScriptTag({ path: 'node_modules/jsqr/dist/jsQR.js' });
  const text = await scanner.evaluate(async (data) => {
    const image = new Image();
    image.src = `data:image/png;base64,${data}`;
    await image.decode();
    const { width, height } = image;
    const canvas = new OffscreenCanvas(width, height).getContext('2d')!;
    canvas.drawImage(image, 0, 0);
    return window.jsQR(canvas.getImageData(0, 0, width, height).data, width, height)?.data;
  }, picture.toString('base64'));
  await scanner.close();
  return text;
}

/** Holds a scanner before a part of the screen. */
export const scan = async (part: Locator): Promise<string | undefined> =>
  readCode(part.page(), await part.screenshot());
