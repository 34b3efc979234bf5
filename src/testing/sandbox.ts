import { createSandbox, type Sandbox } from '../../sandbox/sandbox.ts';

export const fetchFile = globalThis.fetch.bind(globalThis);

/**
 * Lets every request of this test reach a sandbox of its own, in the page and without a port. Only
 * the app's own files, its configuration among them, come from where the page does.
 */
export function startSandbox(): Sandbox {
  const sandbox = createSandbox();
  onTestFinished(() => void vi.unstubAllGlobals());
  vi.stubGlobal('fetch', (input: RequestInfo | URL, init?: RequestInit) => {
    const request = new Request(
      input instanceof Request ? input : new URL(input, location.href),
      init,
    );
    const isFile = new URL(request.url).pathname.startsWith('/assets/');
    return isFile ? fetchFile(request) : Promise.race([sandbox.fetch(request), aborted(request)]);
  });
  return sandbox;
}

export function aborted({ signal }: Request): Promise<never> {
  return new Promise((_answer, fail) =>
    signal.addEventListener('abort', () => fail(signal.reason as Error)),
  );
}
