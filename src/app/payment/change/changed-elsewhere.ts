import { notice } from '../../ui-kit/dialog/notice.component';

/** Nothing has been saved: somebody else has changed the same of the booking meanwhile. */
export const changedElsewhere = notice({
  selector: 'app-changed-elsewhere',
  icon: 'corvenna-info',
  heading: 'RESERVATION_DATA.TEXTS.TEXT_17',
  buttons: [{ text: 'COMMON.BUTTONS.UNDERSTAND', answer: {} }],
  backAnswer: {},
});
