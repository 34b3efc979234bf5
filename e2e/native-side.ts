/*
 * Plays the Android side of a Capacitor app inside a Playwright page, so that the app's web code
 * talks to invented answers through the bridge script taken from `node_modules`. `startInWebView`
 * sets the scene, and its order matters: the invented phone, then the bridge, then the plugins,
 * then Cordova. A call from the app arrives as text at `androidBridge.postMessage`. Capacitor
 * calls are answered in the page from a table, while Cordova commands go out to the test process,
 * which opens tabs for them. What the phone stores lies in `localStorage` and so outlives a
 * reload; the list of calls doesn't.
 */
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
  // A package may keep its Android sources in either of two folders, and many have none, so
  // folders that don't exist drop out before the search. Paths are relative, so tests must start
  // from the project's root.
  const sources = Object.keys(dependencies)
    .flatMap((name) => [`${name}/android`, `${name}/capacitor`])
    .map((folder) => `node_modules/${folder}/src/main`)
    .filter((folder) => existsSync(folder))
    .flatMap((folder) => globSync(`${folder}/**/*.{java,kt}`))
    .map((file) => readFileSync(file, 'utf8'));
  return sources.flatMap((source) => {
    // `[^]` also matches line breaks, so `mark` runs from the annotation to the first class name
    // after it, and `kind` is that name. Without a match both are undefined, and the source gives
    // no plugin.
    const [mark, kind] = /^@CapacitorPlugin[^]*?class (\w+)/m.exec(source) ?? [];
    if (!mark) return [];
    // A name in the annotation wins over the class: `name = "App"` above `class AppPlugin` gives
    // "App".
    const name = /name\s*=\s*"(\w+)"/.exec(mark)?.[1] ?? kind;
    const methods = source.matchAll(
      /@PluginMethod(.*)\s+(?:public void|(?:override )?fun) (\w+)\(/g,
    );
    const own = [...methods].map(([, returned, method]) => ({
      name: method,
      rtype: returned.includes('CALLBACK') ? 'callback' : 'promise',
    }));
    // The common methods come first, so a method of the plugin's own with the same name replaces
    // them in `offerPlugins`.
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
  // Kept values count until a store is first written. `change` then copies them along: with A
  // kept, setting B stores both A and B, and from then on `localStorage` alone is read.
  const store = (name: string): Record<string, string> =>
    JSON.parse(localStorage.getItem(name) ?? 'null') ?? kept[name as keyof Kept] ?? {};
  const change = (name: string, values: object) => {
    localStorage.setItem(name, JSON.stringify({ ...store(name), ...values }));
    return { success: true };
  };

  // The keys are plugin and method joined by a dot, as `postMessage` builds them. A thrown value
  // becomes a failed call in the app.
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
    'Filesystem.writeFile': ({ path }) => {
      change('files', { [path]: 'written' });
      return { uri: `file:///cache/${path}` };
    },
    'Filesystem.rmdir': () => {
      // A plain object is thrown because the answer goes through `JSON.stringify`, which would
      // drop the message of an `Error`.
      if (!localStorage.getItem('files')) throw { code: 'OS-PLUG-FILE-0008', message: 'No folder' };
      localStorage.removeItem('files');
      return {};
    },
    // No other app is installed.
    'AppLauncher.openUrl': ({ url }) => {
      change('launched', { [url]: 'no' });
      return { completed: false };
    },
    'SystemBars.setStyle': ({ bar, style }) => change('bars', { [bar]: style }),
    'ScreenBrightness.getBrightness': () => ({ brightness: 0.4 }),
    'NativeBiometric.isAvailable': () => ({ isAvailable: true, strongBiometryIsAvailable: true }),
    'NativeBiometric.setData': ({ key, value }) => change('finger', { [key]: value }),
    'NativeBiometric.getSecureData': ({ key }) => ({ value: store('finger')[key] }),
  };
  const calls: string[] = [];
  // One callback is held for each event, so a later listener for the same event takes the place of
  // the earlier one.
  const listeners: Record<string, string> = {};
  // The timer lets `postMessage` return before its answer comes, and `onmessage` is looked up only
  // then, so a handler that was assigned later is the one that hears it.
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
      const call = { callbackId, pluginId, methodName };
      try {
        // The name was pushed just above. A method without an entry, such as "SplashScreen.hide",
        // succeeds with an empty object.
        const data = answers[calls.at(-1)!]?.(options) ?? {};
        answer({ ...call, success: true, data });
      } catch (error) {
        answer({ ...call, success: false, error });
      }
    },
  };
  const tell = (event: string, data: object) => {
    // "App.appUrlOpen" gives the plugin "App", while the listener is found by the whole text.
    // `save` is set because the same listener may hear more events.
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
      // Methods without an `rtype`, such as `removeListener`, go the way of callbacks.
      // `addListener` does too at first, and is replaced after the loop.
      const send = method.rtype === 'promise' ? Capacitor.nativePromise : Capacitor.nativeCallback;
      plugin[method.name] = (...details) => send(name, method.name, ...details);
    }
    plugin['addListener'] = (...details) => Capacitor.addListener(name, ...details);
    Capacitor.Plugins[name] = plugin;
  }
  Capacitor.PluginHeaders = headers;
}

