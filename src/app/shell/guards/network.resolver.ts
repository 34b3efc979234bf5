import { inject } from '@angular/core';
import { type ResolveFn } from '@angular/router';
import { filter, type Observable, take } from 'rxjs';
import { type NetworkStatus } from '../../core/device/connection';
import { NetworkService } from '../../core/device/network.service';

/** Holds the first page until the phone is online. */
export const network: ResolveFn<NetworkStatus> = () => online(inject(NetworkService));

export function online(service: NetworkService): Observable<NetworkStatus> {
  return service.status$.pipe(
    filter(({ connected }) => connected),
    take(1),
  );
}
