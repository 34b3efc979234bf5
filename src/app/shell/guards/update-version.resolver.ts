import { inject } from '@angular/core';
import { type ResolveFn, Router } from '@angular/router';
import { catchError, defer, map, NEVER, type Observable, of, switchMap, take, timeout } from 'rxjs';
import { AppInfo } from '../../core/device/app-info';
import { DeviceService } from '../../core/device/device.service';
import { NetworkService } from '../../core/device/network.service';
import { loggable } from '../../core/errors/loggable';
import { api, CommunicationService } from '../../core/http/communication.service';
import { pageLeft } from '../../core/utilities/page-left';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { UpdateVersionMode, VersionAppModalComponent } from './version-modal.component';

/** Milliseconds after which the app opens without an answer. */
const PATIENCE = 5000;

/** Holds the first page for good when this version of the app may no longer be used. */
export const updateVersion: ResolveFn<false> = () => {
  const modals = inject(ModalService);
  const router = inject(Router);
  const { status$, online$ } = inject(NetworkService);
  const check$ = askNeedUpdate().pipe(
    switchMap((needUpdate) => {
      if (!needUpdate) return of(false as const);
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

function askNeedUpdate(): Observable<boolean> {
  const appInfo = inject(AppInfo);
  const device = inject(DeviceService);
  const communication = inject(CommunicationService);

  return defer(() => appInfo.installed()).pipe(
    switchMap((installed) =>
      installed
        ? communication.get<unknown>(api`app/need-update`, {
            version: installed.version,
            device: device.uuid ?? '',
          })
        : of(false),
    ),
    timeout(PATIENCE),
    map((answer) => answer === true),
    // A server that can't answer must not keep travellers from their boarding cards.
    catchError((error: unknown) => {
      console.warn('The check for a needed update has failed', loggable(error));
      return of(false);
    }),
  );
}
