/*
 * Posts the details of one leg and turns the answer into the extras that can be sold on it. The
 * rows pass through a fixed chain: prices are made numbers before the filter looks at them, and
 * only the rows that remain are marked when their day differs from the departure.
 */
import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { map, type Observable } from 'rxjs';
import { api, CommunicationService } from '../../core/http/communication.service';
import { wholeRows } from '../../core/http/whole-answer';
import { withNumbers } from '../../core/http/with-numbers';
import { withoutGaps } from '../../core/http/without-gaps';
import { currentLanguage } from '../../core/language/current-language';
import type { AdditionalService } from './additional-service';
import type { AdditionalServicesRequest } from './additional-services-request';
import { withOwnDay } from './extra-day';

/** Asks what can be added to one leg. */
@Service()
export class AdditionalServicesService {
  private readonly communication = inject(CommunicationService);
  private readonly translate = inject(TranslateService);

  getAdditionalServices(
    request: AdditionalServicesRequest,
  ): Observable<readonly AdditionalService[]> {
    // The language is read at each call, so a change of language counts from the next request.
    const address = api`serviciosAdicionales?idioma=${currentLanguage(this.translate)}`;
    // The filter compares the price with null, so an extra that costs 0 stays, while one with an
    // empty `clase` is dropped.
    return this.communication.post<readonly AdditionalService[]>(address, request, 'list').pipe(
      wholeRows('serviciosAdicionales', ['clase']),
      map((services) =>
        withNumbers(
          withoutGaps(services, () => null),
          /^precio$/,
        ),
      ),
      // What has no price can't be sold.
      map((services) => services.filter(({ clase, precio }) => clase && precio !== null)),
      map((services) => services.map((service) => withOwnDay(service, request.fechaSalida))),
    );
  }
}
