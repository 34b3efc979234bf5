import { execFileSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

/** The browser that the tests use: named in CHROME_BIN, on the path, or Playwright's own. */
export async function findChromium() {
  const onPath = process.env.PATH.split(delimiter).flatMap((folder) =>
    names.map((name) => join(folder, name)),
  );
  const found = [process.env.CHROME_BIN, ...onPath].find((file) => file && canRun(file));
  if (found) return found;
  const { chromium } = await import('@playwright/test');
  return canRun(chromium.executablePath()) ? chromium.executablePath() : undefined;
}

export async function installChromium() {
  try {
    execFileSync('apt-get', ['update'], { stdio: 'ignore' });
    execFileSync('apt-get', ['install', '-y', 'chromium'], { stdio: 'inherit' });
  } catch {
    // Not a Debian system, or not its administrator.
    execFileSync('npx', ['playwright', 'install', 'chromium'], { stdio: 'inherit' });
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
