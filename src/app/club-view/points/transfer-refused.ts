import { notice } from '../../ui-kit/dialog/notice.component';

/** Whatever the reason: the club tells no more of another member. */
export const transferRefused = {
  ...notice({
    selector: 'app-transfer-points-ko',
    icon: 'corvenna-cancel-red-circle',
    heading: 'TRANSFER_POINTS.KO.HEADER',
    texts: ['TRANSFER_POINTS.KO.TEXT1'],
    buttons: [{ text: 'TRANSFER_POINTS.KO.BUTTON', answer: {} }],
  }),
  enableCloseOut: true,
};
