import { inject } from '@angular/core';
import type { ResolveFn } from '@angular/router';
import type { LoyaltyCommunication } from '../../core/club/communication';
import { LoyaltyService } from '../../core/club/loyalty.service';
import { LoadingService } from '../../core/messages/loading.service';

/** The page of the offers opens with them. */
export const clubOffers: ResolveFn<readonly LoyaltyCommunication[]> = () =>
  inject(LoadingService).during(inject(LoyaltyService).getClubOffers());
