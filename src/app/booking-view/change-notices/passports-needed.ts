import { notice } from '../../ui-kit/dialog/notice.component';

const texts = 'COMMON.MODALS.MODAL_PASSPORTS.';

/** A trip is about to move to where, or when, the documents of these travellers aren't good. */
export const passportsNeeded = (names: string) =>
  notice<boolean>({
    selector: 'app-passports-needed',
    icon: 'corvenna-warning',
    heading: `${texts}TITLE`,
    texts: [`${texts}TEXT`, `${texts}ADVICE`],
    values: { names },
    buttons: [{ text: 'COMMON.BUTTONS.CONTINUE', answer: true }],
    closeAnswer: false,
    backAnswer: false,
  });
