import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { fromEvent, type Observable, tap } from 'rxjs';

/** Names the mobile kit's loading overlay for screen readers, where it has no text. */
@Service()
export class OverlayNamesService {
  private readonly translate = inject(TranslateService);

  follow(): Observable<unknown> {
    return fromEvent(document, 'ionLoadingWillPresent').pipe(
      tap(({ target }) => {
        (target as Element).ariaLabel = this.translate.instant('ADD_CARDS.LOADING');
      }),
    );
  }
}
