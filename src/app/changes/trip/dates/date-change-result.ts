import { notice } from '../../../ui-kit/dialog/notice.component';

type DateChangeResult = 'NOT_AVAILABLE' | 'NOT_AVAILABLE_HOUR' | 'PAY' | 'NOT_PAY';

const texts = 'COMMON.MODALS.MODAL_UPDATE_DATE_CONFIRM.';

const resultOf = (
  typeMessage: DateChangeResult,
  heading: string,
  told: readonly string[],
  button: string,
) =>
  notice<{ readonly typeMessage: DateChangeResult } | ''>({
    selector: 'app-update-date-confirm-modal',
    icon: 'corvenna-boat',
    heading: texts + heading,
    texts: told.map((text) => texts + text),
    buttons: [{ text: texts + button, answer: { typeMessage } }],
    closeAnswer: '',
  });

/** What the company says to new dates. The button takes the way on, the icon leaves all as it is. */
export const dateChangeResults = {
  NOT_AVAILABLE: resultOf('NOT_AVAILABLE', 'TITLE_2', ['MAIN_3'], 'BUTTON_2'),
  NOT_AVAILABLE_HOUR: resultOf('NOT_AVAILABLE_HOUR', 'TITLE_2', ['MAIN_4'], 'BUTTON_3'),
  PAY: resultOf('PAY', 'TITLE', ['MAIN_2'], 'BUTTON'),
  NOT_PAY: resultOf('NOT_PAY', 'TITLE', ['MAIN'], 'BUTTON'),
  CHEAPER: resultOf('NOT_PAY', 'TITLE', ['MAIN', 'CHEAPER'], 'BUTTON'),
};
