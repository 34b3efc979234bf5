/*
 * Puts a question in a modal before a card is blocked, unblocked or removed, and subscribes to the
 * change only on the answer 'yes'. The change is built as an observable first and handed to ask,
 * which emits when the matter is settled and stays silent on 'stay'. Callers must subscribe, or
 * the change is not run. The reminder to an invited person subscribes by itself and confirms in a
 * second modal.
 */
import { inject, Service } from '@angular/core';
import { filter, map, type Observable, of, switchMap } from 'rxjs';
import { UserDataPersService } from '../../../core/member/user-data-pers.service';
import { LoadingService } from '../../../core/messages/loading.service';
import { MemberCardsService } from '../../../core/quayline/member-cards.service';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import { UserCardsService } from '../../../core/quayline/user-cards.service';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { CardLimitService } from '../card-limit.service';
import {
  blockQuestion,
  type CardQuestion,
  deleteQuestion,
  invitationQuestion,
  invitationSent,
  unblockQuestion,
} from './card-questions';

/**
 * Asks whether a card is to be blocked, used again or deleted, and does it. Each tells when the member is
 * done with the card, whatever they have decided.
 */
@Service()
export class CardStandingService {
  private readonly userCards = inject(UserCardsService);
  private readonly memberCards = inject(MemberCardsService);
  private readonly limit = inject(CardLimitService);
  private readonly modals = inject(ModalService);
  private readonly loading = inject(LoadingService);
  private readonly member = inject(UserDataPersService).member;

  block(card: QuaylineCard): Observable<void> {
    const { nombre } = this.member().userData;
    return this.ask(blockQuestion, this.setBlocker(card, nombre));
  }

  /** As far as the member may have one more active card. */
  unblock(card: QuaylineCard): Observable<void> {
    // Without room nothing is emitted, so the question isn't asked and a caller that leaves its
    // page on an emission stays where it is.
    return this.limit.hasRoom().pipe(
      filter(Boolean),
      switchMap(() => this.ask(unblockQuestion, this.setBlocker(card, ''))),
    );
  }

  remove(card: QuaylineCard): Observable<void> {
    // The removal is given what current emits for the card, not the object the caller holds.
    // setBlocker goes the same way.
    const removed$ = this.memberCards
      .current(card)
      .pipe(switchMap((current) => this.userCards.removeCard(current)));
    return this.ask(deleteQuestion, removed$);
  }

  /** Reminds whoever is invited to a card. */
  inviteAgain(card: QuaylineCard): void {
    this.modals
      .show('white', invitationQuestion(card.inviteMail))
      .pipe(
        filter(Boolean),
        switchMap(() => this.loading.during(this.userCards.reSendInvitation(card))),
      )
      .subscribe(() => this.modals.show('white', invitationSent));
  }

  private setBlocker(card: QuaylineCard, name: string): Observable<unknown> {
    return this.memberCards
      .current(card)
      .pipe(switchMap((current) => this.userCards.blockCard(current, name)));
  }

  private ask(question: CardQuestion, change$: Observable<unknown>): Observable<void> {
    // Prepared before the question but subscribed to only on 'yes'. An answer such as 'no' passes
    // the filter, becomes of(null) and still emits, while 'stay' is dropped.
    const changed$ = this.loading.during(this.memberCards.changing(change$));
    return this.modals.show('white', question).pipe(
      filter((answer) => answer !== 'stay'),
      switchMap((answer) => (answer === 'yes' ? changed$ : of(null))),
      map(() => undefined),
    );
  }
}
