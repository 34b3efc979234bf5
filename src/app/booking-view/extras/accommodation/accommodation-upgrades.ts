import { ExtraServiceClass } from '../../../booking/codes/extra-codes';

export interface AccommodationUpgrade {
  readonly clase: ExtraServiceClass;
  /** Keys under `IMPROVE_EXPERIENCE.ACCOMMODATIONS.` */
  readonly text: string;
  readonly slogan: string;
  readonly button: string;
  /** Everybody sits down; the section by the window and the cot are sold once. */
  readonly forEachTraveller: boolean;
}

const window = { slogan: 'TEXTS.TEXT_1', button: 'BUTTONS.BUTTON_1' };

/** Others have no texts and aren't offered. */
export const accommodationUpgrades: readonly AccommodationUpgrade[] = [
  { ...window, clase: ExtraServiceClass.ves, text: 'TEXTS.TEXT_6', forEachTraveller: false },
  { ...window, clase: ExtraServiceClass.vev, text: 'TEXTS.TEXT_7', forEachTraveller: true },
  { ...window, clase: ExtraServiceClass.ven, text: 'TEXTS.TEXT_8', forEachTraveller: true },
  {
    clase: ExtraServiceClass.scuna,
    text: 'TEXTS.TEXT_9',
    slogan: 'TEXTS.TEXT_10',
    button: 'BUTTONS.BUTTON_4',
    forEachTraveller: false,
  },
];
