import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';

/** The engine with its driver, a screen without a display, and what lets a window fill that. */
const packages = 'webkit2gtk-driver xvfb matchbox-window-manager';

/** The browser that shows an iPhone's engine, where all that it takes is installed. An older Node may ask. */
export function findWebKit() {
  const programs = ['WebKitWebDriver', 'Xvfb', 'matchbox-window-manager'];
  if (!programs.every((program) => existsSync(`/usr/bin/${program}`))) return undefined;
  const list = 'ls /usr/lib/*/webkit2gtk-4.*/MiniBrowser';
  const { stdout } = spawnSync(list, { shell: true, encoding: 'utf8' });
  return stdout.trim().split('\n').at(-1) || undefined;
}

/** Only Debian and its like have it as a package, and only their administrators install it. */
export function installWebKit() {
  const install = `apt-get update && apt-get install -y --no-install-recommends ${packages}`;
  spawnSync(install, { shell: true, stdio: 'ignore' });
}
