import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { api, CommunicationService } from '../../core/http/communication.service';
import { wholeRows } from '../../core/http/whole-answer';

export interface VehicleModel {
  /** In capitals. */
  readonly nombre: string;
  /** The type that it is priced by, as it leaves the factory. */
  readonly tipo: string;
}

/** The models of a make. */
@Service()
export class ModelCarService {
  private readonly communication = inject(CommunicationService);

  getModelsCar(make: string): Observable<readonly VehicleModel[]> {
    return this.communication
      .get<readonly VehicleModel[]>(api`modelos/${make}`, undefined, 'list')
      .pipe(wholeRows('modelos', ['nombre', 'tipo']));
  }
}
