import { computed, ErrorHandler, inject, Service, signal } from '@angular/core';
import { rxResource, toSignal } from '@angular/core/rxjs-interop';
import { map, type Observable, tap } from 'rxjs';
import { RecordGone } from '../../core/errors/record-gone';
import { type DeepLinkData, DeepLinkService } from '../../core/links/deep-link.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { MemberCardsService } from '../../core/quayline/member-cards.service';
import type { QuaylineCard } from '../../core/quayline/quayline-card';
import { StorageService } from '../../core/storage/storage.service';
import { StringUtils } from '../../core/utilities/string-utils';
import { isSameDocument } from '../../core/validators/spanish-documents';

/** The card that another member has made for this one, by the link in the e-mail that told them so. */
@Service()
export class InvitedCardService {
  private readonly links = inject(DeepLinkService);
  private readonly storage = inject(StorageService);
  private readonly cards = inject(MemberCardsService);
  private readonly members = inject(UserDataPersService);
  private readonly errors = inject(ErrorHandler);

  private readonly link = toSignal(this.links.deepLinkDataAsync);
  /** A guest's link waits until they have signed in. */
  private readonly invitation = computed(() =>
    this.cards.isOpen() && this.link()?.['invitation'] ? this.link() : undefined,
  );
  private readonly lookup = rxResource({
    params: this.invitation,
    stream: ({ params }) => this.lookUp(params),
  });
  /** Nobody is invited to what they have accepted, whatever was known before. */
  private readonly card = computed(() => {
    const card = this.lookup.hasValue() ? this.lookup.value() : null;
    const isAccepted = this.cards
      .cards()
      ?.some(({ quaylineId, enabled }) => enabled && quaylineId === card?.quaylineId);
    return isAccepted ? null : card;
  });

  /** For the first time: it is not known yet whether the member is invited. */
  readonly isLookedUp = computed(() => this.lookup.status() === 'loading');
  /** Who has sent the card. Empty without one. */
  readonly inviter = computed(() => StringUtils.personName(this.card()?.blockedUser ?? ''));

  private heardOf: DeepLinkData | undefined;
  private readonly followed = signal<DeepLinkData | undefined>(undefined);
  private readonly shown = signal<DeepLinkData | undefined>(undefined);
  /** Whoever has a card needs to tell nothing more to accept another one: the link leads there, once. */
  readonly isToBeOpened = computed(
    () => !!this.card() && this.cards.hasCard() && this.followed() !== this.link(),
  );
  /** All others are led to the invitation on the home page, once. */
  readonly isToBeShown = computed(
    () => !!this.card() && !this.cards.hasCard() && this.shown() !== this.link(),
  );

  markAsOpened(): void {
    this.followed.set(this.link());
  }

  markAsShown(): void {
    this.shown.set(this.link());
  }

  /** For a page that has come into sight again: whoever has sent the card may have removed it. */
  refresh(): void {
    this.lookup.reload();
  }

  private lookUp(link: DeepLinkData): Observable<QuaylineCard | null> {
    return this.cards.current({ quaylineId: Number(link['invitation']) }).pipe(
      map((card) => (this.isForMember(card) ? card : null)),
      tap({
        next: (card) => {
          this.heardOf = link;
          if (card) this.storage.setDataInvitationCard(card);
          else this.forget();
        },
        error: (error: unknown) => {
          if (error instanceof RecordGone) this.forget();
          // Each further visit asks again, and nobody wants to hear of it each time.
          if (this.heardOf !== link) this.errors.handleError(error);
          this.heardOf = link;
        },
      }),
    );
  }

  private forget(): void {
    this.storage.setDataInvitationCard(null);
    this.links.resetDeepLinkData();
    // It may be theirs already, and only the answer that said so was lost.
    this.cards.refresh();
  }

  private isForMember({ enabled, documentNumber }: QuaylineCard): boolean {
    return !enabled && isSameDocument(documentNumber, this.members.userData.userData.numDoc);
  }
}
