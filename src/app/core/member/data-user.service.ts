import { inject, Service } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { api, CommunicationService } from '../http/communication.service';
import type { MemberLogin } from '../login/auth-data';
import type { MemberProfile } from './user-data';

@Service()
export class DataUserService {
  private readonly communication = inject(CommunicationService);

  getUserLoginClub({ customerId, token }: MemberLogin): Observable<MemberProfile> {
    // Asked before the member is signed in, when the app may still hold another one's token.
    const headers = { Authorization: `Bearer ${token}` };
    return this.communication
      .get<MemberProfile>(api`club/datos`, { customerId, token }, 'json', headers)
      .pipe(
        map((profile) => {
          if (!profile.numDoc) throw new Error('The club has answered without a member');
          return profile;
        }),
      );
  }
}
