// Every check of the project, in the order in which a mistake is found soonest.
// `npm test` runs them all; `npm test -- unit` or `-- build journeys` some of them. What follows is
// for the last one: `npm test -- unit src/app/core/http`, `npm test -- journeys login -g "a guest"`.
import { spawnSync } from 'node:child_process';
import { findChromium } from './chromium.mjs';
import { findWebKit } from './webkit.mjs';

const steps = {
  lint: 'prettier --check . && eslint .',
  types: 'tsc -p tsconfig.node.json && tsc -p tsconfig.spec.json --noEmit',
  unit: 'ng test --watch=false',
  build: 'ng build',
  webkit: findWebKit()
    ? 'playwright test --config playwright.webkit.config.ts'
    : 'echo "Left out: the engine of an iPhone can only be installed on Debian, by an administrator."',
  journeys: 'playwright test',
};

const words = process.argv.slice(2);
const firstOther = words.findIndex((word) => !(word in steps));
const others = firstOther === -1 ? [] : words.splice(firstOther);
if (others.length && !words.length) {
  console.error(`No such check: ${others[0]}. There are: ${Object.keys(steps).join(', ')}.`);
  process.exit(2);
}
const isFile = (word) => !word.startsWith('-');
const passedOn = others.map((word) =>
  JSON.stringify(words.at(-1) === 'unit' && isFile(word) ? `--include=${word}` : word),
);

const env = { ...process.env, CHROME_BIN: await findChromium() };
for (const name of words.length ? words : Object.keys(steps)) {
  const start = Date.now();
  console.log(`\n── ${name}`);
  const command = [steps[name], ...(name === words.at(-1) ? passedOn : [])].join(' ');
  const { status } = spawnSync(command, { shell: true, stdio: 'inherit', env });
  if (status !== 0) {
    console.error(`\n${name} failed.`);
    process.exit(status ?? 1);
  }
  console.log(`── ${name} passed in ${Math.round((Date.now() - start) / 1000)} s`);
}
