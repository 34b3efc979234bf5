/** The page may load from the company's servers, and run code only of outside services. */
export function withHosts(
  html: string,
  { outsideHosts, ...others }: { readonly outsideHosts: readonly string[] },
): string {
  const outside = new Set(outsideHosts);
  const scripts = new Set(outsideHosts);
  const servers = new Set(outsideHosts);
  JSON.stringify(others, (key, value: unknown) => {
    if (typeof value !== 'string' || !/^https?:/.test(value)) return value;
    const { origin, pathname } = new URL(value);
    // All others are links, which open outside the page.
    const isLoaded = /Domain$|^address$|Header$/.test(key) || /\.\w{3,4}$/.test(pathname);
    if (key.endsWith('Script')) scripts.add(origin);
    else if (isLoaded) servers.add(origin);
    return value;
  });
  const additions: Readonly<Record<string, ReadonlySet<string>>> = {
    script: scripts,
    style: outside,
    font: outside,
    frame: outside,
    img: servers,
    media: servers,
    connect: servers,
  };
  return html.replace(/(\w+)-src 'self'/g, (source, kind: string) =>
    [source, ...(additions[kind] ?? [])].join(' '),
  );
}
