import type { Page } from '@playwright/test';
import { existsSync, globSync, readFileSync } from 'node:fs';
import type { AppConfiguration } from '../src/app/core/configuration/app-configuration.ts';
import { servePhone } from './app-files.ts';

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
    .flatMap((name) => [`${name}/android`, `${name}/capacitor`])
    .map((folder) => `node_modules/${folder}/src/main`)
    .filter((folder) => existsSync(folder))
    .flatMap((folder) => globSync(`${folder}/**/*.{java,kt}`))
    .map((file) => readFileSync(file, 'utf8'));
  return sources.flatMap((source) => {
    const [mark, kind] = /^@CapacitorPlugin[^]*?class (\w+)/m.exec(source) ?? [];
    if (!mark) return [];
    const name = /name\s*=\s*"(\w+)"/.exec(mark)?.[1] ?? kind;
    const methods = source.matchAll(
      /@PluginMethod(.*)\s+(?:public void|(?:override )?fun) (\w+)\(/g,
    );
    const own = [...methods].map(([, returned, method]) => ({
      name: method,
      rtype: returned.includes('CALLBACK') ? 'callback' : 'promise',
    }));
    return [{ name, methods: [...common, ...own] }];
  });
}

/** What the app has left on the phone, by key, in each of its two stores. */
export interface Kept {
  readonly plain: Readonly<Record<string, string>>;
  readonly secure?: Readonly<Record<string, string>>;
}

/** Runs in the page: an invented Android phone. It keeps what it is told, and its owner is always recognised. */
function playPhone(kept: Kept): void {
  type Options = Record<string, string>;
  const store = (name: string): Record<string, string> =>
    JSON.parse(localStorage.getItem(name) ?? 'null') ?? kept[name as keyof Kept] ?? {};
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
    'Preferences.remove': ({ key }) => change('plain', { [key]: null }),
    'SecureStorage.internalGetItem': ({ prefixedKey }) => ({
      data: store('secure')[prefixedKey] ?? null,
    }),
    'SecureStorage.internalSetItem': ({ prefixedKey, data }) =>
      change('secure', { [prefixedKey]: data }),
    'SecureStorage.internalRemoveItem': ({ prefixedKey }) =>
      change('secure', { [prefixedKey]: null }),
    'Filesystem.writeFile': ({ path }) => ({ uri: `file:///cache/${path}` }),
    'SystemBars.setStyle': ({ bar, style }) => change('bars', { [bar]: style }),
    'ScreenBrightness.getBrightness': () => ({ brightness: 0.4 }),
    'NativeBiometric.isAvailable': () => ({ isAvailable: true, strongBiometryIsAvailable: true }),
    'NativeBiometric.setData': ({ key, value }) => change('finger', { [key]: value }),
    'NativeBiometric.getSecureData': ({ key }) => ({ value: store('finger')[key] }),
  };
  const calls: string[] = [];
  const listeners: Record<string, string> = {};
  const answer = (details: object) =>
    setTimeout(() => androidBridge.onmessage({ data: JSON.stringify(details) }));
  const androidBridge = {
    onmessage: (_event: object) => undefined,
    postMessage: (text: string) => {
      const { type, callbackId, pluginId, methodName, options } = JSON.parse(text);
      if (type === 'cordova') {
        (window as unknown as { callCordova(text: string): void }).callCordova(text);
        return;
      }
      calls.push(`${pluginId}.${methodName}`);
      if (methodName === 'addListener') {
        listeners[`${pluginId}.${options.eventName}`] = callbackId;
        return;
      }
      const data = answers[calls.at(-1)!]?.(options) ?? {};
      answer({ callbackId, pluginId, methodName, success: true, data });
    },
  };
  const tell = (event: string, data: object) => {
    const [pluginId] = event.split('.');
    answer({ callbackId: listeners[event], pluginId, save: true, success: true, data });
  };
  Object.assign(window, {
    androidBridge,
    nativeCalls: calls,
    tellApp: tell,
    // What journeys ask of the phone that a browser plays works here too.
    corvennaDevice: {
      openLink: (url: string) => tell('App.appUrlOpen', { url }),
      pressBack: () => document.dispatchEvent(new Event('backbutton')),
    },
    Capacitor: { DEBUG: false, isLoggingEnabled: false, Plugins: {} },
    CapacitorNativeConfig: { cookiesEnabled: false, httpEnabled: false },
  });
}

/** Runs in the page after the bridge, as the phone's own code does. */
function offerPlugins(headers: ReturnType<typeof installedPlugins>): void {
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

/** Pages that the app opens over itself are tabs of their own, of which it learns as on a phone. */
async function playInAppBrowser(app: Page): Promise<void> {
  let callbackId = '';
  let opened: Page | undefined;
  const answer = (to: string, result: unknown) =>
    app
      .evaluate(
        (details) => {
          const { cordova } = window as unknown as { cordova: Record<string, Call> };
          cordova['callbackFromNative'](...details);
        },
        [to, true, 1, [result], true],
      )
      // An app that was closed meanwhile hears nothing.
      .catch(() => undefined);
  const tell = (event: object) => answer(callbackId, event);
  await app.exposeFunction('callCordova', async (text: string) => {
    const command = JSON.parse(text);
    if (command.action === 'close') return opened?.close();
    if (command.action === 'injectScriptCode') {
      return answer(command.callbackId, [await opened?.evaluate(command.actionArgs[0])]);
    }
    if (command.action !== 'open') return;
    callbackId = command.callbackId;
    opened = await app.context().newPage();
    opened.on('request', (request) => {
      if (request.isNavigationRequest()) void tell({ type: 'loadstart', url: request.url() });
    });
    opened.on('load', (page) => tell({ type: 'loadstop', url: page.url() }));
    opened.on('close', () => tell({ type: 'exit' }));
    await opened.goto(command.actionArgs[0]).catch(() => undefined);
  });
}

type Call = (...details: unknown[]) => unknown;

/** The page is the app's web view on an Android phone, over the bridge that it will really have. */
export async function startInWebView(
  page: Page,
  company: string,
  kept: Kept,
  settings?: Partial<AppConfiguration>,
): Promise<void> {
  await servePhone(page, company, settings);
  await playInAppBrowser(page);
  await page.addInitScript(playPhone, kept);
  await page.addInitScript({
    path: 'node_modules/@capacitor/android/capacitor/src/main/assets/native-bridge.js',
  });
  await page.addInitScript(offerPlugins, installedPlugins());
  await page.addInitScript({ path: 'node_modules/@capacitor/core/cordova.js' });
  const plugin = 'cordova-plugin-inappbrowser';
  const script = readFileSync(`node_modules/${plugin}/www/inappbrowser.js`, 'utf8');
  await page.addInitScript(`
    cordova.define('cordova/plugin_list', (require, exports, module) => {
      module.exports = [
        { id: '${plugin}.inappbrowser', pluginId: '${plugin}', clobbers: ['cordova.InAppBrowser.open'] },
      ];
      module.exports.metadata = {};
    });
    cordova.define('${plugin}.inappbrowser', (require, exports, module) => { ${script} });
  `);
}

/** What the phone was asked for, such as "SplashScreen.hide". */
export const nativeCalls = (page: Page): Promise<readonly string[]> =>
  page.evaluate(() => (window as unknown as { nativeCalls: string[] }).nativeCalls);

/** Something happens on the phone, such as "Keyboard.keyboardWillShow". */
export const tellApp = (page: Page, event: string, data: object = {}): Promise<void> =>
  page.evaluate(
    (details) => (window as unknown as { tellApp: Call }).tellApp(...details) as undefined,
    [event, data],
  );
