/** The company's pages leave out what the app around them shows already. */
export function fromApp(address: string): string {
  const url = new URL(address, document.baseURI);
  url.search += `${url.search ? '&' : '?'}fromApp=true`;
  return url.href;
}
