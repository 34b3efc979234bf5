import { notice } from '../../ui-kit/dialog/notice.component';

const understood = { text: 'COMMON.BUTTONS.UNDERSTAND', answer: {} };

/** A crossing that was chosen can't be had at the fares that were asked for. */
export const notSoldSo = notice({
  selector: 'app-not-sold-so',
  icon: 'corvenna-warning',
  heading: 'CHECKOUT.PASSENGER.TEXTS.TEXT_27',
  buttons: [understood],
});

/** Whom the club doesn't take. */
export const mustBeOfAge = notice({
  selector: 'app-must-be-of-age',
  icon: 'corvenna-exclamacion',
  heading: 'SIGNUP.MUST',
  buttons: [understood],
});

/** The club can't be reached: the trip is booked all the same. */
export const withoutMembership = notice({
  selector: 'app-without-membership',
  icon: 'corvenna-warning',
  heading: 'CHECKOUT.PASSENGER.TEXTS.TEXT_28',
  buttons: [understood],
});

/** What it means to keep a traveller as a companion. */
export const movingLess = notice({
  selector: 'corvenna-moving-less-modal',
  heading: 'CHECKOUT.PASSENGER.MODAL.ADD_PASSENGER',
  texts: ['CHECKOUT.PASSENGER.MODAL.MOVING_LESS'],
  buttons: [understood],
  closeAnswer: {},
});

/** Shared cabins are for men or for women. */
export const sharedCabin = notice({
  selector: 'app-shared-cabin',
  icon: 'corvenna-bed',
  heading: 'CHECKOUT.PASSENGER.TEXTS.TEXT_17',
  buttons: [understood],
});
