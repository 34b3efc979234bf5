import { inject, Service } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { api, CommunicationService } from '../../core/http/communication.service';
import { whole } from '../../core/http/whole-answer';
import { readBreakdown } from './breakdown-answer';
import type { PriceBreakdown } from './price-breakdown';

const lists = ['pasajeros', 'serviciosAdicionales', 'vehiculos'];
const parts = ['importeTotalReserva', 'cargos.*', ...lists.map((list) => `ida.${list}.*`)];

@Service()
export class DesgloseImporteService {
  private readonly communication = inject(CommunicationService);

  getDesgloseReservation(localizador: string): Observable<PriceBreakdown> {
    return this.communication
      .get<PriceBreakdown>(api`desgloseImporte`, { localizador })
      .pipe(whole('desgloseImporte', parts), map(readBreakdown));
  }
}
