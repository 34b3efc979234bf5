/** The company's pages leave out what the app around them shows already. */
export function fromApp(address: string): string {
  const url = new URL(address, document.baseURI);
  // Not every link leads to a page.
  if (!/^https?:$/.test(url.protocol)) return address;
  url.search += `${url.search ? '&' : '?'}fromApp=true`;
  return url.href;
}
