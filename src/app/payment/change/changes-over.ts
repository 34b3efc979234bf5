import { notice } from '../../ui-kit/dialog/notice.component';

/** The day of the way out has come. Its ship may not have left yet, but from now on the port looks after the trip. */
export const changesOver = notice({
  selector: 'app-changes-over',
  icon: 'corvenna-clock',
  heading: 'COMMON.MODALS.MODAL_CHANGES_OVER.TITLE',
  texts: ['COMMON.MODALS.MODAL_CHANGES_OVER.TEXT'],
  buttons: [{ text: 'COMMON.BUTTONS.UNDERSTAND', answer: {} }],
  closeAnswer: {},
  backAnswer: {},
});
