// Brings a fresh clone to where it can start: packages, and with `--browser` the tests' Chromium.
// It runs before anything is installed, so it uses nothing but Node itself.
import { execFileSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { once } from 'node:events';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { setTimeout } from 'node:timers/promises';

const hashOf = (text) => createHash('sha256').update(text);

// Two commands at once would take the packages from under each other: the second waits, and finds them there.
// They tell by a port of this folder, which the system gives back however the first one ends.
const port = 20_000 + (hashOf(process.cwd()).digest().readUInt16BE() % 10_000);
const isAlone = () =>
  once(createServer().unref().listen(port, '127.0.0.1'), 'listening').catch(() => false);
for (let seconds = 0; seconds < 600 && !(await isAlone()); seconds++) {
  if (!seconds) console.log('Waiting for another installation …');
  await setTimeout(1000);
}

const marker = 'node_modules/.installed';
const wanted = hashOf(readFileSync('package-lock.json')).digest('hex');

if (!existsSync(marker) || readFileSync(marker, 'utf8') !== wanted) {
  console.log('Installing packages …');
  // Warnings would be about the Node that begins: the packages bring the one that they run on.
  execFileSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], { stdio: 'inherit' });
  writeFileSync(marker, wanted);
}

if (process.argv.includes('--browser')) {
  const { findChromium, installChromium } = await import('./chromium.mjs');
  if (!(await findChromium())) {
    console.log('Installing Chromium …');
    installChromium();
  }
}
