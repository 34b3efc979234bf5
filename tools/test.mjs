// Every check of the project, in the order in which a mistake is found soonest.
// `npm test` runs them all; `npm test -- unit` or `-- build journeys` some of them.
import { spawnSync } from 'node:child_process';
import { findChromium } from './chromium.mjs';

const steps = {
  lint: 'prettier --check . && eslint .',
  types: 'tsc -p tsconfig.node.json && tsc -p tsconfig.spec.json --noEmit',
  unit: 'ng test --watch=false',
  build: 'ng build',
  journeys: 'playwright test',
};

const asked = process.argv.slice(2);
const unknown = asked.filter((name) => !(name in steps));
if (unknown.length) {
  console.error(
    `No such check: ${unknown.join(', ')}. There are: ${Object.keys(steps).join(', ')}.`,
  );
  process.exit(2);
}

const env = { ...process.env, CHROME_BIN: await findChromium() };
for (const name of asked.length ? asked : Object.keys(steps)) {
  const start = Date.now();
  console.log(`\n── ${name}`);
  const { status } = spawnSync(steps[name], { shell: true, stdio: 'inherit', env });
  if (status !== 0) {
    console.error(`\n${name} failed.`);
    process.exit(status ?? 1);
  }
  console.log(`── ${name} passed in ${Math.round((Date.now() - start) / 1000)} s`);
}
