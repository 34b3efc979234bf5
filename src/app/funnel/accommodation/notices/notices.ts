import { notice } from '../../../ui-kit/dialog/notice.component';

/** The way back would leave before the way out has arrived. */
export const invalidTimeOrder = notice({
  selector: 'app-no-valid-code-modal',
  icon: 'corvenna-warning',
  heading: 'COMMON.MODALS.MODAL_NO_VALID.BODY_NO_VALID_1',
  texts: ['COMMON.MODALS.MODAL_NO_VALID.BODY_NO_VALID_2'],
  buttons: [{ text: 'COMMON.MODALS.MODAL_NO_VALID.ACCEPT', answer: {} }],
  closeAnswer: {},
});

/** The hold of one ship is too low for some vehicles. It informs; the traveller may go on. */
export const maximumHeight = notice({
  selector: 'app-maximum-height',
  heading: 'COMMON.MODALS.MODAL_MAXIMUM_HEIGHT.TITLE',
  texts: ['COMMON.MODALS.MODAL_MAXIMUM_HEIGHT.TEXT1'],
  buttons: [{ text: 'COMMON.MODALS.MODAL_MAXIMUM_HEIGHT.BTN', answer: {} }],
  closeAnswer: {},
});
