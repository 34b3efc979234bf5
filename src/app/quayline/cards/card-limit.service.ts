/*
 * Decides whether a member may have one more active card, by counting the active ones against
 * quaylineMaxQRs from the flags. Each subscription to hasRoom asks for the cards and shows a
 * notice if the limit is reached.
 */
import { inject, Service } from '@angular/core';
import { filter, map, type Observable, switchMap, take, tap } from 'rxjs';
import { LoadingService } from '../../core/messages/loading.service';
import { UserCardsService } from '../../core/quayline/user-cards.service';
import { StorageService } from '../../core/storage/storage.service';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { notice } from '../../ui-kit/dialog/notice.component';
import { isActiveCard } from './card-groups';

/**
 * Has no buttons, so it can only be closed, which answers null.
 */
const maximumCards = notice({
  selector: 'app-maximum-cards',
  icon: 'corvenna-warning',
  heading: 'QUAYLINE_MAX_QRS.TITLE',
  texts: ['QUAYLINE_MAX_QRS.INFO'],
  buttons: [],
  closeAnswer: null,
});

/** Members may have so many active cards, of whatever kind. */
@Service()
export class CardLimitService {
  private readonly storage = inject(StorageService);
  private readonly cards = inject(UserCardsService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalService);

  /** Whether one more card may be active. Tells the member when none may. */
  hasRoom(): Observable<boolean> {
    // Waits for flags that aren't null and takes them once, so later changes don't repeat the
    // count or the notice. With a limit of 5, 4 active cards leave room and 5 don't; blocked and
    // pending ones don't count.
    return this.storage.getActivatedQuayline().pipe(
      filter((flags) => flags !== null),
      take(1),
      switchMap(({ quaylineMaxQRs }) =>
        this.loading
          .during(this.cards.getListCardData())
          .pipe(map((cards) => cards.filter(isActiveCard).length < quaylineMaxQRs)),
      ),
      tap((hasRoom) => {
        if (!hasRoom) this.modals.show('white', maximumCards);
      }),
    );
  }
}
