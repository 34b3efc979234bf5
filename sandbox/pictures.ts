/** The address of a picture on the company's site, as seen by whoever asks. */
export function pictureUrl(requestUrl: string, name: string): string {
  return new URL(`/site/documents/${name}.svg`, requestUrl).href;
}
