/** What a browser shows by itself. Anything else is for another app of the phone. */
export const isPage = (url: string): boolean => /^(https?|about|data|blob):/i.test(url);

export interface AppLink {
  readonly url: string;
  /** A web page for phones without that app. */
  readonly page?: string;
}

/**
 * Only Android's own browser understands `intent://pay?id=1#Intent;scheme=bank;package=…;end`. For the phone
 * that is `bank://pay?id=1`.
 */
export function readAppLink(url: string): AppLink {
  const [, address, list] = /^intent:(.*)#Intent;(.*)$/i.exec(url) ?? [];
  if (list === undefined) return { url };
  const details = new URLSearchParams(list.replaceAll(';', '&'));
  const page = details.get('S.browser_fallback_url') ?? '';
  return {
    url: `${details.get('scheme')}:${address}`,
    page: /^https?:/.test(page) ? page : undefined,
  };
}
