import { notice } from '../../ui-kit/dialog/notice.component';
import { PointsPipe } from './points.pipe';

/** The club asks for other points than the member has seen. Answers whether they want it all the same. */
export function pointsPriceChanged(before: number, now: number) {
  const { transform } = new PointsPipe();
  return notice({
    selector: 'app-points-price-changed',
    icon: 'corvenna-coin',
    heading: 'MODAL_CHANGE_PRICE.TITLE',
    texts: ['SHOP.PRICE_CHANGED'],
    values: { before: transform(before), now: transform(now) },
    closeAnswer: false,
    buttons: [{ text: 'SHOP.BUTTON.BUTTON_1', answer: true }],
  });
}
