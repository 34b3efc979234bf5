import { notice } from '../../../ui-kit/dialog/notice.component';
import type { MovedTrip, Unavailable } from './moved-trip.service';

type DateChangeResult = 'NOT_AVAILABLE' | 'NOT_AVAILABLE_HOUR' | 'PAY' | 'NOT_PAY';

const texts = 'COMMON.MODALS.MODAL_UPDATE_DATE_CONFIRM.';
const lostOffers = {
  ida: 'COMMON.MODALS.MODAL_NEW_PRICE.BODY_GO_1',
  vuelta: 'COMMON.MODALS.MODAL_NEW_PRICE.BODY_LAP_1',
};

const resultOf = (
  typeMessage: DateChangeResult,
  heading: string,
  told: readonly string[],
  button: string,
  lostOffer?: string,
) =>
  notice<{ readonly typeMessage: DateChangeResult } | ''>({
    selector: 'app-update-date-confirm-modal',
    icon: 'corvenna-boat',
    heading: texts + heading,
    texts: [...told.map((text) => texts + text), ...(lostOffer ? [lostOffer] : [])],
    buttons: [{ text: texts + button, answer: { typeMessage } }],
    closeAnswer: '',
  });

/** What the company says to new dates. The button takes the way on, the icon leaves all as it is. */
export function dateChangeResult(found: MovedTrip | Unavailable) {
  if (found === 'NOT_AVAILABLE') return resultOf(found, 'TITLE_2', ['MAIN_3'], 'BUTTON_2');
  if (found === 'NOT_AVAILABLE_HOUR') return resultOf(found, 'TITLE_2', ['MAIN_4'], 'BUTTON_3');
  const { price, isCheaper, withoutOffer } = found;
  const lost = withoutOffer && lostOffers[withoutOffer];
  return price > 0
    ? resultOf('PAY', 'TITLE', ['MAIN_2'], 'BUTTON', lost)
    : resultOf('NOT_PAY', 'TITLE', isCheaper ? ['MAIN', 'CHEAPER'] : ['MAIN'], 'BUTTON', lost);
}
