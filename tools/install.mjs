// Brings a fresh clone to where it can start: packages, and with `--browser` the tests' browsers.
// It runs before anything is installed, so it uses nothing but Node itself.
import { execSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';

const marker = 'node_modules/.installed';
const wanted = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex');

if (!existsSync(marker) || readFileSync(marker, 'utf8') !== wanted) {
  console.log('Installing packages …');
  // Warnings would be about the Node that begins: the packages bring the one that they run on.
  execSync('npm ci --no-audit --no-fund --loglevel=error', { stdio: 'inherit' });
  writeFileSync(marker, wanted);
}

if (process.argv.includes('--browser')) {
  const { findChromium, installChromium } = await import('./chromium.mjs');
  if (!(await findChromium())) {
    console.log('Installing Chromium …');
    installChromium();
  }
  const { findWebKit, installWebKit } = await import('./webkit.mjs');
  if (!findWebKit()) {
    console.log('Installing WebKit …');
    installWebKit();
  }
}
