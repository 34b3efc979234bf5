// Pictures of all pages, dialogs and sheets side by side, to be looked at: see the README.
import { mkdir, writeFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import { test } from './app.ts';
import { tours } from './tours.ts';
import { today } from './tours/tour.ts';

const folder = 'sheets';
const languages = ['en', 'fr'];
const looks = [
  { width: 390, height: 844, text: 100 },
  { width: 360, height: 640, text: 100 },
  { width: 390, height: 844, text: 130 },
  { width: 360, height: 640, text: 200 },
  // The largest type of an iPhone.
  { width: 390, height: 844, text: 331 },
];
type Look = (typeof looks)[number];

for (const [name, { stored, steps }] of Object.entries(tours)) {
  for (const lang of languages) {
    test.describe(name, () => {
      test.use({ today, stored: { ...stored, lang } });

      test(lang, async ({ page, world, context }) => {
        const pictures = looks.map((): string[] => []);
        try {
          for (const [step, go] of steps) {
            await wear(page, looks[0]);
            await go(page, world);
            for (const [index, look] of looks.entries()) {
              await wear(page, look);
              pictures[index].push(await picture(page, step));
              if (await scroll(page, 'end')) pictures[index].push(await picture(page, `${step} ↓`));
              await scroll(page, 'start');
            }
          }
        } finally {
          // What was seen until a tour has failed is worth a look too.
          await mkdir(folder, { recursive: true });
          const sheet = await context.newPage();
          await sheet.setViewportSize({ width: 6 * 260 + 20, height: 800 });
          for (const [index, { width, height, text }] of looks.entries()) {
            await sheet.setContent(style + pictures[index].join(''));
            const file = `${folder}/${name} ${lang} ${width}×${height} ${text}%.png`;
            await writeFile(file, await sheet.screenshot({ fullPage: true }));
          }
        }
      });
    });
  }
}

/** The phone's size, and the size that its owner has chosen for texts. */
async function wear(page: Page, { width, height, text }: Look): Promise<void> {
  await page.evaluate((size) => (document.documentElement.style.fontSize = `${size}%`), text);
  await page.setViewportSize({ width, height });
}

async function picture(page: Page, name: string): Promise<string> {
  // An old version may not go on: the splash stays under the notice that says so.
  const started = 'body:not(:has(corvenna-initial-splash)), app-version-app-modal';
  await page.locator(started).first().waitFor({ state: 'attached' });
  await page.waitForTimeout(350); // for what moves
  const image = (await page.screenshot({ type: 'jpeg', quality: 85 })).toString('base64');
  return `<figure>${name}<img src="data:image/jpeg;base64,${image}" alt=""></figure>`;
}

/** Whether what lies in the middle of the screen can be scrolled. */
function scroll(page: Page, to: 'start' | 'end'): Promise<boolean> {
  return page.evaluate((to) => {
    let element = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
    for (; element; element = element.parentElement) {
      const box = element.shadowRoot?.querySelector('.inner-scroll') ?? element;
      const isScroller = /auto|scroll/.test(getComputedStyle(box).overflowY);
      if (!isScroller || box.scrollHeight < box.clientHeight + 24) continue;
      box.scrollTo({ top: to === 'end' ? box.scrollHeight : 0, behavior: 'instant' });
      return true;
    }
    return false;
  }, to);
}

const style = `<style>
  body { display: flex; flex-wrap: wrap; gap: 20px; margin: 20px; background: #cdd8db }
  figure { width: 240px; margin: 0; font: 14px sans-serif }
  img { width: 100% }
</style>`;
