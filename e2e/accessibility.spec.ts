import { AxeBuilder } from '@axe-core/playwright';
import { expect, test } from './app.ts';
import { tours } from './tours.ts';
import { today } from './tours/tour.ts';

const grave = ['moderate', 'serious', 'critical'];

for (const [name, { stored, steps }] of Object.entries(tours)) {
  test.describe('nothing shuts anybody out', () => {
    test.use({ today, stored });

    test(name, async ({ page, world }) => {
      test.setTimeout(180_000);
      for (const [step, go] of steps) {
        await go(page, world);
        await page.waitForTimeout(400); // what still fades in has less contrast
        // Otherwise it opens a page of its own for the findings of each step, which takes twice the time.
        const axe = new AxeBuilder({ page }).setLegacyMode();
        // It takes the header of each card for that of the page, which is a main part by its role only.
        const rules = { 'landmark-banner-is-top-level': { enabled: false } };
        const { violations } = await axe.options({ resultTypes: ['violations'], rules }).analyze();
        const findings = violations
          .filter(({ impact }) => grave.includes(impact!))
          .flatMap(({ id, nodes }) => nodes.map(({ target }) => `${id}: ${target.join(' ')}`));
        expect.soft(findings, step).toEqual([]);
      }
    });
  });
}
