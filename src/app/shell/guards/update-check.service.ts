import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import {
  catchError,
  concat,
  defer,
  EMPTY,
  map,
  type Observable,
  of,
  share,
  shareReplay,
  switchMap,
  take,
  timeout,
} from 'rxjs';
import { AppInfo } from '../../core/device/app-info';
import { DeviceService } from '../../core/device/device.service';
import { NetworkService } from '../../core/device/network.service';
import { loggable } from '../../core/errors/loggable';
import { api, CommunicationService } from '../../core/http/communication.service';

/** Milliseconds after which the app opens without an answer. */
const PATIENCE = 5000;

/** Asks the company whether this version of the app may no longer be used. */
@Service()
export class UpdateCheckService {
  private readonly appInfo = inject(AppInfo);
  private readonly device = inject(DeviceService);
  private readonly communication = inject(CommunicationService);
  private readonly network = inject(NetworkService);
  private readonly router = inject(Router);

  private askedAhead: Observable<boolean> = EMPTY;
  /** Whoever presses back once more, since nothing has happened yet, waits no longer for it. */
  private readonly asked$ = this.ask().pipe(share({ resetOnRefCountZero: false }));

  /** For the first page, whose code still loads meanwhile. */
  askAhead(): Observable<unknown> {
    return this.network.status$.pipe(
      switchMap(({ connected }) => {
        // What failed for want of a network is no answer once there is one.
        this.askedAhead = connected ? this.ask().pipe(shareReplay(1)) : EMPTY;
        return this.askedAhead;
      }),
    );
  }

  needsUpdate(): Observable<boolean> {
    return defer(() => {
      const ahead = this.router.navigated ? EMPTY : this.askedAhead;
      return concat(ahead, this.asked$).pipe(take(1));
    });
  }

  private ask(): Observable<boolean> {
    return defer(() => this.appInfo.installed()).pipe(
      switchMap((installed) =>
        installed
          ? this.communication.get<unknown>(api`app/need-update`, {
              version: installed.version,
              device: this.device.uuid ?? '',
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
}
