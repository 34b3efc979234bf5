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
const run = (command, args) => spawn(command, args, { stdio: 'inherit', env });

const children = [
  run('node', ['--watch', 'sandbox/server.ts', '--port', String(sandboxPort)]),
  run('ng', ['serve', '--proxy-config', 'tools/proxy.mjs', ...process.argv.slice(2)]),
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
