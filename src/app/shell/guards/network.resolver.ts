import { inject } from '@angular/core';
import { type ResolveFn } from '@angular/router';
import { type NetworkStatus } from '../../core/device/connection';
import { NetworkService } from '../../core/device/network.service';

/** Holds the first page until the phone is online. */
export const network: ResolveFn<NetworkStatus> = () => inject(NetworkService).online$;
