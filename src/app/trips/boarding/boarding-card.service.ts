import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { api, CommunicationService } from '../../core/http/communication.service';
import type { CardsSelection } from '../../booking/check-in/boarding-pass-card';

/** Boarding passes as a document to print. */
@Service()
export class BoardingCardService {
  private readonly communication = inject(CommunicationService);

  downloadPdfBoardingCardLocalizador(
    localizador: string,
    travelType: CardsSelection,
  ): Observable<Blob> {
    const { path } = api`tarjetasembarquelocalizador?localizador=${localizador}`;
    // The server wants the plus sign of "IDA+VUELTA" as it is.
    return this.communication.get({ path: `${path}&travelType=${travelType}` }, undefined, 'blob');
  }
}
