import { spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

/** The fastest first: a Chromium without a screen takes half the time. */
const names = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
];

/** The browser that the tests use: named in CHROME_BIN, on the path, or Playwright's own. */
export async function findChromium() {
  const onPath = names.flatMap((name) =>
    process.env.PATH.split(delimiter).map((folder) => join(folder, name)),
  );
  const found = [process.env.CHROME_BIN, ...onPath].find((file) => file && canRun(file));
  if (found) return found;
  const { chromium } = await import('@playwright/test');
  return canRun(chromium.executablePath()) ? chromium.executablePath() : undefined;
}

export function installChromium() {
  for (const install of [
    'apt-get update && apt-get install -y chromium-headless-shell',
    // An older Debian.
    'apt-get install -y chromium',
    // Not a Debian system, or not its administrator.
    'npx playwright install chromium',
  ]) {
    if (spawnSync(install, { shell: true, stdio: 'inherit' }).status === 0) return;
  }
}

function canRun(file) {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}
