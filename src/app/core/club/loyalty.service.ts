import { inject, Service } from '@angular/core';
import { Observable } from 'rxjs';
import { api, CommunicationService, type Query } from '../http/communication.service';
import type { CommunicationQuery, LoyaltyCommunication } from './communication';
import type { CustomerDataChange, CustomerDataItem } from './customer-data';
import type { LoyaltyMember, MemberUpdateRequest } from './loyalty-member';
import type {
  BalanceExpiration,
  LoyaltyActivity,
  MemberBalance,
  NextLevelRequirements,
} from './points';
import type { AssignedCoupon, ExchangeRequest, RewardProduct } from './rewards';

interface ByMember {
  readonly memberId: number;
  readonly tokenLoyalty: string;
}

interface ByMemberInPoints extends ByMember {
  readonly loyaltyUnitId: 13;
}

interface PointsTransfer extends ByMember {
  readonly transferLoyaltyUnitsRequest: {
    /** The receiver's document in upper case. */
    readonly dni: string;
    readonly firstname: ' ';
    readonly loyalty_unit: {
      readonly loyalty_unit_id: 13;
      readonly loyalty_unit_quantity: number;
    };
  };
}

/** The club's server. It takes the bodies as the pages build them. */
@Service()
export class LoyaltyService {
  private readonly communication = inject(CommunicationService);

  memberById(
    request: ByMember & { readonly additionalData?: true; readonly addressData?: true },
  ): Observable<LoyaltyMember> {
    return this.communication.post(api`loyalty/user/member-by-id`, request);
  }

  memberBalance(request: ByMemberInPoints): Observable<MemberBalance[]> {
    return this.communication.post(api`loyalty/user/member/balance`, request, 'list');
  }

  /** Fails with the code "404.3" for a member whose points don't run out. */
  memberBalanceExpiration(request: ByMemberInPoints): Observable<BalanceExpiration[]> {
    return this.communication.post(api`loyalty/user/members/balance-expiration`, request, 'list');
  }

  nextLevelRequirements(request: ByMember): Observable<NextLevelRequirements> {
    return this.communication.post(api`loyalty/user/members/next-level-requirements`, request);
  }

  /** Any answer that isn't empty means that the points have changed hands. */
  loyaltyUnits(request: PointsTransfer): Observable<unknown> {
    return this.communication.post(api`loyalty/nsg/members/transfer/loyalty-units`, request);
  }

  /** Both days as "YYYY-MM-DD". */
  memberActivities(
    request: ByMember & { readonly dateFrom: string; readonly dateTo: string },
  ): Observable<LoyaltyActivity[]> {
    return this.communication.post(api`loyalty/user/members/activities`, request, 'list');
  }

  customerList(
    query: Partial<CommunicationQuery> & Pick<CommunicationQuery, 'customerId' | 'tokenLoyalty'>,
  ): Observable<LoyaltyCommunication[]> {
    return this.communication.post(
      api`loyalty/communications/contents/customer-list`,
      query,
      'list',
    );
  }

  getClubOffers(query: CommunicationQuery): Observable<LoyaltyCommunication[]> {
    return this.communication.post(api`loyalty/communications/offers`, query, 'list');
  }

  getCommunications(query: Query): Observable<unknown> {
    return this.communication.get(api`loyalty/communications/contents/customer`, query);
  }

  getAssignsCodes(request: ByMember): Observable<AssignedCoupon[]> {
    return this.communication.post(api`loyalty/user/members/get-assigns-codes`, request, 'list');
  }

  setAssignsCodes(request: object): Observable<unknown> {
    return this.communication.post(api`loyalty/user/members/assigns-codes-by-id`, request);
  }

  getRewardSegments(request: {
    readonly customerId: number;
    readonly tokenLoyalty: string;
    readonly platform?: 'web';
  }): Observable<RewardProduct[]> {
    return this.communication.post(api`loyalty/structure/rewards/whats/segments`, request, 'list');
  }

  setExchanges(request: object): Observable<unknown> {
    return this.communication.post(api`loyalty/user/member/exchanges`, request);
  }

  setExchangesChange(request: ExchangeRequest): Observable<unknown> {
    return this.communication.post(api`loyalty/user/member/exchanges/change`, request);
  }

  setExchangesActivation(request: ExchangeRequest): Observable<unknown> {
    return this.communication.post(api`loyalty/user/member/exchanges/activation`, request);
  }

  dataAll(request: CustomerDataChange): Observable<{ readonly status: string }> {
    return this.communication.post(api`loyalty/user/member/dataall`, request);
  }

  /** With `dataId` 0, all that the club keeps for the member. */
  data(request: {
    readonly customerId: number | string;
    readonly tokenLoyalty: string;
    readonly dataId: number;
  }): Observable<CustomerDataItem[]> {
    return this.communication.post(api`loyalty/user/members/data`, request, 'list');
  }

  updateMemberAddress(request: MemberUpdateRequest): Observable<LoyaltyMember> {
    return this.communication.put(api`loyalty/user/members/member-address`, request);
  }

  /** Sends a coupon to the member's e-mail once more. */
  reSend(
    request: ByMember & { readonly lcpinteractionId: number; readonly to: string },
  ): Observable<unknown> {
    return this.communication.post(api`loyalty/user/members/deposits/resend`, request);
  }
}
