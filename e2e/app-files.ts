import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { builtApp } from '../sandbox/built-app.ts';
import type { AppConfiguration } from '../src/app/core/configuration/app-configuration.ts';
import { withHosts } from '../tools/content-policy.ts';

const folder = 'dist/browser';

/** Where the web view of an Android phone shows the app. An iPhone has an origin that no browser knows. */
export const phoneOrigin = 'https://localhost';

/**
 * Gives the page the built app as a phone does: from its own files, at an origin that isn't the company's.
 * Past Playwright's own routes, with which it would answer for the company who may ask.
 */
export async function servePhone(
  page: Page,
  company: string,
  changes: Partial<AppConfiguration> = {},
): Promise<void> {
  const files = builtApp(folder);
  const settings = { ...deployedFor(company), ...changes };
  const session = await page.context().newCDPSession(page);
  session.on('Fetch.requestPaused', async ({ requestId, request }) => {
    const { pathname } = new URL(request.url);
    const response = await files.fetch(new Request(request.url, { headers: request.headers }));
    const headers = [...response.headers].map(([name, value]) => ({ name, value }));
    const isPage = response.headers.get('content-type')?.includes('html');
    const body = pathname.endsWith('/configuration.prod.json')
      ? JSON.stringify(settings)
      : isPage
        ? withHosts(await response.text(), settings)
        : new Uint8Array(await response.arrayBuffer());
    await session
      .send('Fetch.fulfillRequest', {
        requestId,
        responseCode: response.status,
        responseHeaders: headers,
        body: Buffer.from(body as string).toString('base64'),
      })
      // The page has been left meanwhile.
      .catch(() => undefined);
  });
  await session.send('Fetch.enable', { patterns: [{ urlPattern: `${phoneOrigin}/*` }] });
}

/** The settings of a deployment whose servers all stand at this address. */
function deployedFor(company: string): AppConfiguration {
  const settings = readFileSync(`${folder}/assets/configuration/configuration.json`, 'utf8');
  return JSON.parse(
    settings.replace(/"(?=\/(api|content|marketing|outside|site)\b)/g, `"${company}`),
  );
}
