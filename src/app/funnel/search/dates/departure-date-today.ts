import { notice } from '../../../ui-kit/dialog/notice.component';

/** Reminds who leaves today to be at the gate in time. */
export const departureDateToday = notice({
  selector: 'app-departure-date-today',
  icon: 'corvenna-info',
  heading: 'COMMON.MODALS.MODAL_DEPARTURE_DATE_TODAY.TITLE',
  texts: ['COMMON.MODALS.MODAL_DEPARTURE_DATE_TODAY.TEXT1'],
  buttons: [{ text: 'COMMON.MODALS.MODAL_DEPARTURE_DATE_TODAY.BTN', answer: {} }],
  closeAnswer: {},
});
