import { RenderPricePipe } from './render-price.pipe';

it.each([
  [12.5, '12,50'],
  [1234.5, '1234,50'],
  [-3, '-3,00'],
  [7.126, '7,13'],
  [undefined, '0,00'],
])('the amount %s is shown as %s', (amount, shown) => {
  expect(new RenderPricePipe().transform(amount)).toBe(shown);
});
