import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { Observable } from 'rxjs';
import type { ConsultReservation } from '../../booking/bookings/consult-reservation';
import { api, CommunicationService } from '../../core/http/communication.service';
import { currentLanguage } from '../../core/language/current-language';

/** A stored booking, found by somebody who knows it. */
export interface FoundReservation extends ConsultReservation {
  /** It is looked after on a web page only. */
  readonly EUROD: boolean;
}

@Service()
export class NewReservationService {
  private readonly communication = inject(CommunicationService);
  private readonly translate = inject(TranslateService);

  /** `documento` is that of whoever holds the booking. */
  getReservation(localizador: string, documento: string): Observable<FoundReservation> {
    const idioma = currentLanguage(this.translate);
    return this.communication.get(api`reserva/documento`, { localizador, documento, idioma });
  }
}
