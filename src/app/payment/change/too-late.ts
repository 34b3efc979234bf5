import { notice } from '../../ui-kit/dialog/notice.component';

/** Nothing has been sent: the day has come on which the port takes over. */
export const tooLate = notice({
  selector: 'app-too-late',
  icon: 'corvenna-clock',
  heading: 'COMMON.MODALS.MODAL_TOO_LATE.TITLE',
  texts: ['COMMON.MODALS.MODAL_TOO_LATE.TEXT'],
  buttons: [{ text: 'COMMON.BUTTONS.UNDERSTAND', answer: {} }],
  closeAnswer: {},
  backAnswer: {},
});
