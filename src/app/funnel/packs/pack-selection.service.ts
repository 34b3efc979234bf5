import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { Observable } from 'rxjs';
import type { AdditionalServicesRequest } from '../../booking/extras/additional-services-request';
import { api, CommunicationService } from '../../core/http/communication.service';
import { currentLanguage } from '../../core/language/current-language';

/** Asks for what a pack could hold. */
@Service()
export class PackSelectionService {
  private readonly communication = inject(CommunicationService);
  private readonly translate = inject(TranslateService);

  additionalServices(request: AdditionalServicesRequest): Observable<unknown> {
    const language = currentLanguage(this.translate);
    return this.communication.post(api`serviciosadicionales?idioma=${language}`, request);
  }
}
