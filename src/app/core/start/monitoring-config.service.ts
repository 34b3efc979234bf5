import { inject, Service } from '@angular/core';
import { map, Observable } from 'rxjs';
import { AppConfigurationService } from '../configuration/app-configuration.service';
import { CommunicationService } from '../http/communication.service';

/** Whether the company wants the app to be monitored at present. */
@Service()
export class MonitoringConfigService {
  private readonly configuration = inject(AppConfigurationService);
  private readonly communication = inject(CommunicationService);

  getConfigObsly(): Observable<boolean> {
    return this.communication
      .get<{ obslyEnabled: boolean }>(`${this.configuration.get('apiDomain')}obsly-config`)
      .pipe(map(({ obslyEnabled }) => obslyEnabled));
  }
}
