import { notice } from '../../ui-kit/dialog/notice.component';

/** A chosen cabin isn't one with a pet yet. Gives true when the traveller goes on. */
export const petsInCabin = notice({
  selector: 'app-default-modal-icon',
  icon: 'corvenna-info-primary-light',
  heading: 'ACCOMMODATION.PETS_ROOM_WARNING',
  buttons: [{ text: 'COMMON.BUTTONS.UNDERSTAND', answer: true, id: 'close-button' }],
});
