import { notice } from '../../ui-kit/dialog/notice.component';

/** Nothing has been sent: the booking already is as it was to be. */
export const nothingChanged = notice({
  selector: 'app-nothing-changed',
  icon: 'corvenna-info',
  heading: 'COMMON.MODALS.MODAL_NOTHING_CHANGED.TITLE',
  texts: ['COMMON.MODALS.MODAL_NOTHING_CHANGED.TEXT'],
  buttons: [{ text: 'COMMON.BUTTONS.UNDERSTAND', answer: {} }],
  closeAnswer: {},
  backAnswer: {},
});
