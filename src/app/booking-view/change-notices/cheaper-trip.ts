import { notice } from '../../ui-kit/dialog/notice.component';

const texts = 'COMMON.MODALS.MODAL_UPDATE_DATE_CONFIRM.';

/** A trip is about to cost less than what was paid for it. */
export const cheaperTrip = notice<boolean>({
  selector: 'app-cheaper-trip',
  icon: 'corvenna-boat',
  heading: `${texts}TITLE`,
  texts: [`${texts}CHEAPER`],
  buttons: [{ text: `${texts}BUTTON`, answer: true }],
  closeAnswer: false,
  backAnswer: false,
});
