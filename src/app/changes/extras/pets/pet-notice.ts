import { notice } from '../../../ui-kit/dialog/notice.component';

/** Tells one thing, by the key of its text. */
export const petNotice = (heading: string, ...texts: readonly string[]) =>
  notice({
    selector: 'app-pet-notice',
    icon: 'corvenna-info-primary-light',
    heading,
    texts,
    buttons: [{ text: 'COMMON.BUTTONS.OK', answer: {} }],
    closeAnswer: {},
  });
