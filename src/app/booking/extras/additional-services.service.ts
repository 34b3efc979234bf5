import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { map, type Observable } from 'rxjs';
import { api, CommunicationService } from '../../core/http/communication.service';
import { currentLanguage } from '../../core/language/current-language';
import type { AdditionalService } from './additional-service';
import type { AdditionalServicesRequest } from './additional-services-request';

/** Asks what can be added to one leg. */
@Service()
export class AdditionalServicesService {
  private readonly communication = inject(CommunicationService);
  private readonly translate = inject(TranslateService);

  getAdditionalServices(
    request: AdditionalServicesRequest,
  ): Observable<readonly AdditionalService[]> {
    const address = api`serviciosAdicionales?idioma=${currentLanguage(this.translate)}`;
    return this.communication.post<readonly AdditionalService[]>(address, request, 'list').pipe(
      // The server may write prices as text, which sums would join instead of adding.
      map((services) => services.map((one) => ({ ...one, precio: Number(one.precio) }))),
    );
  }
}
