import { inject, Service, type Signal } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { defer, filter, type Observable, switchMap, take, tap } from 'rxjs';
import { EditDataService } from '../../../core/quayline/edit-data.service';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { NavigationService } from '../../shell/navigation.service';

/** Holds the card for which a method was registered. */
const RETURN = 'showPay';

/** Lets the member choose what pays for a card, on any page that shows it. */
@Service()
export class PayMethodService {
  private readonly router = inject(Router);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavigationService);
  private readonly edited = inject(EditDataService);

  /** Tells the card as it is once something else pays for it. */
  choose(card: QuaylineCard): Observable<QuaylineCard> {
    // Cards that have one, and their codes, don't wait for it.
    return defer(() => import('./pay-method.component')).pipe(
      switchMap(({ PayMethodComponent }) =>
        this.modals.show('white', { childComponent: PayMethodComponent, parameters: { card } }),
      ),
      tap((end) => {
        if (end === 'new method') this.addMethodFor(card);
      }),
      filter((end) => end !== null && end !== 'new method'),
    );
  }

  private addMethodFor({ quaylineId }: QuaylineCard): void {
    this.edited.setLastCardCreate(String(quaylineId));
    this.navigation.addPaymentMethod(`${this.router.url.split('?', 1)[0]}?${RETURN}=${quaylineId}`);
  }
}

/** Whoever has registered a method for a card comes back to what shows it, and goes on choosing. */
export function chooseOnReturn(
  card: Signal<QuaylineCard | null | undefined>,
  choose: (card: QuaylineCard) => void,
): void {
  const id = inject(ActivatedRoute).snapshot.queryParamMap.get(RETURN);
  if (!id) return;
  toObservable(card)
    .pipe(
      filter((known) => !!known),
      filter(({ quaylineId }) => String(quaylineId) === id),
      take(1),
      takeUntilDestroyed(),
    )
    .subscribe(choose);
}
