import { cleanHtml } from './clean-html';

describe('markup of the company', () => {
  it.each([
    ['keeps how a text looks', '<b style="color: red;">Ana</b>', '<b style="color: red;">Ana</b>'],
    ['loses scripts', '<p>1<script>alert(1)</script></p>', '<p>1</p>'],
    ['loses handlers', '<img src="a.png" onerror="alert(1)">', '<img src="a.png">'],
    ['loses addresses that run a script', '<a href="javascript:alert(1)">1</a>', '<a>1</a>'],
    ['leads into the app', '<a href="corvenna://shop">1</a>', '<a href="corvenna://shop">1</a>'],
    [
      "can't lie over the screen",
      '<div style="position: fixed; inset: 0px; font-weight: 700;">1</div>',
      '<div style="font-weight: 700;">1</div>',
    ],
  ])('%s', (_behaviour, html, shown) => {
    expect(cleanHtml(html)).toBe(shown);
  });
});
