import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { asapScheduler, filter, fromEvent, merge, type Observable, observeOn, tap } from 'rxjs';
import { kitOverlays } from '../../core/device/back-key.service';

/** Does for screen readers what the mobile kit's overlays forget. */
@Service()
export class KitOverlaysService {
  private readonly translate = inject(TranslateService);

  follow(): Observable<unknown> {
    const names$ = fromEvent(document, 'ionLoadingWillPresent').pipe(
      tap(({ target }) => {
        // Where it has no text.
        (target as Element).ariaLabel = this.translate.instant('ADD_CARDS.LOADING');
      }),
    );
    // Of two that leave at once each takes the other for one that stays, and the page remains hidden.
    const returns$ = merge(
      ...['ionLoadingDidDismiss', 'ionModalDidDismiss'].map((end) => fromEvent(document, end)),
    ).pipe(
      observeOn(asapScheduler),
      filter(() => kitOverlays().length === 0),
      tap(() => {
        document.querySelector('#main')?.removeAttribute('aria-hidden');
        document.body.classList.remove('backdrop-no-scroll');
      }),
    );
    return merge(names$, returns$);
  }
}
