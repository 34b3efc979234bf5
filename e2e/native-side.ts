import type { Page } from '@playwright/test';
import { existsSync, globSync, readFileSync } from 'node:fs';

/** What every plugin has, whatever else. */
const common = [
  { name: 'addListener' },
  { name: 'removeListener' },
  { name: 'removeAllListeners', rtype: 'promise' },
  { name: 'checkPermissions', rtype: 'promise' },
  { name: 'requestPermissions', rtype: 'promise' },
];

/** The plugins that an Android phone would find in the app, with the methods that they really have. */
function installedPlugins() {
  const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8')) as {
    dependencies: Record<string, string>;
  };
  const sources = Object.keys(dependencies)
    .map((name) => `node_modules/${name}/android/src/main`)
    .filter((folder) => existsSync(folder))
    .flatMap((folder) => globSync(`${folder}/**/*.{java,kt}`))
    .map((file) => readFileSync(file, 'utf8'));
  return sources.flatMap((source) => {
    const name = /@CapacitorPlugin\(\s*name\s*=\s*"(\w+)"/.exec(source)?.[1];
    if (!name) return [];
    const methods = source.matchAll(
      /@PluginMethod(.*)\s+(?:public void|(?:override )?fun) (\w+)\(/g,
    );
    const own = [...methods].map(([, kind, method]) => ({
      name: method,
      rtype: kind.includes('CALLBACK') ? 'callback' : 'promise',
    }));
    return [{ name, methods: [...common, ...own] }];
  });
}

/** Runs in the page: an invented Android phone. It keeps what it is told, and its owner is always recognised. */
function playPhone(kept: Record<string, string>): void {
  type Options = Record<string, string>;
  const store = (name: string): Record<string, string> =>
    JSON.parse(localStorage.getItem(name) ?? 'null') ?? (name === 'plain' ? kept : {});
  const change = (name: string, values: object) => {
    localStorage.setItem(name, JSON.stringify({ ...store(name), ...values }));
    return { success: true };
  };

  const answers: Record<string, (options: Options) => object> = {
    'App.getInfo': () => ({ name: 'Corvenna', id: 'app', version: '3.10.240', build: '3010240' }),
    'Device.getId': () => ({ identifier: 'invented' }),
    'Device.getInfo': () => ({ model: 'Phone', manufacturer: 'Nobody', osVersion: '17' }),
    'Network.getStatus': () => ({ connected: true, connectionType: 'wifi' }),
    'Preferences.get': ({ key }) => ({ value: store('plain')[key] ?? null }),
    'Preferences.set': ({ key, value }) => change('plain', { [key]: value }),
    'SecureStorage.internalGetItem': ({ prefixedKey }) => ({
      data: store('secure')[prefixedKey] ?? null,
    }),
    'SecureStorage.internalSetItem': ({ prefixedKey, data }) =>
      change('secure', { [prefixedKey]: data }),
    'SecureStorage.internalRemoveItem': ({ prefixedKey }) =>
      change('secure', { [prefixedKey]: null }),
    'NativeBiometric.isAvailable': () => ({ isAvailable: true, strongBiometryIsAvailable: true }),
    'NativeBiometric.setData': ({ key, value }) => change('finger', { [key]: value }),
    'NativeBiometric.getSecureData': ({ key }) => ({ value: store('finger')[key] }),
  };
  const calls: string[] = [];
  const androidBridge = {
    onmessage: (_event: object) => undefined,
    postMessage: (text: string) => {
      const { callbackId, pluginId, methodName, options } = JSON.parse(text);
      calls.push(`${pluginId}.${methodName}`);
      if (methodName === 'addListener') return;
      const data = answers[calls.at(-1)!]?.(options) ?? {};
      const answer = { callbackId, pluginId, methodName, success: true, data };
      setTimeout(() => androidBridge.onmessage({ data: JSON.stringify(answer) }));
    },
  };
  Object.assign(window, {
    androidBridge,
    nativeCalls: calls,
    Capacitor: { DEBUG: false, isLoggingEnabled: false, Plugins: {} },
    CapacitorNativeConfig: { cookiesEnabled: false, httpEnabled: false },
  });
}

/** Runs in the page after the bridge, as the phone's own code does. */
function offerPlugins(headers: ReturnType<typeof installedPlugins>): void {
  type Call = (...details: unknown[]) => unknown;
  const { Capacitor } = window as unknown as {
    Capacitor: Record<'addListener' | 'nativePromise' | 'nativeCallback', Call> & {
      Plugins: Record<string, Record<string, Call>>;
      PluginHeaders: unknown;
    };
  };
  for (const { name, methods } of headers) {
    const plugin: Record<string, Call> = {};
    for (const method of methods) {
      const send = method.rtype === 'promise' ? Capacitor.nativePromise : Capacitor.nativeCallback;
      plugin[method.name] = (...details) => send(name, method.name, ...details);
    }
    plugin['addListener'] = (...details) => Capacitor.addListener(name, ...details);
    Capacitor.Plugins[name] = plugin;
  }
  Capacitor.PluginHeaders = headers;
}

/** The page is the app's web view on an Android phone, over the bridge that it will really have. */
export async function startInWebView(page: Page, kept: Record<string, string>): Promise<void> {
  await page.addInitScript(playPhone, kept);
  await page.addInitScript({
    path: 'node_modules/@capacitor/android/capacitor/src/main/assets/native-bridge.js',
  });
  await page.addInitScript(offerPlugins, installedPlugins());
}

/** What the phone was asked for, such as "SplashScreen.hide". */
export const nativeCalls = (page: Page): Promise<readonly string[]> =>
  page.evaluate(() => (window as unknown as { nativeCalls: string[] }).nativeCalls);

export const pressNativeBack = (page: Page): Promise<void> =>
  page.evaluate(() => void document.dispatchEvent(new Event('backbutton')));
