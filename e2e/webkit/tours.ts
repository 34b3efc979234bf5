import { cpSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, prepare, test as journey } from '../app.ts';
import { tours } from '../tours.ts';
import { today } from '../tours/tour.ts';
import { WebKit } from './browser.ts';
import { WebKitPage } from './page.ts';

/** The built app on an iPhone, as far as its engine goes: WebKit draws the page and runs the app. */
const test = journey.extend<{ iPhone: WebKitPage }, { webKit: WebKit }>({
  webKit: [
    async ({}, use) => {
      const webKit = new WebKit();
      await webKit.start();
      await use(webKit);
      webKit.stop();
    },
    { scope: 'worker' },
  ],
  // Drivers can't run anything before a page does, so the page asks for it by itself.
  app: async ({}, use) => {
    const app = mkdtempSync(join(tmpdir(), 'app-'));
    cpSync('dist/browser', app, { recursive: true });
    const page = join(app, 'index.html');
    writeFileSync(
      page,
      readFileSync(page, 'utf8').replace('<title>', '<script src="/first.js"></script>$&'),
    );
    await use(app);
    rmSync(app, { recursive: true });
  },
  iPhone: async ({ app, webKit, server, stored, today }, use, info) => {
    const command = await webKit.open();
    const page = new WebKitPage(command, server.url, (scripts) =>
      writeFileSync(join(app, 'first.js'), scripts.join('\n')),
    );
    await prepare(page.asPage, stored, today);
    await use(page);
    if (info.status !== info.expectedStatus) {
      writeFileSync(info.outputPath('last.png'), await page.screenshot());
    }
    await command('DELETE', '');
  },
});

for (const [name, { stored, steps }] of Object.entries(tours)) {
  test.describe('an iPhone shows all texts and takes all taps', () => {
    test.use({ today, stored });

    test(name, async ({ iPhone, world }) => {
      test.setTimeout(180_000);
      for (const [step, go] of steps) {
        await go(iPhone.asPage, world);
        await iPhone.rest();
        // What still arrives may cover a page for a moment.
        await expect(async () => expect(await iPhone.call('faults'), step).toEqual([])).toPass({
          timeout: 5000,
        });
      }
    });
  });
}
