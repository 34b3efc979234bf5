import { inject } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import { type CardFlow, FlowDataService } from '../../../core/quayline/flow-data.service';
import { CHOOSER } from '../../shell/back-table';

const ownCardFlows: readonly (CardFlow | null)[] = ['new-activation', 'for-my', 'invitation'];

/**
 * A first own card asks who the member is, a further one doesn't. Whoever comes from nowhere, as after a
 * new start of the app, is led to the chooser, which knows what cards they have.
 */
export const hasOwnCardFlow: CanActivateFn = () =>
  ownCardFlows.includes(inject(FlowDataService).syncGetDataFlow()) ||
  inject(Router).parseUrl(CHOOSER);
