/*
 * Gives the name to show for a card: its alias, or the translated text of AliasType.personal where
 * the alias is FIRST_CARD_ALIAS.
 */
import { inject, Pipe, type PipeTransform } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { AliasType, FIRST_CARD_ALIAS } from '../../core/quayline/card-kinds';
import type { QuaylineCard } from '../../core/quayline/quayline-card';

export const cardName = ({ alias }: QuaylineCard, translate: TranslateService): string =>
  alias === FIRST_CARD_ALIAS ? translate.instant(AliasType.personal.text) : alias;

/** What its owner calls a card: `{{ card | cardName }}`. */
@Pipe({ name: 'cardName' })
export class CardNamePipe implements PipeTransform {
  private readonly translate = inject(TranslateService);

  /**
   * The pipe is pure, so a changed alias shows only with a new card object.
   */
  transform(card: QuaylineCard): string {
    return cardName(card, this.translate);
  }
}
