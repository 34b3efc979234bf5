import type { AppConfiguration } from '../src/app/core/configuration/app-configuration.ts';

type Group = Readonly<Record<string, unknown>>;

/** The company gets new ports and new meals. */
const growing = ['liferay.ports', 'foodImages'];
/** Shipped without one, and an address all the same. */
const scripts = ['analyticsScript', 'consentScript', 'destygoWebchatScript'];
/** Outside services without an address are off. */
const mayBeOff = [...scripts, 'marketingAutomation.address', 'monitoring.address'];

const isGroup = (value: unknown): value is Group => value?.constructor === Object;

/** The shipped settings with what a deployment sets instead. */
export function merged(shipped: Group, own: Group): AppConfiguration {
  const result: Record<string, unknown> = { ...shipped };
  for (const [key, value] of Object.entries(own)) {
    result[key] = isGroup(value) ? merged(shipped[key] as Group, value) : value;
  }
  return result as unknown as AppConfiguration;
}

/** What isn't in the form of the shipped settings. On a phone it would fail late, and without a word. */
export function faultsIn(own: unknown, shipped: Group, path: readonly string[] = []): string[] {
  if (!isGroup(own)) return [`${path.join('.') || 'All of it'} has to be a group: { … }`];
  return Object.entries(own).flatMap(([key, value]) => {
    const name = [...path, key].join('.');
    const sample = growing.includes(path.join('.')) ? Object.values(shipped)[0] : undefined;
    const told = Object.hasOwn(shipped, key) ? shipped[key] : sample;
    if (told === undefined) return [`${name} is no setting`];
    if (isGroup(told)) return faultsIn(value, told, [...path, key]);
    const fault = faultOf(name, value, told);
    return fault ? [`${name} has to ${fault}`] : [];
  });
}

function faultOf(name: string, value: unknown, told: unknown): string | undefined {
  if (Array.isArray(told)) {
    const isList = Array.isArray(value) && value.every((one) => typeof one === 'string');
    if (!isList) return 'be a list of texts: ["…"]';
    const isHosts = name !== 'outsideHosts' || value.every((one) => /^(https|wss):\/\//.test(one));
    return isHosts ? undefined : 'hold hosts such as "https://cdn.example"';
  }
  if (typeof value !== typeof told) return `be a ${typeof told}, such as ${JSON.stringify(told)}`;
  if (typeof value !== 'string' || typeof told !== 'string') return undefined;
  const isAddress = scripts.includes(name) || told.startsWith('https://');
  if (!isAddress || (!value && mayBeOff.includes(name))) return undefined;
  if (!value.startsWith('https://') || !URL.canParse(value)) return 'begin with "https://"';
  // The app adds to it.
  const end = /[/=]$/.exec(told)?.[0];
  if (end && !value.endsWith(end)) return `end in "${end}"`;
  return /^https:..[^/]+$/.test(told) && value.endsWith('/') ? 'end without "/"' : undefined;
}

/** The settings for which the company's own values are still missing. */
export function placeholdersIn(settings: object, path = ''): string[] {
  return Object.entries(settings).flatMap(([key, value]) => {
    if (isGroup(value)) return placeholdersIn(value, `${path}${key}.`);
    return /set-at-deployment|\.example\b/.test(value) ? [path + key] : [];
  });
}
