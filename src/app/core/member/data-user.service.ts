import { inject, Service } from '@angular/core';
import { Observable } from 'rxjs';
import { api, CommunicationService } from '../http/communication.service';
import type { MemberLogin } from '../login/auth-data';
import type { MemberProfile } from './user-data';

@Service()
export class DataUserService {
  private readonly communication = inject(CommunicationService);

  getUserLoginClub({ customerId, token }: MemberLogin): Observable<MemberProfile> {
    return this.communication.get(api`club/datos`, { customerId, token });
  }
}
