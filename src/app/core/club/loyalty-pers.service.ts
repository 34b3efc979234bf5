import { inject, Service } from '@angular/core';
import { BehaviorSubject, catchError, map, type Observable, of, switchMap, tap } from 'rxjs';
import { UserDataPersService } from '../member/user-data-pers.service';
import { completeMember } from './complete-member';
import type { LoyaltyMember } from './loyalty-member';
import { LoyaltyService } from './loyalty.service';
import { type AddressChoice, type MemberChange, memberUpdate, profileOf } from './member-update';

/** The signed-in member's record at the club. */
@Service()
export class LoyaltyPersService {
  private readonly club = inject(LoyaltyService);
  private readonly users = inject(UserDataPersService);

  private readonly record = new BehaviorSubject<LoyaltyMember | null>(null);
  /** As last read. Null before that. */
  readonly dataLoyaltyPers$ = this.record.asObservable();

  constructor() {
    this.users.memberLeft$.subscribe(() => this.record.next(null));
  }

  get dataLoyaltyActual(): LoyaltyMember | null {
    return this.record.value;
  }

  /** Reads it anew. */
  loadMember(): Observable<LoyaltyMember> {
    return this.read().pipe(
      map(completeMember),
      tap((member) => this.record.next(member)),
    );
  }

  /**
   * Changes these fields on top of what the club holds now, or those that follow from it. A record that
   * can't be read is never written back.
   */
  updateMember(
    change: MemberChange | ((member: LoyaltyMember) => MemberChange),
    address?: AddressChoice,
  ): Observable<LoyaltyMember> {
    return this.read().pipe(
      switchMap((member) =>
        this.club
          .updateMemberAddress(
            memberUpdate(
              member,
              typeof change === 'function' ? change(completeMember(member)) : change,
              address,
            ),
          )
          .pipe(map((changed) => ({ ...member, ...changed }))),
      ),
      // The change is made, whatever becomes of this request.
      switchMap((changed) => this.read().pipe(catchError(() => of(changed)))),
      map(completeMember),
      tap((member) => {
        this.record.next(member);
        this.users.changeProfile(profileOf(member), member.profileImg);
      }),
    );
  }

  private read(): Observable<LoyaltyMember> {
    return this.club.memberById({ additionalData: true, addressData: true });
  }
}
