import { createSandbox, type Sandbox } from '../../sandbox/sandbox.ts';

/** Lets every request of this test reach a sandbox of its own, in the page and without a port. */
export function startSandbox(): Sandbox {
  const sandbox = createSandbox();
  vi.stubGlobal('fetch', (input: RequestInfo | URL, init?: RequestInit) =>
    sandbox.fetch(
      new Request(input instanceof Request ? input : new URL(input, location.href), init),
    ),
  );
  return sandbox;
}
