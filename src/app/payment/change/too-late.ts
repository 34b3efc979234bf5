import { notice } from '../../ui-kit/dialog/notice.component';

const texts = 'COMMON.MODALS.MODAL_TOO_LATE.';

const told = {
  selector: 'app-too-late',
  icon: 'corvenna-clock',
  heading: `${texts}TITLE`,
  texts: [`${texts}TEXT`],
  buttons: [{ text: 'COMMON.BUTTONS.UNDERSTAND', answer: {} }],
  closeAnswer: {},
  backAnswer: {},
} as const;

/** The day has come on which the port takes over. */
export const changesOver = notice(told);

/** So it is, and nothing has been sent. */
export const tooLate = notice({ ...told, texts: [...told.texts, `${texts}NOT_CHARGED`] });
