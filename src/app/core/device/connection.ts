import { inject } from '@angular/core';
import { Network, type ConnectionStatus } from '@capacitor/network';
import { distinctUntilChanged, map, Observable, skip } from 'rxjs';
import { BrowserDevice } from './browser-device';

export interface NetworkStatus {
  readonly connected: boolean;
  readonly connectionType: 'wifi' | 'cellular' | 'none' | 'unknown';
}

export abstract class Connection {
  abstract current(): Promise<NetworkStatus>;
  /** Later changes only; the phone is asked to report them while somebody listens. */
  abstract readonly changes$: Observable<NetworkStatus>;
}

export class PhoneConnection extends Connection {
  readonly changes$ = new Observable<NetworkStatus>((listener) => {
    const registration = Network.addListener('networkStatusChange', (status: ConnectionStatus) =>
      listener.next(status),
    );
    return () => void registration.then((handle) => handle.remove());
  });

  current(): Promise<NetworkStatus> {
    return Network.getStatus();
  }
}

export class BrowserConnection extends Connection {
  private readonly device = inject(BrowserDevice);

  readonly changes$ = this.device.online$.pipe(distinctUntilChanged(), skip(1), map(statusOf));

  async current(): Promise<NetworkStatus> {
    return statusOf(this.device.online);
  }
}

function statusOf(online: boolean): NetworkStatus {
  return { connected: online, connectionType: online ? 'wifi' : 'none' };
}
