import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { CommunicationService } from '../../core/http/communication.service';
import type { PromoValidationRequest } from './promo-validation-request';

/** Promotion codes. All answers are bare texts. */
@Service()
export class PromotionService {
  private readonly configuration = inject(AppConfigurationService);
  private readonly communication = inject(CommunicationService);

  /** The code as the planning call takes it, or `MissingCmsCodeText` when the server has no such entry. */
  getPromoValidation(code: string, destination: string, origin: string): Observable<string> {
    return this.getText('promocion', code, destination, origin);
  }

  /** A number: above 0 the code holds for the search. */
  validatePromo(request: PromoValidationRequest): Observable<string> {
    const address = `${this.configuration.get('apiDomain')}promotion/validate`;
    return this.communication.post(address, request, 'text');
  }

  getPromoCodeConditions(code: string): Observable<string> {
    return this.getText('promotion/conditions', code);
  }

  /** Travellers type any characters into a code: each value stays one segment of the path. */
  private getText(path: string, ...values: string[]): Observable<string> {
    const segments = values.map(encodeURIComponent).join('/');
    const address = `${this.configuration.get('apiDomain')}${path}/${segments}`;
    return this.communication.get(address, undefined, 'text');
  }
}
