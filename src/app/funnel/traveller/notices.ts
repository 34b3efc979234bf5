import { notice } from '../../ui-kit/dialog/notice.component';

const understood = { text: 'COMMON.BUTTONS.UNDERSTAND', answer: {} };

/** A crossing that was chosen can't be had at the fares that were asked for. */
export const notSoldSo = notice({
  selector: 'app-not-sold-so',
  icon: 'corvenna-warning',
  heading: 'CHECKOUT.PASSENGER.TEXTS.TEXT_27',
  buttons: [understood],
});

/** Shared cabins are for men or for women. */
export const sharedCabin = notice({
  selector: 'app-shared-cabin',
  icon: 'corvenna-bed',
  heading: 'CHECKOUT.PASSENGER.TEXTS.TEXT_17',
  buttons: [understood],
});
