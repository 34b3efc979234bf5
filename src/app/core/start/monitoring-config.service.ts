import { inject, Service } from '@angular/core';
import { map, Observable } from 'rxjs';
import { api, CommunicationService } from '../http/communication.service';

/** Whether the company wants the app to be monitored at present. */
@Service()
export class MonitoringConfigService {
  private readonly communication = inject(CommunicationService);

  getConfigObsly(): Observable<boolean> {
    return this.communication
      .get<{ obslyEnabled: boolean }>(api`obsly-config`)
      .pipe(map(({ obslyEnabled }) => obslyEnabled));
  }
}
