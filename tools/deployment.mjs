// Makes the built app fit for its servers and for the phone projects; `npm run build` runs it. What a deployment sets, keys and
// credentials among it, stands in configuration.local.json, which stays on the machine that builds.
import { existsSync, readFileSync, writeFileSync } from 'node:fs';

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

const page = 'dist/browser/index.html';
writeFileSync(page, withHosts(readFileSync(page, 'utf8'), settings));

/** The page may load from the company's servers, and run code only of outside services. */
function withHosts(html, { outsideHosts, ...others }) {
  const outside = new Set(outsideHosts);
  const scripts = new Set(outsideHosts);
  const servers = new Set(outsideHosts);
  JSON.stringify(others, (key, value) => {
    if (typeof value !== 'string' || !/^https?:/.test(value)) return value;
    const { origin, pathname } = new URL(value);
    // All others are links, which open outside the page.
    const isLoaded = /Domain$|^address$|Header$/.test(key) || /\.\w{3,4}$/.test(pathname);
    if (key.endsWith('Script')) scripts.add(origin);
    else if (isLoaded) servers.add(origin);
    return value;
  });
  const additions = {
    script: scripts,
    style: outside,
    font: outside,
    frame: outside,
    img: servers,
    media: servers,
    connect: servers,
  };
  return html.replace(/(\w+)-src 'self'/g, (source, kind) =>
    [source, ...(additions[kind] ?? [])].join(' '),
  );
}
