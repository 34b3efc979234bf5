import { inject } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import { FlowDataService } from '../../../core/quayline/flow-data.service';

/**
 * A first own card asks who the member is, a further one doesn't. Whoever comes from nowhere, as after a
 * new start of the app, is led to the chooser, which knows what cards they have.
 */
export const hasOwnCardFlow: CanActivateFn = () =>
  /^(for-my|new-activation|invitation)/.test(inject(FlowDataService).syncGetDataFlow() ?? '') ||
  inject(Router).parseUrl('/quay-line/manage-card/new-card');
