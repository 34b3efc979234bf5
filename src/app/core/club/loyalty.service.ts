/*
 * Sends the club's requests and checks its answers. Calls with a body get the member's number and
 * token from `clubAccess` when someone subscribes, through `asMember` unless the request has a
 * shape of its own. Lists pass through `rows`, which takes out incomplete entries before callers
 * see them. Calls that can change the balance pass through `movingPoints`, whose signal on
 * `pointsMoved$` makes PointsBalanceService load the points again.
 */
import { inject, Service } from '@angular/core';
import { defer, finalize, map, type Observable, Subject } from 'rxjs';
import { LoyaltyConstant } from './club-codes';
import {
  type AnswerType,
  api,
  CommunicationService,
  type Query,
} from '../http/communication.service';
import { readableRows, whole, wholeRows } from '../http/whole-answer';
import { withoutGaps } from '../http/without-gaps';
import { UserDataPersService } from '../member/user-data-pers.service';
import { type CommunicationQuery, EVERYTHING, type LoyaltyCommunication } from './communication';
import type { CustomerDataChange, CustomerDataItem } from './customer-data';
import type { LoyaltyMember, MemberUpdateRequest } from './loyalty-member';
import type {
  BalanceExpiration,
  LoyaltyActivity,
  MemberBalance,
  NextLevelRequirements,
} from './points';
import type { AssignedCoupon, ExchangeRequest, RewardProduct } from './rewards';

interface PointsTransfer {
  readonly transferLoyaltyUnitsRequest: {
    /** The receiver's document in upper case. */
    readonly dni: string;
    readonly firstname: ' ';
    readonly loyalty_unit: {
      readonly loyalty_unit_id: typeof LoyaltyConstant.loyaltyUnitId;
      readonly loyalty_unit_quantity: number;
    };
  };
}

type Address = ReturnType<typeof api>;
/** Some calls know the member by another name. */
type MemberName = 'memberId' | 'customerId';

const inPoints = { loyaltyUnitId: LoyaltyConstant.loyaltyUnitId };

/** The club's server. Each call is made for whoever is signed in, with the token of that moment. */
@Service()
export class LoyaltyService {
  private readonly communication = inject(CommunicationService);
  private readonly members = inject(UserDataPersService);

  private readonly moves = new Subject<void>();
  /** After each call that spends or gives points: refused or lost, it may have done so all the same. */
  readonly pointsMoved$ = this.moves.asObservable();

  memberById(
    request: { readonly additionalData?: true; readonly addressData?: true } = {},
  ): Observable<LoyaltyMember> {
    // An answer without `firstname` fails instead of passing for a member. `updateMember` in
    // LoyaltyPersService relies on this: it writes back what it has read, and an empty record must
    // not get that far.
    return this.post<LoyaltyMember>(api`loyalty/user/member-by-id`, request).pipe(
      whole('member-by-id', ['firstname']),
    );
  }

  memberBalance(): Observable<readonly MemberBalance[]> {
    return this.rows(api`loyalty/user/member/balance`, ['available'], inPoints);
  }

  /** Fails with the code "404.3" for a member whose points don't run out. */
  memberBalanceExpiration(): Observable<readonly BalanceExpiration[]> {
    const path = api`loyalty/user/members/balance-expiration`;
    // The "404.3" error isn't caught here; PointsBalanceService turns it into null, which there
    // means that nothing runs out.
    return this.rows(path, ['quantity', 'date'], inPoints);
  }

  nextLevelRequirements(): Observable<NextLevelRequirements> {
    const path = api`loyalty/user/members/next-level-requirements`;
    return this.post<NextLevelRequirements>(path).pipe(
      whole('next-level-requirements', ['level.id', 'level.value']),
    );
  }

  /** Any answer that isn't empty means that the points have changed hands. */
  loyaltyUnits(request: PointsTransfer): Observable<unknown> {
    return this.movingPoints(api`loyalty/nsg/members/transfer/loyalty-units`, request);
  }

  /** Both days as "YYYY-MM-DD". */
  memberActivities(days: {
    readonly dateFrom: string;
    readonly dateTo: string;
  }): Observable<readonly LoyaltyActivity[]> {
    const path = api`loyalty/user/members/activities`;
    // Two checks in turn: `rows` looks for `loyalty_unit`, then the date must be readable.
    // Date.parse('2024-01-31') gives a number and passes, while Date.parse('') gives NaN and
    // doesn't.
    return this.rows<LoyaltyActivity>(path, ['loyalty_unit'], days).pipe(
      map((rows) =>
        readableRows(path.path, rows, (row) => !isNaN(Date.parse(row.activity_date_string))),
      ),
    );
  }

  customerList(query: Partial<CommunicationQuery>): Observable<readonly LoyaltyCommunication[]> {
    const path = api`loyalty/communications/contents/customer-list`;
    return this.rows(path, ['content'], query, 'customerId');
  }

  getClubOffers(): Observable<readonly LoyaltyCommunication[]> {
    return this.rows(api`loyalty/communications/offers`, ['content'], EVERYTHING, 'customerId');
  }

