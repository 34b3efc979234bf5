/*
 * Runs links as the company may write them through the function that completes or refuses them.
 */
import { toldAddress } from './told-address';

const site = 'https://www.corvenna.example/';

it.each([
  ['https://shop.example/a?b=http', 'https://shop.example/a?b=http'],
  ['shop.example/offers?from=http', 'https://shop.example/offers?from=http'],
  ['shop.example:8080', 'https://shop.example:8080'],
  ['www.corvenna.example/terms.pdf', 'https://www.corvenna.example/terms.pdf'],
  ['//shop.example/offers', 'https://shop.example/offers'],
  ['/tabs/shop', `${site}tabs/shop`],
  ['es/ofertas?origen=app', `${site}es/ofertas?origen=app`],
  ['terms.pdf', `${site}terms.pdf`],
  ['corvenna://trayecto/DEN-IBZ', 'corvenna://trayecto/DEN-IBZ'],
  ['tel:900100200', 'tel:900100200'],
  ['mailto:help@corvenna.example', 'mailto:help@corvenna.example'],
  ['javascript:open("http://x")', undefined],
  ['intent://http', undefined],
  ['http://', undefined],
  [' ', undefined],
  [undefined, undefined],
])('a link of the company to %s leads to %s', (link, address) => {
  expect(toldAddress(link, site)).toBe(address);
});
