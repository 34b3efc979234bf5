import type { IconName } from '../../ui-kit/icon/icon.component';

/** Something that speaks for a card, with a text of its own. */
export interface Advantage {
  /** Keys. */
  readonly title: string;
  readonly text: string;
  /** Else a check mark. */
  readonly icon?: IconName;
}

const told = (key: string): Advantage => ({ title: key, text: `${key}_DESCRIPTION` });

export const ownCardAdvantages: readonly Advantage[] = [
  told('ADVANTAGE.EMBARK'),
  told('ADVANTAGE.CHARGE_UPON_BOARDING'),
  told('ADVANTAGE.CREATE_CARD_FOR_OTHER_ADULT'),
  told('ADVANTAGE.VALIDATE_YOU_HOME'),
];

export const otherCardAdvantages: readonly Advantage[] = [
  told('INFO_CARDS.FOR_CHILDS'),
  told('INFO_CARDS.FOR_ADULTS'),
  told('INFO_CARDS.OTHER_FOR_MY'),
];

export const vehicleCardAdvantages: readonly Advantage[] = [
  { ...told('INFO_CARDS.FOR_VEHICLE'), icon: 'corvenna-car' },
];
