import type { HttpErrorResponse } from '@angular/common/http';
import { computed, ErrorHandler, inject, Injectable, signal } from '@angular/core';
import { takeUntilDestroyed, toObservable, toSignal } from '@angular/core/rxjs-interop';
import { catchError, EMPTY, map, type Observable, switchMap, tap, timer } from 'rxjs';
import { DeepLinkService } from '../../core/links/deep-link.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { MemberCardsService } from '../../core/quayline/member-cards.service';
import type { QuaylineCard } from '../../core/quayline/quayline-card';
import { UserCardsService } from '../../core/quayline/user-cards.service';
import { StorageService } from '../../core/storage/storage.service';
import { StringUtils } from '../../core/utilities/string-utils';

/** Milliseconds that the page waits for the card service before it shows what follows. */
const PATIENCE = 4000;

/**
 * What the home page says of the card service: the way to the member's cards, or what a card is good
 * for. Islanders and who is invited read that above the company's news, all others at the page's foot.
 */
@Injectable()
export class HomeCardsService {
  private readonly links = inject(DeepLinkService);
  private readonly storage = inject(StorageService);
  private readonly cards = inject(MemberCardsService);
  private readonly userCards = inject(UserCardsService);
  private readonly errors = inject(ErrorHandler);
  private readonly members = inject(UserDataPersService);

  private readonly flags = toSignal(this.storage.getActivatedQuayline());
  private readonly isLate = toSignal(timer(PATIENCE).pipe(map(() => true)));
  /** What follows on the page isn't pushed away under the finger. */
  readonly isKnown = computed(() => {
    if (!this.members.isSignedIn() || this.isLate()) return true;
    if (!this.cards.isOpen()) return !!this.flags();
    return !!this.cards.cards() || this.cards.hasFailed();
  });

  private readonly sender = signal('');
  /** Who has sent the member a card, once it is known to be for them. */
  readonly inviter = this.sender.asReadonly();

  readonly banner = computed(() => {
    if (!this.cards.cards()) return undefined;
    if (this.cards.hasCard()) return 'cards';
    return this.inviter() || this.isIslander() ? 'invitation' : 'invitation below';
  });
  private readonly isIslander = computed(() => {
    const { residencia, rutaFavorita } = this.members.member().userData;
    return ['1', '2'].includes(residencia) || /FOR|IBZ/.test(rutaFavorita.puertos);
  });

  constructor() {
    const link = toSignal(this.links.deepLinkDataAsync);
    // A guest's link waits until they have signed in.
    toObservable(computed(() => (this.cards.isOpen() ? link()?.['invitation'] : undefined)))
      .pipe(
        tap(() => this.sender.set('')),
        switchMap((id) => (id ? this.lookUp(id) : EMPTY)),
        takeUntilDestroyed(),
      )
      .subscribe((card) => this.takeInvitation(card));
  }

  private lookUp(id: string): Observable<QuaylineCard> {
    return this.userCards.getCardById(Number(id)).pipe(
      catchError((error: HttpErrorResponse) => {
        // Whoever has sent the card has removed it since.
        if (error.status === 404) this.links.resetDeepLinkData();
        this.errors.handleError(error);
        return EMPTY;
      }),
    );
  }

  private takeInvitation(card: QuaylineCard): void {
    if (card.enabled || card.documentNumber !== this.members.userData.userData.numDoc) {
      this.links.resetDeepLinkData();
      return;
    }
    this.storage.setDataInvitationCard(card);
    this.sender.set(StringUtils.fromCapitals(card.blockedUser));
  }
}
