import { inject, Service } from '@angular/core';
import { map, type Observable, switchMap } from 'rxjs';
import { api, CommunicationService } from '../http/communication.service';
import { UserDataPersService } from '../member/user-data-pers.service';
import type { LoyaltyMember } from './loyalty-member';
import { LoyaltyPersService } from './loyalty-pers.service';

export interface PhoneNumber {
  /** Calling code without "+". */
  readonly prefix: string;
  readonly phone: string;
}

/** Each member of the club has a phone number of their own, which they have proved to be theirs. */
@Service()
export class UpdatePhoneService {
  private readonly communication = inject(CommunicationService);
  private readonly users = inject(UserDataPersService);
  private readonly club = inject(LoyaltyPersService);

  /** False while the club waits for the member to prove theirs. */
  isUserPhoneUpdated(): Observable<boolean> {
    return this.communication
      .get<string>(api`loyalty/user/phone-updated/${this.customerId}`, undefined, 'text')
      .pipe(map((answer) => answer !== 'NOT_UPDATED'));
  }

  /** Whether it is another member's. */
  isPhoneInUse({ prefix, phone }: PhoneNumber): Observable<boolean> {
    const address = api`loyalty/user/using-phone/${prefix}/${phone}/${this.customerId}`;
    return this.communication
      .get<string>(address, undefined, 'text')
      .pipe(map((answer) => answer === 'PHONE_EXIST'));
  }

  /** Writes a proved number into the member's record, also as the one for WhatsApp if there is one. */
  updatePhone({ prefix, phone }: PhoneNumber): Observable<LoyaltyMember> {
    const change = (member: LoyaltyMember) => ({
      phone_country_code: prefix,
      phoneVld: phone,
      ...(member.whatsapp_country_code && { whatsapp_country_code: prefix, whatsapp_phone: phone }),
      // A member who has told no language has the club's first one.
      ...(!member.language && { language: 1 }),
    });
    return this.club.loadMember().pipe(
      switchMap(({ docId }) =>
        this.communication.get(
          api`loyalty/user/update-phone/${this.customerId}/${prefix}/${phone}/${docId}`,
          undefined,
          'text',
        ),
      ),
      switchMap(() => this.club.updateMember(change, 'first')),
    );
  }

  private get customerId(): string {
    return this.users.userData.customerId;
  }
}
