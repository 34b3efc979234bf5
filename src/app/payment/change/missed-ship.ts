import { notice } from '../../ui-kit/dialog/notice.component';

/** Nothing has been sent: a crossing that was to be bought has left. */
export const missedShip = notice({
  selector: 'app-missed-ship',
  icon: 'corvenna-clock',
  heading: 'COMMON.MODALS.MODAL_MISSED_SHIP.TITLE',
  texts: ['COMMON.MODALS.MODAL_MISSED_SHIP.TEXT'],
  buttons: [{ text: 'COMMON.BUTTONS.UNDERSTAND', answer: {} }],
  closeAnswer: {},
  backAnswer: {},
});
