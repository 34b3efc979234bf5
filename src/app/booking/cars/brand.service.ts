/*
 * Fetches the names of the makes through one observable that is built with the service and handed
 * to every caller of `getBrands`.
 */
import { inject, Service } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { api, CommunicationService } from '../../core/http/communication.service';
import { whole, wholeRows } from '../../core/http/whole-answer';
import { keptList } from '../../core/reference/kept-list';

/** The makes of cars. */
@Service()
export class BrandService {
  private readonly communication = inject(CommunicationService);
  /**
   * The answer wraps its list in an object, so `marcas` is checked before it is unwrapped. The
   * rows are plain strings, hence no field names for them.
   */
  private readonly brands = keptList(() =>
    this.communication.get<{ readonly marcas: readonly string[] }>(api`marcasvehiculo`).pipe(
      whole('marcasvehiculo', ['marcas']),
      map(({ marcas }) => marcas),
      wholeRows('marcasvehiculo', []),
    ),
  );

  /** Names in capitals. */
  getBrands(): Observable<readonly string[]> {
    return this.brands;
  }
}
