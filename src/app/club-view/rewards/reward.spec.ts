/*
 * Checks shop order and the struck-through price on small made-up products.
 */
import type { RewardProduct } from '../../core/club/rewards';
import { inShopOrder, otherPointsOf } from './reward';

interface Case {
  readonly name?: string;
  readonly points?: number;
  readonly other?: number | null;
  readonly recommended?: boolean | null;
}

/**
 * A case without points keeps only the entry of unit 12, whose quantity of 1 must not be taken for
 * a price.
 */
const aProduct = ({ name = '', points, other, recommended }: Case) =>
  ({
    what_cd: name,
    jwhat: {
      recommended,
      payments: {
        loyalty_units: [
          { loyalty_unit_id: 12, loyalty_unit_quantity: 1 },
          ...(points === undefined
            ? []
            : [
                {
                  loyalty_unit_id: 13,
                  loyalty_unit_quantity: points,
                  loyalty_unit_quantity_min: other,
                },
              ]),
        ],
      },
    },
  }) as unknown as RewardProduct;

it('offers what is recommended first, then what costs least, and only what points buy', () => {
  const products = [
    { name: 'dear', points: 500, recommended: false },
    { name: 'one of 300', points: 300, recommended: true },
    { name: 'other of 300', points: 300, recommended: true },
    { name: 'best', points: 100, recommended: true },
    { name: 'cheap', points: 50, recommended: null },
    { name: 'without a price', recommended: true },
    { name: 'below nothing', points: -1, recommended: true },
    { name: 'not to be listed', points: 10 },
  ].map(aProduct);
  // The two of 300 keep their given order because sorting is stable. A null recommendation counts
  // like false, so 50 comes before 500, while an undefined one drops the product even though it
  // has a price.
  expect(inShopOrder(products).map(({ what_cd }) => what_cd)).toEqual([
    ...['best', 'one of 300', 'other of 300'],
    ...['cheap', 'dear'],
  ]);
});

it.each([
  [500, 500],
  [400, undefined],
  [null, undefined],
  [undefined, undefined],
])('strikes out another price %s of a product for 400 as %s', (other, shown) => {
  // Another price equal to the 400 isn't worth striking out, and null has to come back as
  // undefined.
  expect(otherPointsOf(aProduct({ points: 400, other }))).toBe(shown);
});
