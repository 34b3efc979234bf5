import { notice } from '../../ui-kit/dialog/notice.component';

/** Nothing has come of it when points were to be spent. The button of the page tries it again. */
export const pointsKept = (name: string) =>
  notice({
    selector: 'app-points-kept',
    icon: 'corvenna-exclamacion',
    heading: 'MY_ACCOUNT.POINTS_KEPT.TITLE',
    texts: [name, 'MY_ACCOUNT.POINTS_KEPT.TEXT'],
    buttons: [{ text: 'COMMON.BUTTONS.UNDERSTAND', answer: {} }],
  });
