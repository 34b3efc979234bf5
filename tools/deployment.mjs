// Makes the built app fit for its servers and for the phone projects; `npm run build` runs it. What a deployment sets, keys and
// credentials among it, stands in configuration.local.json, which stays on the machine that builds.
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { withHosts } from './content-policy.ts';

const read = (file) => JSON.parse(readFileSync(file, 'utf8'));
const isRecord = (value) => value?.constructor === Object;

function merged(settings, changes) {
  const result = { ...settings };
  for (const [key, value] of Object.entries(changes)) {
    result[key] = isRecord(value) ? merged(settings[key], value) : value;
  }
  return result;
}

const file = 'dist/browser/assets/configuration/configuration.prod.json';
const local = 'configuration.local.json';
const settings = merged(read(file), existsSync(local) ? read(local) : {});
writeFileSync(file, JSON.stringify(settings));

// Android reads the version from package.json, Xcode can't. The store wants a number that grows.
const { version } = read('package.json');
const build = version.split('.').reduce((code, part) => code * 1000 + Number(part), 0);
const project = 'ios/App/App.xcodeproj/project.pbxproj';
writeFileSync(
  project,
  readFileSync(project, 'utf8')
    .replace(/(MARKETING_VERSION = ).*;/g, `$1${version};`)
    .replace(/(CURRENT_PROJECT_VERSION = ).*;/g, `$1${build};`),
);

// An iPhone lets nobody reach the marketing service before its owner has allowed tracking.
const privacy = 'ios/App/App/PrivacyInfo.xcprivacy';
const { hostname } = new URL(settings.marketingAutomation.address);
writeFileSync(
  privacy,
  readFileSync(privacy, 'utf8').replace(
    /(TrackingDomains<\/key>\s*<array>\s*<string>)[^<]*/,
    (_domain, before) => before + hostname,
  ),
);

const page = 'dist/browser/index.html';
writeFileSync(page, withHosts(readFileSync(page, 'utf8'), settings));
