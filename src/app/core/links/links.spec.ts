import { outsideAddress } from './outside-address';

it.each([
  ['https://shop.example/a?b=http', 'https://shop.example/a?b=http'],
  ['shop.example/offers?from=http', 'https://shop.example/offers?from=http'],
  ['shop.example:8080', 'https://shop.example:8080'],
  ['javascript:open("http://x")', undefined],
  ['intent://http', undefined],
  [' ', undefined],
  [undefined, undefined],
])('a server that names %s leads to %s', (named, address) => {
  expect(outsideAddress(named)).toBe(address);
});
