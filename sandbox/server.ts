import { serve } from '@hono/node-server';
import { createSandbox } from './sandbox.ts';

const port = Number(process.env['PORT'] ?? 4300);
const sandbox = createSandbox();
serve({ fetch: (request) => sandbox.fetch(request), port }, () => {
  console.log(`Sandbox on http://localhost:${port}`);
});
