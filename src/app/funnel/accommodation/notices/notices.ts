import type { TripLeg } from '../../../booking/codes/trip-codes';
import { notice } from '../../../ui-kit/dialog/notice.component';

/** The way back would leave before the way out has arrived. */
export const invalidTimeOrder = notice({
  selector: 'app-no-valid-code-modal',
  icon: 'corvenna-warning',
  heading: 'COMMON.MODALS.MODAL_NO_VALID.BODY_NO_VALID_1',
  texts: ['COMMON.MODALS.MODAL_NO_VALID.BODY_NO_VALID_2'],
  buttons: [{ text: 'COMMON.MODALS.MODAL_NO_VALID.ACCEPT', answer: {} }],
  closeAnswer: {},
});

/** Nobody can buy any more what was chosen before: its leg is open again. */
export const soldOut = notice({
  selector: 'app-sold-out',
  icon: 'corvenna-warning',
  heading: 'COMMON.MODALS.MODAL_SOLD_OUT.TITLE',
  texts: ['COMMON.MODALS.MODAL_SOLD_OUT.TEXT'],
  buttons: [{ text: 'COMMON.BUTTONS.UNDERSTAND', answer: {} }],
  closeAnswer: {},
});

/** The hold of one ship is too low for some vehicles. It informs; the traveller may go on. */
export const maximumHeight = notice({
  selector: 'app-maximum-height',
  heading: 'COMMON.MODALS.MODAL_MAXIMUM_HEIGHT.TITLE',
  texts: ['COMMON.MODALS.MODAL_MAXIMUM_HEIGHT.TEXT1'],
  buttons: [{ text: 'COMMON.MODALS.MODAL_MAXIMUM_HEIGHT.BTN', answer: {} }],
  closeAnswer: {},
});

/**
 * One way has an offer, the other none, and the way that was left alone has no other fare: it is chosen
 * anew, if the traveller wants the new crossing.
 */
export const notSoldTogether = (withOffer: TripLeg, chosenAnew: TripLeg) =>
  notice<boolean>({
    selector: 'app-not-sold-together',
    icon: 'corvenna-warning',
    heading: `COMMON.MODALS.MODAL_NEW_PRICE.${withOffer === 'ida' ? 'BODY_GO_1' : 'BODY_LAP_1'}`,
    buttons: [
      {
        text: `COMMON.MODALS.MODAL_NEW_PRICE.${chosenAnew === 'ida' ? 'MODIFY_LAP' : 'MODIFY_GO'}`,
        answer: true,
      },
    ],
    closeAnswer: false,
    backAnswer: false,
  });
