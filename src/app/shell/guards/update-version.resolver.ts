import { inject } from '@angular/core';
import { type ResolveFn, Router } from '@angular/router';
import { NEVER, of, switchMap, take } from 'rxjs';
import { NetworkService } from '../../core/device/network.service';
import { pageLeft } from '../../core/utilities/page-left';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { UpdateCheckService } from './update-check.service';
import { UpdateVersionMode, VersionAppModalComponent } from './version-modal.component';

/** Holds the first page for good when this version of the app may no longer be used. */
export const updateVersion: ResolveFn<false> = () => {
  const modals = inject(ModalService);
  const router = inject(Router);
  const { status$, online$ } = inject(NetworkService);
  const updates = inject(UpdateCheckService);
  const check$ = updates.needsUpdate().pipe(
    switchMap((needsUpdate) => {
      if (!needsUpdate) return of(false as const);
      modals.show('white', {
        childComponent: VersionAppModalComponent,
        parameters: { mode: UpdateVersionMode.forceUpdate },
      });
      return NEVER;
    }),
  );

  return status$.pipe(
    take(1),
    switchMap(({ connected }) => {
      if (connected) return check$;
      // Made up for on the next page: this one may be a boarding pass before a scanner.
      const later$ = online$.pipe(switchMap(() => pageLeft(router)));
      later$.pipe(switchMap(() => check$)).subscribe();
      return of(false as const);
    }),
  );
};
