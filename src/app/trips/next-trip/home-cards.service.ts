import { computed, inject, Injectable } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { map, timer } from 'rxjs';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { MemberCardsService } from '../../core/quayline/member-cards.service';
import { StorageService } from '../../core/storage/storage.service';
import { InvitedCardService } from './invited-card.service';

/** Milliseconds that the page waits for the card service, and the cards for the trips above them. */
const PATIENCE = 4000;

/**
 * What the home page says of the card service: the way to the member's cards, or what a card is good
 * for. Islanders and who is invited read that above the company's news, all others at the page's foot.
 */
@Injectable()
export class HomeCardsService {
  private readonly cards = inject(MemberCardsService);
  private readonly members = inject(UserDataPersService);
  private readonly invitedCard = inject(InvitedCardService);

  private readonly flags = toSignal(inject(StorageService).getActivatedQuayline());
  /** Whoever boards with a card waits for nothing else any more. */
  readonly isLate = toSignal(timer(PATIENCE).pipe(map(() => true)));
  /** What follows on the page isn't pushed away under the finger. */
  readonly isKnown = computed(() => {
    if (!this.members.isSignedIn() || this.isLate()) return true;
    if (!this.cards.isOpen()) return !!this.flags();
    return (!!this.cards.cards() || this.cards.hasFailed()) && !this.invitedCard.isLookedUp();
  });

  /** Who has sent the member a card, once it is known to be for them. */
  readonly inviter = this.invitedCard.inviter;

  readonly banner = computed(() => {
    if (!this.cards.cards()) return undefined;
    if (this.cards.hasCard()) return 'cards';
    // It would lead whoever is invited to a card of their own.
    if (this.invitedCard.isLookedUp()) return undefined;
    return this.inviter() || this.isIslander() ? 'invitation' : 'invitation below';
  });
  private readonly isIslander = computed(() => {
    const { residencia, rutaFavorita } = this.members.member().userData;
    return ['1', '2'].includes(residencia) || /FOR|IBZ/.test(rutaFavorita.puertos);
  });
}
