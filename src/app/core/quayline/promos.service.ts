import { inject, Service } from '@angular/core';
import { concatMap, map, type Observable, of } from 'rxjs';
import { api, CommunicationService } from '../http/communication.service';
import type { QuaylineCard } from './quayline-card';
import { UserCardsService } from './user-cards.service';

/** Client and promotion codes on cards, which are named by their identifiers. */
@Service()
export class PromosService {
  private readonly communication = inject(CommunicationService);
  private readonly cards = inject(UserCardsService);

  /** The code goes as it was typed. Any answer means that it was taken. */
  addPromoCode(promocode: string, quaylineIds: readonly string[]): Observable<unknown> {
    return this.communication.post(
      api`quayline/update-promocode`,
      { promocode, quaylineIds },
      'json or nothing',
    );
  }

  /** Takes off the codes that these cards were seen with, and none that came in their place meanwhile. */
  removePromoCode(seen: readonly QuaylineCard[]): Observable<unknown> {
    return this.cards.getListCardData().pipe(
      map((cards) => seen.filter((card) => cards.some((one) => hasSameCode(one, card)))),
      concatMap((cards) => (cards.length ? this.remove(cards) : of(null))),
    );
  }

  private remove(cards: readonly QuaylineCard[]): Observable<string> {
    const ids = cards.map(({ quaylineId }) => String(quaylineId));
    return this.communication.post(api`quayline/remove-promocode`, ids, 'text');
  }
}

const hasSameCode = (one: QuaylineCard, other: QuaylineCard) =>
  one.quaylineId === other.quaylineId &&
  one.promoCode === other.promoCode &&
  one.promoCodeDate === other.promoCodeDate;
