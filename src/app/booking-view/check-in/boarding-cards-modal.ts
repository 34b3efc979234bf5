import { notice } from '../../ui-kit/dialog/notice.component';

/** Stands where the state of each leg's check-in will be told. */
export const boardingCardsModal = notice({
  selector: 'corvenna-boarding-cards-modal',
  heading: 'UNBUILT.TITLE',
  texts: ['UNBUILT.TEXT'],
  buttons: [{ text: 'COMMON.BUTTONS.UNDERSTAND', answer: null }],
  closeAnswer: null,
});
