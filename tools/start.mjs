// The app with its sandbox at one address: the development server passes on what the servers answer.
import { spawn } from 'node:child_process';
import { createServer } from 'node:net';

const freePort = () =>
  new Promise((resolve) => {
    const server = createServer().listen(0, () => {
      const { port } = server.address();
      server.close(() => resolve(port));
    });
  });

const sandboxPort = await freePort();
const env = { ...process.env, SANDBOX_PORT: String(sandboxPort) };
const run = (...args) => spawn(process.execPath, args, { stdio: 'inherit', env });

const ng = 'node_modules/@angular/cli/bin/ng.js';
const children = [
  run('--watch', 'sandbox/server.ts', '--port', String(sandboxPort)),
  // By its file: the command is a script on Windows, which only a shell can start.
  run(ng, 'serve', '--proxy-config', 'tools/proxy.mjs', ...process.argv.slice(2)),
];
const stop = () => children.forEach((child) => child.kill());
process.on('SIGINT', stop);
process.on('SIGTERM', stop);
for (const child of children) {
  child.on('exit', (code) => {
    stop();
    process.exitCode ||= code ?? 0;
  });
}
