/*
 * Puts a sandbox behind a real HTTP server, for a browser or from the command line. A request goes
 * through compression, then the built app if there is one, then the videos, and whatever is left
 * goes to the sandbox. Lost connections, which the sandbox signals by an error, become broken
 * sockets here.
 */
import { serve, type HttpBindings } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import { Hono } from 'hono';
import { compress } from 'hono/compress';
import { fileURLToPath } from 'node:url';
import { parseArgs } from 'node:util';
import { onlyForApp } from './app-origins.ts';
import { builtApp } from './built-app.ts';
import { createSandbox, type Sandbox } from './sandbox.ts';
import { ConnectionLost } from './traffic.ts';

export interface RunningSandbox extends Sandbox {
  readonly url: string;
  close(): void;
}

interface ServerOptions {
  /** Without one, any free port. */
  readonly port?: number;
  /** The folder of the built app, to be served under the same origin. */
  readonly app?: string;
  /** Where the company's clock stands still, see `createSandbox()`. */
  readonly stoppedAt?: Date | null;
}

const videos = fileURLToPath(new URL('./content/videos', import.meta.url));

/** Opens a sandbox of its own to a browser. */
export async function startServer(options: ServerOptions = {}): Promise<RunningSandbox> {
  const sandbox = createSandbox(options.stoppedAt);
  const answer = async (request: Request, { outgoing }: HttpBindings): Promise<Response> => {
    try {
      return await sandbox.fetch(request);
    } catch (error) {
      if (!(error instanceof ConnectionLost)) throw error;
      // Breaks the socket, so the browser sees a network failure and no status. The value returned
      // next tells the adapter not to write a response of its own.
      outgoing.destroy();
      return RESPONSE_ALREADY_SENT;
    }
  };

  const site = new Hono<{ Bindings: HttpBindings }>();
  site.use('*', compress());
  if (options.app) site.route('/', builtApp(options.app));
  // The sandbox draws its pictures, but only a server has files, and so the videos.
  site.get(
    '/site/documents/:video{home\\.(mp4|webm)}',
    onlyForApp,
    async (context, next) => {
      // The sandbox is asked first, so that its middleware sees these requests too; only its 404
      // leads on to the file.
      const response = await answer(context.req.raw, context.env);
      return response.status === 404 ? next() : response;
    },
    serveStatic({ root: videos, rewriteRequestPath: (path) => path.split('/').at(-1) ?? '' }),
  );
  // Has to stay last, as it answers every path.
  site.all('*', (context) => answer(context.req.raw, context.env));

  // Resolves once the server listens, because with port 0 the real port is known only then. A port
  // in use rejects instead.
  return new Promise((resolve, reject) => {
    const server = serve({ fetch: site.fetch, port: options.port ?? 0 }, ({ port }) =>
      resolve({
        ...sandbox,
        url: `http://localhost:${port}`,
        close: () => {
          server.close();
          // `close()` alone lets open connections live on; not every server type has this method,
          // hence the check.
          if ('closeAllConnections' in server) server.closeAllConnections();
        },
      }),
    );
    server.on('error', reject);
  });
}

if (import.meta.main) {
  const { values } = parseArgs({
    options: { port: { type: 'string', default: '4300' }, app: { type: 'string' } },
  });
  const { url } = await startServer({ port: Number(values.port), app: values.app });
  console.log(`Sandbox on ${url}`);
}
