/*
 * Builds the notices that ask before a card is blocked, unblocked or deleted, and the two about an
 * invitation. The first three come from one helper, which completes the translation keys and gives
 * the same set of answers, so whoever shows them can handle them alike. The invitation notices
 * answer with booleans instead.
 */
import { notice, type Notice } from '../../../ui-kit/dialog/notice.component';

/** "no" leaves the card as it is, and its page too. */
type CardAnswer = 'yes' | 'no' | 'stay';

export type CardQuestion = ReturnType<typeof question>;

/**
 * Has to stand above the questions, which call it while the module loads.
 */
const question = (
  told: Pick<Notice<CardAnswer>, 'selector' | 'icon'>,
  texts: readonly [heading: string, ...texts: string[]],
  act: string,
) => {
  // The first key becomes the heading: 'BLOCK_DES_1' gives CARD_QR.MODAL.BLOCK_DES_1, and
  // BLOCK_DES_2 and BLOCK_DES_3 become the texts.
  const [heading, ...rest] = texts.map((text) => `CARD_QR.MODAL.${text}`);
  // Closing answers 'stay' and not 'no', so a caller can tell a dismissed question from a
  // cancelled one.
  return notice<CardAnswer>({
    ...told,
    heading,
    texts: rest,
    buttons: [
      { text: `COMMON.BUTTONS.${act}`, answer: 'yes' },
      { text: 'COMMON.BUTTONS.CANCEL', answer: 'no', look: 'text' },
    ],
    closeAnswer: 'stay',
  });
};

export const blockQuestion = question(
  { selector: 'corvenna-block-card', icon: 'corvenna-lock' },
  ['BLOCK_DES_1', 'BLOCK_DES_2', 'BLOCK_DES_3'],
  'BLOCK_CARD',
);

export const unblockQuestion = question(
  { selector: 'corvenna-block-card', icon: 'corvenna-lock' },
  ['UNBLOCK_DES_1', 'UNBLOCK_DES_2', 'UNBLOCK_DES_3'],
  'UNLOCK_CARD_TEMP',
);

export const deleteQuestion = question(
  { selector: 'corvenna-delete-card', icon: 'corvenna-bash-booking' },
  ['DELETED_DES_1', 'DELETED_DES_2', 'DELETED_DES_3', 'DELETED_DES_4'],
  'DELETED_CARD',
);

/** The address is the one that the card was made for. */
export const invitationQuestion = (email: string) =>
  notice({
    selector: 'corvenna-invitation-manage-email',
    icon: 'corvenna-email',
    heading: 'COMMON.MODALS.MODAL_INVITATION.TITLE',
    texts: ['COMMON.MODALS.MODAL_INVITATION.DESCRIPTION'],
    values: { email },
    buttons: [{ text: 'COMMON.BUTTONS.RESEND_INVITATION', answer: true }],
    closeAnswer: false,
  });

/**
 * The button and closing give the same answer, as there is nothing left to decide.
 */
export const invitationSent = notice({
  selector: 'corvenna-success-invitation',
  icon: 'corvenna-check-circle',
  heading: 'COMMON.MODALS.MODAL_INVITATION.SUCCESS',
  buttons: [{ text: 'COMMON.BUTTONS.CONTINUE', answer: true }],
  closeAnswer: true,
});
