// Journeys and benchmarks go through the built app: it is built anew when its sources have changed since.
import { execFileSync } from 'node:child_process';
import { globSync, statSync, utimesSync } from 'node:fs';

const page = 'dist/browser/index.html';
const sources = [
  'src/**',
  'angular.json',
  '.browserslistrc',
  'package-lock.json',
  'tsconfig*.json',
];
const isTest = (file: string) => /\.spec\.ts$|^src\/testing/.test(file);

const changedAt = (file: string) => statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0;

export default function buildWhenOld(): void {
  const builtAt = changedAt(page);
  // A folder changes when a file of it goes.
  const isOld = globSync(sources).some((file) => !isTest(file) && changedAt(file) > builtAt);
  if (!isOld) return;
  const begunAt = new Date();
  // By its file: the command is a script on Windows, which only a shell can start.
  execFileSync(process.execPath, ['node_modules/@angular/cli/bin/ng.js', 'build'], {
    stdio: 'inherit',
  });
  // What is saved while it is built may not be in it.
  utimesSync(page, begunAt, begunAt);
}
