import { inject, Service } from '@angular/core';
import { map, Observable } from 'rxjs';
import { api, CommunicationService } from '../http/communication.service';

export interface AppVersionState {
  /** "BLK": the app is closed. "KO" and "KOT": there is an update. Anything else: all is well. */
  readonly state: string;
}

/** Whether this version of the app may still be used. */
@Service()
export class HomeService {
  private readonly communication = inject(CommunicationService);

  versionApp(version: string): Observable<AppVersionState> {
    // As part of the address, by which the request is known to need no member's token.
    return this.communication
      .get<{ estado: string }>(api`version?version=${version}`)
      .pipe(map(({ estado }) => ({ state: estado })));
  }
}
