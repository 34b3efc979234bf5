import { isPage, readAppLink } from './app-link';

describe('a link to another app', () => {
  it.each([
    ['bank://pay?id=1', { url: 'bank://pay?id=1' }],
    [
      'intent://pay?id=1&to=a;b#Intent;scheme=bank;package=example.bank;end',
      { url: 'bank://pay?id=1&to=a;b' },
    ],
    [
      'intent://pay#Intent;S.browser_fallback_url=https%3A%2F%2Fbank.example%2Fapp%3Fa%3D1%26b%3D2;scheme=bank;end',
      { url: 'bank://pay', page: 'https://bank.example/app?a=1&b=2' },
    ],
    [
      'intent:pay#Intent;scheme=bank;S.browser_fallback_url=javascript%3Aalert(1);end',
      { url: 'bank:pay' },
    ],
  ])('%s', (link, read) => {
    expect(isPage(link)).toBe(false);
    expect(readAppLink(link)).toEqual(read);
  });
});