/** Runs in a page over the app: no link leads on before the app was asked. */
function askBeforeLinks(): void {
  const { askApp } = window as unknown as { askApp(url: string): void };
  document.addEventListener('click', (event) => {
    const link = (event.target as Element).closest('a');
    if (!link) return;
    // The tab stays where it is until the app answers with `loadAfterBeforeload`.
    event.preventDefault();
    askApp(link.href);
  });
}

/** Pages that the app opens over itself are tabs of their own, of which it learns as on a phone. */
async function playInAppBrowser(app: Page): Promise<void> {
  // Both belong to the latest `open` command: its callback hears the events of the tabs, and its
  // tab is the one that gets closed, scripted or led on.
  let callbackId = '';
  let opened: Page | undefined;
  const answer = (to: string, result: unknown, isGood = true) =>
    app
      .evaluate(
        (details) => {
          const { cordova } = window as unknown as { cordova: Record<string, Call> };
          cordova['callbackFromNative'](...details);
        },
        [to, isGood, isGood ? 1 : 9, [result], true],
      )
      // An app that was closed meanwhile hears nothing.
      .catch(() => undefined);
  const tell = (event: object) => answer(callbackId, event);

  const open = async (address: string) => {
    const page = await app.context().newPage();
    opened = page;
    // Listeners, `askApp` and the click handler must be in place before `goto`, or the first page
    // would load unheard.
    page.on('request', (request) => {
      if (request.isNavigationRequest()) void tell({ type: 'loadstart', url: request.url() });
    });
    page.on('requestfailed', (request) => {
      const message = request.failure()?.errorText;
      if (!request.isNavigationRequest()) return;
      void answer(callbackId, { type: 'loaderror', url: request.url(), code: -2, message }, false);
    });
    page.on('load', () => tell({ type: 'loadstop', url: page.url() }));
    page.on('close', () => tell({ type: 'exit' }));
    await page.exposeFunction('askApp', (url: string) => tell({ type: 'beforeload', url }));
    await page.addInitScript(askBeforeLinks);
    // A failed load is reported by `requestfailed` above, so the rejection is dropped here.
    await page.goto(address).catch(() => undefined);
  };
  /** The page's own security policy may forbid it. Then nobody ever answers. */
  const run = async (code: string, to: string) => {
    const session = await app.context().newCDPSession(opened!);
    // The code is quoted and its result wrapped in a list: `1 + 1` is sent as `[eval("1 + 1")]`
    // and comes back as `[2]`. CDP sessions need Chromium.
    const { result, exceptionDetails } = await session.send('Runtime.evaluate', {
      expression: `[eval(${JSON.stringify(code)})]`,
      returnByValue: true,
      allowUnsafeEvalBlockedByCSP: false,
    });
    if (!exceptionDetails) await answer(to, result.value);
  };

  await app.exposeFunction('callCordova', async (text: string) => {
    const command = JSON.parse(text);
    const [first] = command.actionArgs;
    if (command.action === 'close') await opened?.close();
    if (command.action === 'injectScriptCode') await run(first, command.callbackId);
    if (command.action === 'loadAfterBeforeload') await opened?.goto(first).catch(() => undefined);
    if (command.action !== 'open') return;
    // The callback must be set before the tab opens, since its first events come while `open` is
    // still waiting.
    callbackId = command.callbackId;
    await open(first);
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
  // `androidBridge` and `Capacitor` must stand before the bridge script runs, and `offerPlugins`
  // uses functions that this script adds. Functions given here are sent as text, so they can use
  // no value from this module except their argument.
  await page.addInitScript(playPhone, kept);
  await page.addInitScript({
    path: 'node_modules/@capacitor/android/capacitor/src/main/assets/native-bridge.js',
  });
  await page.addInitScript(offerPlugins, installedPlugins());
  await page.addInitScript({ path: 'node_modules/@capacitor/core/cordova.js' });
  const plugin = 'cordova-plugin-inappbrowser';
  // The plugin's script is written as a Cordova module, so it is wrapped in `cordova.define` and
  // listed under `plugin_list`. `clobbers` then puts its export at `cordova.InAppBrowser.open`.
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
