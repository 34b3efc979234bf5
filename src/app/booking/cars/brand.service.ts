import { inject, Service } from '@angular/core';
import { map, type Observable, of, tap } from 'rxjs';
import { api, CommunicationService } from '../../core/http/communication.service';

/** The makes of cars: asked for once, and kept while the app runs. */
@Service()
export class BrandService {
  private readonly communication = inject(CommunicationService);
  private brands: readonly string[] | null = null;

  /** Names in capitals. */
  getBrands(): Observable<readonly string[]> {
    if (this.brands) return of(this.brands);
    return this.communication.get<{ readonly marcas: readonly string[] }>(api`marcasvehiculo`).pipe(
      map(({ marcas }) => marcas),
      tap((brands) => (this.brands = brands)),
    );
  }
}
