/** When the token runs out, in seconds since 1970; -1 when it doesn't tell. */
export function getExpirationDate(token: string): number {
  const segments = token.split('.');
  if (segments.length !== 3) return -1;
  try {
    const content: unknown = JSON.parse(
      atob(segments[1].replaceAll('-', '+').replaceAll('_', '/')),
    );
    return Number((content as { exp?: unknown }).exp) || -1;
  } catch {
    return -1;
  }
}

export function isExpiredTOKEN(expiration: number): boolean {
  return expiration < Math.floor(Date.now() / 1000);
}
