import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';

/** The files of the built app, as its web server would deliver them. */
export function builtApp(folder: string): Hono {
  const files = new Hono();
  files.get(
    '*',
    serveStatic({
      root: folder,
      // A deployment puts a configuration of its own there. This one is the sandbox's.
      rewriteRequestPath: (path) => path.replace('/configuration.prod.json', '/configuration.json'),
      onFound: (path, context) => {
        // Pictures and texts keep their names.
        const hashed = !path.includes('/assets/') && /-[\w-]{8}\.\w+$/.test(path);
        context.header('Cache-Control', hashed ? 'max-age=31536000, immutable' : 'no-cache');
      },
    }),
  );

  files.get('*', async (context, next) => {
    await next();
    // The app finds its pages itself: an address that nobody here knows is one of them.
    const isPage = !context.req.path.split('/').at(-1)?.includes('.');
    const opened = context.req.header('accept')?.includes('text/html');
    if (context.res.status !== 404 || !isPage || !opened) return;
    const page = await readFile(join(folder, 'index.html'), 'utf8');
    context.res = undefined;
    context.res = context.html(page, 200, { 'Cache-Control': 'no-cache' });
  });
  return files;
}
