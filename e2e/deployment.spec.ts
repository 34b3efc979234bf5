/*
 * Checks a company's settings against the shipped configuration, and that outside services work
 * from hosts of their own. The first two tests need no browser: faultsIn names what is wrong,
 * merged lays the company's values over the shipped ones, and placeholdersIn lists what still has
 * to be filled in. The last one runs the app as on a phone, with a second sandbox server in the
 * part of the outside services.
 */
import { readFileSync } from 'node:fs';
import { startServer } from '../sandbox/server.ts';
import { faultsIn, merged, placeholdersIn } from '../tools/settings.ts';
import { expect, test } from './app.ts';
import { phoneOrigin } from './app-files.ts';
import { startInWebView } from './native-side.ts';
import { searchByLink } from './search.ts';

/**
 * Read while the tests are being loaded, with a path relative to the folder they are started from.
 * It tells faultsIn which settings there are and of what kind.
 */
const shipped = JSON.parse(
  readFileSync('src/assets/configuration/configuration.prod.json', 'utf8'),
) as Record<string, unknown>;

/**
 * Each row holds one mistake and its exact message. An unknown name within liferay is refused,
 * while foodImages takes new names and checks only their values.
 */
const faults: [setting: object | null, fault: string][] = [
  [{ apiDomian: 'https://api.ferry.test/' }, 'apiDomian is no setting'],
  [{ liferay: { shipz: '' } }, 'liferay.shipz is no setting'],
  [{ apiDomain: 'http://api.ferry.test/' }, 'apiDomain has to begin with "https://"'],
  [{ apiDomain: 'api.ferry.test/' }, 'apiDomain has to begin with "https://"'],
  [{ apiDomain: '' }, 'apiDomain has to begin with "https://"'],
  [{ apiDomain: 'https://api.ferry.test' }, 'apiDomain has to end in "/"'],
  [{ liferayDomain: 'https://www.ferry.test/' }, 'liferayDomain has to end without "/"'],
  [{ consentScript: '//consent.test/a.js' }, 'consentScript has to begin with "https://"'],
  [{ foodImages: { comzz: 'zz.svg' } }, 'foodImages.comzz has to begin with "https://"'],
  [{ surveys: null }, 'surveys has to be a group: { … }'],
  [{ outsideHosts: 'https://cdn.test' }, 'outsideHosts has to be a list of texts: ["…"]'],
  [{ outsideHosts: ['cdn.test'] }, 'outsideHosts has to hold hosts such as "https://cdn.example"'],
  [{ isInfoInVideo: 'no' }, 'isInfoInVideo has to be a boolean, such as true'],
  [null, 'All of it has to be a group: { … }'],
];

test('settings that would only fail on a phone are named before the app is built', () => {
  // Compares the whole list, so a second message for the same mistake fails as well.
  for (const [settings, fault] of faults) expect(faultsIn(settings, shipped)).toEqual([fault]);
});

test('a company sets its own values, has new ports and meals, and does without services', () => {
  const own = {
    apiDomain: 'https://api.ferry.test/',
    liferay: { ports: { cartagena: 'structured-contents/5/rendered-content/6' } },
    foodImages: { comzz: 'https://www.ferry.test/zz.svg' },
    outsideHosts: ['https://cdn.test', 'wss://chat.test'],
    consentScript: '',
    marketingAutomation: { address: '' },
  };
  expect(faultsIn(own, shipped)).toEqual([]);
  const settings = merged(shipped, own);
  expect(settings.liferay.ports).toMatchObject({ cartagena: own.liferay.ports.cartagena });
  // The company gave a value for Cartagena only, so the port of Ibiza is still a placeholder,
  // while apiDomain no longer is.
  const left = placeholdersIn(settings);
  expect(left).toContain('liferay.ports.ibiza');
  expect(left).not.toContain('apiDomain');
});

test.describe('outside services on hosts of their own', () => {
  // The app has the phone's origin here, while the servers run locally. Chromium wants this
  // permission before a page may reach the local network.
  test.use({
    baseURL: phoneOrigin,
    permissions: ['local-network-access'],
    stored: { lang: 'en' },
  });

  test('ask for consent, measure and chat', async ({ page, server, today }) => {
    const outside = await startServer({ stoppedAt: today });
    // Loading the scripts takes GET requests, which prove nothing yet. Only a POST shows that a
    // service was really told something.
    const heard = () => outside.world.requests.filter(({ method }) => method === 'POST');
    await startInWebView(
      page,
      server.url,
      { plain: { FIRSTTIME: 'true' } },
      {
        consentScript: `${outside.url}/outside/consent.js`,
        analyticsScript: `${outside.url}/outside/analytics.js`,
        destygoWebchatScript: `${outside.url}/outside/web-chat.js`,
      },
    );
    await page.goto('/');
    await page.getByRole('button', { name: 'Agree' }).click();
    await page.getByRole('button', { name: 'Chat' }).click();
    const chat = page.getByRole('dialog', { name: 'Chat' });
    await chat.getByRole('button', { name: 'Close' }).click();
    await searchByLink(page, 'DEN-IBZ/ida/05032027/adultos/2');
    await expect.poll(heard).not.toEqual([]);
    outside.close();
  });
});