  getCommunications(query: Query): Observable<unknown> {
    // A GET that skips `post` and `asMember`: the query goes on as given, and this method adds
    // neither number nor token.
    return this.communication.get(api`loyalty/communications/contents/customer`, query);
  }

  getAssignsCodes(): Observable<readonly AssignedCoupon[]> {
    return this.rows(api`loyalty/user/members/get-assigns-codes`, ['reward_info']);
  }

  setAssignsCodes(request: object): Observable<unknown> {
    return this.post(api`loyalty/user/members/assigns-codes-by-id`, request);
  }

  getRewardSegments(
    request: { readonly platform?: 'web' } = {},
  ): Observable<readonly RewardProduct[]> {
    const path = api`loyalty/structure/rewards/whats/segments`;
    return this.rows(path, ['jwhat.product_info'], request, 'customerId');
  }

  setExchanges(request: object): Observable<unknown> {
    return this.movingPoints(api`loyalty/user/member/exchanges`, request);
  }

  setExchangesChange(request: ExchangeRequest): Observable<unknown> {
    const path = api`loyalty/user/member/exchanges/change`;
    return this.movingPoints(path, request, 'json or nothing');
  }

  setExchangesActivation(request: ExchangeRequest): Observable<unknown> {
    const path = api`loyalty/user/member/exchanges/activation`;
    return this.movingPoints(path, request, 'json or nothing');
  }

  dataAll(data: CustomerDataChange): Observable<{ readonly status: string }> {
    // Built by hand because the number belongs inside `requestData` while the token stays outside;
    // `asMember` would put both at the top level.
    return defer(() => {
      const { customerId, tokenLoyalty } = this.members.clubAccess;
      const requestData = { companyId: 7, customerId, data };
      const request = { tokenLoyalty, requestData };
      return this.communication.post<{ status: string }>(api`loyalty/user/member/dataall`, request);
    });
  }

  /** With `dataId` 0, all that the club keeps for the member. This call alone takes their number as text. */
  data({ dataId }: { readonly dataId: number }): Observable<CustomerDataItem[]> {
    const path = api`loyalty/user/members/data`;
    // Bypasses `post`, whose `asMember` would send the number unchanged under `memberId`; here
    // 100001 goes out as "100001" under `customerId`.
    return defer(() => {
      const { customerId, tokenLoyalty } = this.members.clubAccess;
      const request = { tokenLoyalty, customerId: String(customerId), dataId };
      return this.communication.post<CustomerDataItem[]>(path, request, 'list');
    });
  }

  updateMemberAddress(request: MemberUpdateRequest): Observable<LoyaltyMember> {
    const path = api`loyalty/user/members/member-address`;
    // The answer isn't checked for missing parts. LoyaltyPersService lays it over the record it
    // has read, so fields absent here keep their earlier value.
    return defer(() => this.communication.put<LoyaltyMember>(path, this.asMember(request)));
  }

  /** Sends a coupon to the member's e-mail once more. */
  reSend(request: { readonly lcpinteractionId: number; readonly to: string }): Observable<unknown> {
    return this.post(api`loyalty/user/members/deposits/resend`, request, 'json or nothing');
  }

  private movingPoints(
    address: Address,
    request: object,
    answerType?: AnswerType,
  ): Observable<unknown> {
    // `finalize` runs on success, on an error and when the caller unsubscribes early, so a move is
    // announced even if no answer came. Reacting to values alone would leave an old balance on
    // show after a lost answer to a call that the club has carried out.
    return this.post(address, request, answerType).pipe(finalize(() => this.moves.next()));
  }

  /** Without those that lack a part on which their readers rely, nor empty ones in their own lists. */
  private rows<Row>(
    address: Address,
    parts: readonly string[],
    request?: object,
    name?: MemberName,
  ): Observable<readonly Row[]> {
    // `wholeRows` comes first, and `withoutGaps` works on the rows that are left. The list may
    // come out empty, so callers such as `loadBalance` must cope without a first row.
    return this.post<readonly Row[]>(address, request, 'list', name).pipe(
      wholeRows(address.path, parts),
      map((rows) => withoutGaps(rows, () => null)),
    );
  }

  private post<Answer>(
    address: Address,
    request: object = {},
    answerType?: AnswerType,
    name?: MemberName,
  ): Observable<Answer> {
    // `defer` puts off `asMember` until someone subscribes. Without it an observable built early
    // would carry the access of that earlier moment, perhaps another member's. Each subscription
    // also sends a request of its own.
    return defer(() =>
      this.communication.post<Answer>(address, this.asMember(request, name), answerType),
    );
  }

  private asMember(request: object, name: MemberName = 'memberId'): object {
    const { customerId, tokenLoyalty } = this.members.clubAccess;
    // The member's fields come last and so win over equal names in the request. With the name
    // 'customerId', { platform: 'web' } becomes { platform, customerId, tokenLoyalty }; the
    // caller's object isn't changed.
    return { ...request, [name]: customerId, tokenLoyalty };
  }
}
