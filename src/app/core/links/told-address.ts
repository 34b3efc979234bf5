/** "shop.example/offers", but no file of the company's own such as "offers.html". */
const BEGINS_WITH_HOST =
  /^(?![^/?#]+\.(html?|php|aspx?|pdf)([/?#]|$))[^/?#:]+\.[a-z]{2,}(:\d+)?([/?#]|$)/i;
const HAS_SCHEME = /^[a-z][a-z\d+.-]*:/i;
const IS_FOLLOWED = /^(https?:\/\/|mailto:|tel:|corvenna:\/\/)/i;

/**
 * Where a link leads that the company has written: to a web page, into the app, to a call or an e-mail. Short ones are
 * meant for its `site`. Undefined for one that leads nowhere: nobody is offered that.
 */
export function toldAddress(link: string | undefined, site: string): string | undefined {
  const text = link?.trim();
  if (!text) return undefined;
  if (BEGINS_WITH_HOST.test(text)) return `https://${text}`;
  // "/offers" is a page of the site, wherever that begins; "//shop.example" is another one.
  const address = HAS_SCHEME.test(text) ? text : text.replace(/^\/(?!\/)/, '');
  try {
    const { href } = new URL(address, site);
    return IS_FOLLOWED.test(href) ? href : undefined;
  } catch {
    return undefined;
  }
}
