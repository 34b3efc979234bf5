/** Hides all but the last characters, so that the owner still recognises it. */
export const masked = (text: string, shown: number): string =>
  text.length > shown ? '*'.repeat(text.length - shown) + text.slice(-shown) : text;

/** The provider of an address tells nothing. */
export function maskedEmail(email: string): string {
  const [name, ...rest] = email.split('@');
  return [masked(name, 2), ...rest].join('@');
}
