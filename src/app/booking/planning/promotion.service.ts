import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { api, CommunicationService } from '../../core/http/communication.service';
import type { PromoValidationRequest } from './promo-validation-request';

/** Promotion codes. All answers are bare texts. */
@Service()
export class PromotionService {
  private readonly communication = inject(CommunicationService);

  /** The code as the planning call takes it, or `MissingCmsCodeText` when the server has no such entry. */
  getPromoValidation(code: string, destination: string, origin: string): Observable<string> {
    const address = api`promocion/${code}/${destination}/${origin}`;
    return this.communication.get(address, undefined, 'text');
  }

  /** A number: above 0 the code holds for the search. */
  validatePromo(request: PromoValidationRequest): Observable<string> {
    return this.communication.post(api`promotion/validate`, request, 'text');
  }

  getPromoCodeConditions(code: string): Observable<string> {
    return this.communication.get(api`promotion/conditions/${code}`, undefined, 'text');
  }
}
