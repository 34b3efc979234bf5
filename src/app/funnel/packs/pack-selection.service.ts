import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { Observable } from 'rxjs';
import type { AdditionalServicesRequest } from '../../booking/extras/additional-services-request';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { CommunicationService } from '../../core/http/communication.service';
import { currentLanguage } from '../../core/language/current-language';

/** Asks for what a pack could hold. */
@Service()
export class PackSelectionService {
  private readonly communication = inject(CommunicationService);
  private readonly translate = inject(TranslateService);

  readonly apiDomain = inject(AppConfigurationService).get('apiDomain');

  additionalServices(request: AdditionalServicesRequest): Observable<unknown> {
    const query = new URLSearchParams({ idioma: currentLanguage(this.translate) });
    return this.communication.post(`${this.apiDomain}serviciosadicionales?${query}`, request);
  }
}
