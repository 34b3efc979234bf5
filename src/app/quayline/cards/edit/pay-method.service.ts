import { inject, Service, type Signal } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { filter, type Observable, take, tap } from 'rxjs';
import type { QuaylineCard } from '../../../core/quayline/quayline-card';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { NavigationService } from '../../shell/navigation.service';
import { PayMethodComponent } from './pay-method.component';

const RETURN = 'showPay';

/** Lets the member choose what pays for a card, on any page that shows it. */
@Service()
export class PayMethodService {
  private readonly router = inject(Router);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavigationService);

  /** Tells the card as it is once something else pays for it. */
  choose(card: QuaylineCard): Observable<QuaylineCard> {
    return this.modals
      .show('white', { childComponent: PayMethodComponent, parameters: { card } })
      .pipe(
        tap((end) => {
          if (end === 'new method') this.navigation.addPaymentMethod(this.returnAddress());
        }),
        filter((end) => end !== null && end !== 'new method'),
      );
  }

  private returnAddress(): string {
    return `${this.router.url.split('?', 1)[0]}?${RETURN}=true`;
  }
}

/** For a page to which whoever has registered a method for its card comes back: they go on choosing. */
export function chooseOnReturn(
  card: Signal<QuaylineCard | null | undefined>,
  choose: (card: QuaylineCard) => void,
): void {
  if (!inject(ActivatedRoute).snapshot.queryParamMap.has(RETURN)) return;
  toObservable(card)
    .pipe(
      filter((known) => !!known),
      take(1),
      takeUntilDestroyed(),
    )
    .subscribe(choose);
}
