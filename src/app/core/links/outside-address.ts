/** A web page that a server names, with "https://" where it leaves that out. Nothing but web pages. */
export function outsideAddress(text: string | undefined): string | undefined {
  const address = text?.trim();
  if (!address) return undefined;
  // "shop.example:8080" begins with a host, not with a scheme.
  const url = /^[a-z][a-z\d+.-]*:(?!\d)/i.test(address) ? address : `https://${address}`;
  try {
    return /^https?:$/.test(new URL(url).protocol) ? url : undefined;
  } catch {
    return undefined;
  }
}
