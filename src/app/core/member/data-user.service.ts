import { inject, Service } from '@angular/core';
import { Observable } from 'rxjs';
import { AppConfigurationService } from '../configuration/app-configuration.service';
import { CommunicationService } from '../http/communication.service';
import type { MemberLogin } from '../login/auth-data';
import type { MemberProfile } from './user-data';

@Service()
export class DataUserService {
  private readonly configuration = inject(AppConfigurationService);
  private readonly communication = inject(CommunicationService);

  getUserLoginClub({ customerId, token }: MemberLogin): Observable<MemberProfile> {
    const address = `${this.configuration.get('apiDomain')}club/datos`;
    return this.communication.get<MemberProfile>(address, { customerId, token });
  }
}
