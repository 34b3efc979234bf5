import { notice } from '../../../ui-kit/dialog/notice.component';

type DateChangeResult = 'NOT_AVAILABLE' | 'NOT_AVAILABLE_HOUR' | 'PAY' | 'NOT_PAY';

const texts = 'COMMON.MODALS.MODAL_UPDATE_DATE_CONFIRM.';

const resultOf = (typeMessage: DateChangeResult, heading: string, text: string, button: string) =>
  notice<{ readonly typeMessage: DateChangeResult } | ''>({
    selector: 'app-update-date-confirm-modal',
    icon: 'corvenna-boat',
    heading,
    texts: [text],
    buttons: [{ text: button, answer: { typeMessage } }],
    closeAnswer: '',
  });

/** What the company says to new dates. The button takes the way on, the icon leaves all as it is. */
export const dateChangeResults = {
  NOT_AVAILABLE: resultOf('NOT_AVAILABLE', texts + 'TITLE_2', texts + 'MAIN_3', texts + 'BUTTON_2'),
  NOT_AVAILABLE_HOUR: resultOf(
    'NOT_AVAILABLE_HOUR',
    texts + 'TITLE_2',
    texts + 'MAIN_4',
    texts + 'BUTTON_3',
  ),
  PAY: resultOf('PAY', texts + 'TITLE', texts + 'MAIN_2', texts + 'BUTTON'),
  NOT_PAY: resultOf('NOT_PAY', texts + 'TITLE', texts + 'MAIN', texts + 'BUTTON'),
};
