import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { api, CommunicationService } from '../http/communication.service';
import { wholeRows } from '../http/whole-answer';
import { keptList } from './kept-list';

export interface Municipality {
  /** Six digits. */
  readonly codigo: string;
  readonly descripcion: string;
}

/** Where residents live who travel at their own fares. */
@Service()
export class MunicipalitiesService {
  private readonly communication = inject(CommunicationService);
  private readonly municipalities = keptList(() =>
    this.communication
      .get<readonly Municipality[]>(api`municipios`, undefined, 'list')
      .pipe(wholeRows('municipios', ['codigo', 'descripcion'])),
  );

  getMunicipalities(): Observable<readonly Municipality[]> {
    return this.municipalities;
  }
}
