import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { api, CommunicationService } from '../../core/http/communication.service';

/** Passes for the wallet of a phone. */
@Service()
export class PassGeneratorService {
  private readonly communication = inject(CommunicationService);

  getPkpass(numeroTarjetaEmbarque: string): Observable<Blob> {
    return this.communication.get(api`tarjetas-embarque/tte`, { numeroTarjetaEmbarque }, 'blob');
  }
}
