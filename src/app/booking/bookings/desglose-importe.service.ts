import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { api, CommunicationService } from '../../core/http/communication.service';
import type { PriceBreakdown } from './price-breakdown';

@Service()
export class DesgloseImporteService {
  private readonly communication = inject(CommunicationService);

  getDesgloseReservation(localizador: string): Observable<PriceBreakdown> {
    return this.communication.get(api`desgloseImporte`, { localizador });
  }
}
