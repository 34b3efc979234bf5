/*
 * Brings up a virtual X screen, a window manager and WebKitWebDriver, and hands out WebDriver
 * sessions as plain functions. `start` has to finish before `open`, as it sets the address that
 * requests go to. The function that `open` returns puts its session's id before each path. `stop`
 * kills the processes and removes their folder; it ends no session, so whoever opened one sends
 * the DELETE.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { devices } from '@playwright/test';
import { findWebKit } from '../../tools/webkit.mjs';

/** One command of https://www.w3.org/TR/webdriver2, within the session of an open browser. */
export type Command = <Answer = void>(
  method: 'GET' | 'POST' | 'DELETE',
  path: string,
  body?: object,
) => Promise<Answer>;

/** Starts what opens WebKit's windows, on a screen of its own. */
export class WebKit {
  private readonly folder = mkdtempSync(join(tmpdir(), 'webkit-'));
  private readonly started: ChildProcess[] = [];
  private address = '';

  async start(): Promise<void> {
    // Nobody waits for what moves.
    mkdirSync(join(this.folder, 'gtk-3.0'));
    writeFileSync(
      join(this.folder, 'gtk-3.0', 'settings.ini'),
      '[Settings]\ngtk-enable-animations=0\n',
    );
    const size = '390x844x24';
    const screen = spawn('Xvfb', ['-displayfd', '1', '-screen', '0', size], {
      stdio: ['ignore', 'pipe', 'ignore'],
    });
    this.started.push(screen);
    // Xvfb picks a free display by itself and writes its number once it takes connections. So the
    // first data both names the screen and tells that it is up: "99\n" becomes `:99` below.
    const display = await new Promise((resolve) => screen.stdout.once('data', resolve));

    const port = await freePort();
    const env = {
      ...process.env,
      DISPLAY: `:${String(display).trim()}`,
      GDK_BACKEND: 'x11',
      XDG_CONFIG_HOME: this.folder,
      // Without a graphics card it takes more time than all the rest.
      WEBKIT_DISABLE_COMPOSITING_MODE: '1',
    };
    for (const command of ['matchbox-window-manager', `WebKitWebDriver --port=${port}`]) {
      const [program, ...args] = command.split(' ');
      this.started.push(spawn(program, args, { env, stdio: 'ignore' }));
    }
    // Nothing here waits for the driver to listen. The repeated tries in `ask` bridge that time.
    this.address = `http://localhost:${port}/session`;
  }

  /** A page of an iPhone's size, in a browser that knows nothing from before. */
  async open(): Promise<Command> {
    const args = [
      '--automation',
      '--full-screen',
      `--user-agent=${devices['iPhone 15'].userAgent}`,
    ];
    const browser = { 'webkitgtk:browserOptions': { binary: findWebKit(), args } };
    const { sessionId } = await this.command<{ sessionId: string }>('POST', '', {
      capabilities: { alwaysMatch: browser },
    });
    return (method, path, body) => this.command(method, `/${sessionId}${path}`, body);
  }

  stop(): void {
    for (const one of this.started) one.kill();
    rmSync(this.folder, { recursive: true, force: true });
  }

  private readonly command: Command = async (method, path, body) => {
    const answer = await this.ask(path, { method, body: body && JSON.stringify(body) });
    const { value } = await answer.json();
    // WebDriver reports a failure within `value`. Many commands answer null there, hence the `?.`.
    if (value?.error) throw new Error(`${value.error}: ${value.message}`);
    return value;
  };

  /** The first time it may still be starting. */
  private async ask(path: string, request: RequestInit, triesLeft = 100): Promise<Response> {
    try {
      return await fetch(this.address + path, request);
    } catch (error) {
      // Only a request without any HTTP answer gets here, an error status doesn't. After 100 more
      // tries, 50 ms apart, so some five seconds, the last error goes to the caller.
      if (!triesLeft) throw error;
      await new Promise((resolve) => setTimeout(resolve, 50));
      return this.ask(path, request, triesLeft - 1);
    }
  }
}

const freePort = (): Promise<number> =>
  new Promise((resolve) => {
    // Port 0 lets the system choose. The number is handed on only after closing, or the driver
    // would find the port taken.
    const server = createServer().listen(0, () => {
      const { port } = server.address() as { port: number };
      server.close(() => resolve(port));
    });
  });
