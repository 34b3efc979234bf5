import { notice } from '../../ui-kit/dialog/notice.component';

/** Nothing has come of it when points were to be spent. Answers whether the member tries again. */
export const pointsKept = notice({
  selector: 'app-points-kept',
  icon: 'corvenna-exclamacion',
  heading: 'MY_ACCOUNT.POINTS_KEPT.TITLE',
  texts: ['MY_ACCOUNT.POINTS_KEPT.TEXT'],
  closeAnswer: false,
  buttons: [{ text: 'COMMON.MODALS.ERROR_CODE.RETRY', answer: true }],
});
