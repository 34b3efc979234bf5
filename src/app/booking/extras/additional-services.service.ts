import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { map, type Observable } from 'rxjs';
import { api, CommunicationService } from '../../core/http/communication.service';
import { wholeRows } from '../../core/http/whole-answer';
import { withoutGaps } from '../../core/http/without-gaps';
import { currentLanguage } from '../../core/language/current-language';
import { NumberUtils } from '../../core/utilities/number-utils';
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
      wholeRows('serviciosAdicionales', ['clase']),
      map((services) => withoutGaps(services, () => null).flatMap(priced)),
    );
  }
}

/**
 * The server may write prices as text, which sums would join instead of adding. What has no price
 * can't be sold.
 */
function priced(service: AdditionalService): readonly AdditionalService[] {
  const precio = NumberUtils.toNumber(service.precio);
  return service.clase && precio !== null ? [{ ...service, precio }] : [];
}
