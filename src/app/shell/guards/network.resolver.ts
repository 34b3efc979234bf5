import { inject } from '@angular/core';
import { type ResolveFn } from '@angular/router';
import { type NetworkStatus } from '../../core/device/connection';
import { NetworkService } from '../../core/device/network.service';

/** Every page knows whether there is a network. It opens without one too: a boarding pass needs none. */
export const network: ResolveFn<NetworkStatus> = () => inject(NetworkService).status$;
