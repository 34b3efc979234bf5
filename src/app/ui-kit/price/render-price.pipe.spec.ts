import { PlainPricePipe } from './plain-price.pipe';
import { RenderPricePipe } from './render-price.pipe';

it.each([
  [12.5, '12,50\u00a0€'],
  [1234.5, '1234,50\u00a0€'],
  [-3, '-3,00\u00a0€'],
  [7.126, '7,13\u00a0€'],
  [undefined, '0,00\u00a0€'],
])('the amount %s is shown as %s', (amount, shown) => {
  expect(new RenderPricePipe().transform(amount)).toBe(shown);
});

it('leaves out cents that there are not, where they are rare', () => {
  const pipe = new PlainPricePipe();
  expect([30, 12.5].map((amount) => pipe.transform(amount))).toEqual(['30\u00a0€', '12,50\u00a0€']);
});
