import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { api, CommunicationService } from '../http/communication.service';

/** Client and promotion codes on cards, which are named by their identifiers. */
@Service()
export class PromosService {
  private readonly communication = inject(CommunicationService);

  /** The code goes as it was typed. Any answer means that it was taken. */
  addPromoCode(promocode: string, quaylineIds: readonly string[]): Observable<unknown> {
    return this.communication.post(
      api`quayline/update-promocode`,
      { promocode, quaylineIds },
      'json or nothing',
    );
  }

  removePromoCode(quaylineIds: readonly string[]): Observable<string> {
    return this.communication.post(api`quayline/remove-promocode`, quaylineIds, 'text');
  }
}
