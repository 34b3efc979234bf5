// Builds the app for the company's servers and for the phone projects: `npm run build`. What a deployment sets, keys and credentials
// among it, stands in configuration.local.json, which stays on the machine that builds.
import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { withHosts } from './content-policy.ts';
import { faultsIn, merged, placeholdersIn } from './settings.ts';

function read(file) {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch ({ message }) {
    throw new Error(`${file}: ${message}`);
  }
}
const change = (file, edit) => writeFileSync(file, edit(readFileSync(file, 'utf8')));
const list = (title, lines) => console.warn([title, ...lines].join('\n  '));

const configuration = 'assets/configuration/configuration.prod.json';
const local = 'configuration.local.json';
const shipped = read(`src/${configuration}`);
const own = existsSync(local) ? read(local) : {};
const faults = faultsIn(own, shipped);
if (faults.length) {
  list(`Nothing was built. In ${local}`, faults);
  process.exit(1);
}
const settings = merged(shipped, own);

execFileSync('npx', ['ng', 'build', ...process.argv.slice(2)], { stdio: 'inherit' });
writeFileSync(`dist/browser/${configuration}`, JSON.stringify(settings));
change('dist/browser/index.html', (page) => withHosts(page, settings));

// Android reads the version from package.json, Xcode can't. The store wants a number that grows.
const { version } = read('package.json');
const build = version.split('.').reduce((code, part) => code * 1000 + Number(part), 0);
change('ios/App/App.xcodeproj/project.pbxproj', (project) =>
  project
    .replace(/(MARKETING_VERSION = ).*;/g, `$1${version};`)
    .replace(/(CURRENT_PROJECT_VERSION = ).*;/g, `$1${build};`),
);

// An iPhone lets nobody reach the marketing service before its owner has allowed tracking.
const { address } = settings.marketingAutomation;
const domain = address && `\n\t\t<string>${new URL(address).hostname}</string>\n\t`;
change('ios/App/App/PrivacyInfo.xcprivacy', (privacy) =>
  privacy.replace(
    /(TrackingDomains<\/key>\s*<array>)[^]*?(?=<\/array>)/,
    (_domains, before) => before + domain,
  ),
);

const placeholders = placeholdersIn(settings);
if (placeholders.length) list(`Placeholders are left, for ${local} to replace:`, placeholders);
