import { HttpErrorResponse } from '@angular/common/http';
import { computed, effect, inject, Service, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { catchError, finalize, type Observable, Subject } from 'rxjs';
import { RecordGone } from '../errors/record-gone';
import { memberAnswer } from '../member/member-answer';
import { UserDataPersService } from '../member/user-data-pers.service';
import { StorageService } from '../storage/storage.service';
import type { QuaylineCard } from './quayline-card';
import { UserCardsService } from './user-cards.service';

/**
 * The member's cards, asked for as soon as somebody wants them and the card service is open to the
 * member. Who has seen them before has their codes also where a quay has no network.
 */
@Service()
export class MemberCardsService {
  private readonly clients = inject(UserCardsService);
  private readonly members = inject(UserDataPersService);
  private readonly flags = toSignal(inject(StorageService).getActivatedQuayline());
  private readonly answer = memberAnswer(
    'the Quayline cards',
    () => this.clients.getListCardData(),
    { isForBoarding: true },
  );

  /** Null as long as nobody knows them. */
  readonly cards = this.answer.value;
  readonly isLoading = this.answer.isLoading;
  readonly hasFailed = this.answer.hasFailed;
  /** One that has been accepted, whoever boards with it. */
  readonly hasCard = computed(() => this.cards()?.some(({ enabled }) => enabled) === true);

  readonly isOpen = computed(
    () => this.members.isSignedIn() && this.flags()?.quaylineActive === true,
  );
  private readonly owner = computed(() => this.isOpen() && this.members.member().customerId);

  private readonly gone = new Subject<number>();
  /** A card that somebody wanted to change, and that was removed meanwhile. */
  readonly gone$ = this.gone.asObservable();

  constructor() {
    effect(() => {
      if (this.owner()) untracked(() => this.answer.refresh());
    });
  }

  /** For a page that wants them as they are now. Those that nobody knows yet are on their way. */
  refresh(): void {
    if (this.cards() || this.hasFailed()) this.answer.refresh();
  }

  /** For whatever changes them. Also after a failure: it may be the answer alone that was lost. */
  changing<T>(change$: Observable<T>): Observable<T> {
    return change$.pipe(finalize(() => this.refresh()));
  }

  /**
   * Read right before it is changed, since a save sends all of it: who pays for a card and who boards with it both
   * change it, and each may have two phones.
   */
  current({ quaylineId }: Pick<QuaylineCard, 'quaylineId'>): Observable<QuaylineCard> {
    return this.clients.getCardById(quaylineId).pipe(
      catchError((error: unknown) => {
        if (!(error instanceof HttpErrorResponse) || error.status !== 404) throw error;
        this.refresh();
        this.gone.next(quaylineId);
        throw new RecordGone();
      }),
    );
  }
}
