import { inject, Service } from '@angular/core';
import { map, Observable } from 'rxjs';
import { AppConfigurationService } from '../configuration/app-configuration.service';
import { CommunicationService } from '../http/communication.service';

export interface AppVersionState {
  /** "BLK": the app is closed. "KO" and "KOT": there is an update. Anything else: all is well. */
  readonly state: string;
}

/** Whether this version of the app may still be used. */
@Service()
export class HomeService {
  private readonly configuration = inject(AppConfigurationService);
  private readonly communication = inject(CommunicationService);

  versionApp(version: string): Observable<AppVersionState> {
    // As part of the address, by which the request is known to need no member's token.
    const address = `${this.configuration.get('apiDomain')}version?version=${encodeURIComponent(version)}`;
    return this.communication
      .get<{ estado: string }>(address)
      .pipe(map(({ estado }) => ({ state: estado })));
  }
}
