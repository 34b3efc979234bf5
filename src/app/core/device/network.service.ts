import { inject, Service } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import {
  BehaviorSubject,
  defer,
  distinctUntilChanged,
  filter,
  ignoreElements,
  map,
  merge,
  Observable,
  share,
  skip,
  take,
  takeUntil,
  tap,
} from 'rxjs';
import { PopMessageService } from '../messages/pop-message.service';
import { Connection, type NetworkStatus } from './connection';

const CONNECTION_LOST = 'COMMON.CONNECTION_LOST';

@Service()
export class NetworkService {
  private readonly connection = inject(Connection);
  private readonly popMessage = inject(PopMessageService);
  private readonly router = inject(Router);
  private readonly status = new BehaviorSubject<NetworkStatus | null>(null);

  /** Waits for the first status, then gives the latest and every change. */
  readonly status$ = this.status.pipe(
    filter((status) => status !== null),
    distinctUntilChanged(
      (a, b) => a.connected === b.connected && a.connectionType === b.connectionType,
    ),
  );

  /** One value, as soon as there is a connection. */
  readonly online$ = this.status$.pipe(
    filter(({ connected }) => connected),
    take(1),
  );

  /** Each time that a lost connection is back. */
  readonly returned$ = this.status$.pipe(
    map(isOffline),
    distinctUntilChanged(),
    skip(1),
    filter((offline) => !offline),
  );

  readonly isOffline = toSignal(this.status$.pipe(map(isOffline)), { initialValue: false });

  /** Follows the connection, and tells the traveller when it is gone, while somebody listens. */
  initialize(): Observable<NetworkStatus> {
    const changes$ = this.statusChange().pipe(share());
    // A change that is quicker than the first answer has made it old.
    const first$ = defer(() => this.getCurrentStatus()).pipe(takeUntil(changes$));
    const reported$ = merge(changes$, first$).pipe(
      tap((status) => this.status.next(status)),
      ignoreElements(),
    );
    const told$ = this.status$.pipe(
      tap((status) =>
        isOffline(status) ? this.tellOffline() : this.showLowConnectionMessage(false),
      ),
    );
    return merge(reported$, told$);
  }

  /** Whoever shows a boarding pass to a scanner needs no network, and nothing over the pass. */
  private tellOffline(): void {
    if (!this.router.url.startsWith('/boarding-card')) this.showLowConnectionMessage(true);
  }

  /**
   * Whether there is more to read than that something has failed: that the network is lost, or what is
   * there already, such as that the failure has ended the session.
   */
  tellsReason(): boolean {
    if (this.popMessage.messageActual) return true;
    if (this.isOffline()) this.tellOffline();
    return this.isOffline();
  }

  getStatus(): NetworkStatus | null {
    return this.status.value;
  }

  getCurrentStatus(): Promise<NetworkStatus> {
    return this.connection.current();
  }

  /** Asks the phone once more, for a traveller who knows better. */
  async check(): Promise<void> {
    this.status.next(await this.getCurrentStatus());
  }

  statusChange(): Observable<NetworkStatus> {
    return this.connection.changes$;
  }

  showLowConnectionMessage(offline: boolean): void {
    // Any other message stays until it is read.
    const { messageActual } = this.popMessage;
    if (offline && !messageActual) {
      this.popMessage.open(CONNECTION_LOST, 'COMMON.MESSAGE_ERRORS.ERROR_3');
    }
    if (!offline && messageActual === CONNECTION_LOST) this.popMessage.close();
  }
}

function isOffline({ connected, connectionType }: NetworkStatus): boolean {
  return !connected || connectionType === 'none';
}
