import { daysLeft } from '../../club-view/challenges/challenge';
import type { LoyaltyCommunication } from '../../core/club/communication';
import { inLanguage } from '../../core/club/texts';

/** What is shown of an offer. Texts are markup of the club. */
export interface ClubOfferItem {
  readonly title: string;
  readonly imageSrc: string;
  /** Whole days that are left. */
  readonly nDays: number;
  readonly description: string;
}

/** What the club hasn't written in the traveller's language is shown in Spanish. */
export function clubOfferItem(offer: LoyaltyCommunication, language: string): ClubOfferItem {
  const { item_ld, images, instructions } = offer.content;
  const textIn = (one: string) => {
    const found = inLanguage(instructions, one);
    return found?.mobile || found?.web;
  };
  return {
    title: inLanguage(item_ld, language, 'es') ?? '',
    imageSrc: inLanguage(images?.web, language, 'es')?.[0]?.url ?? '',
    nDays: daysLeft(offer),
    description: textIn(language) ?? textIn('es') ?? '',
  };
}
