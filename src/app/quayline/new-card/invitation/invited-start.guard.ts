import { inject } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import { DeepLinkService } from '../../../core/links/deep-link.service';
import { FlowDataService } from '../../../core/quayline/flow-data.service';

/**
 * When the app starts anew, the card of an invitation is still to be looked up. The home page does that,
 * and leads back here.
 */
export const isNoInvitedStart: CanActivateFn = ({ paramMap }) => {
  const isStart = inject(FlowDataService).syncGetDataFlow() === null;
  const link = inject(DeepLinkService).deepLinkData;
  const isInvited = paramMap.has('quaylineEnabled') || !!link?.['invitation'];
  return !(isStart && isInvited) || inject(Router).parseUrl('/tabs/next-trip');
};
