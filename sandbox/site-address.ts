/** A page of the company's web site, as seen by whoever asks. */
export function siteUrl(requestUrl: string, path: string): string {
  return new URL(`/site/${path}`, requestUrl).href;
}

export function pictureUrl(requestUrl: string, name: string): string {
  return siteUrl(requestUrl, `documents/${name}.svg`);
}
