import { inject } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import { filter, map, take } from 'rxjs';
import { StorageService } from '../../core/storage/storage.service';

/** The card service is open to those for whom the servers have switched it on. */
export const QuaylineGuard: CanActivateFn = () => {
  const router = inject(Router);
  return inject(StorageService)
    .getActivatedQuayline()
    .pipe(
      // Whoever reloads one of its pages is still being signed in.
      filter((flags) => flags !== null),
      take(1),
      // A refusal leaves the traveller where they are, if they are anywhere yet.
      map((flags) => flags.quaylineActive || (!router.navigated && router.parseUrl('/tabs'))),
    );
};
