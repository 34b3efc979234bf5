import { ErrorHandler, inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { map, type Observable } from 'rxjs';
import { RutasService } from '../../booking/planning/rutas.service';
import { getPortDescription } from '../../booking/rules/port-names';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { required } from '../../core/utilities/streams';
import { type PortAlternatives, portAlternatives } from './port-alternatives';

/** Between which ports the booking under change can move. */
@Service()
export class PortAlternativesService {
  private readonly routes = inject(RutasService);
  private readonly searches = inject(NextTripPersService);
  private readonly translate = inject(TranslateService);
  private readonly errors = inject(ErrorHandler);

  load(): Observable<PortAlternatives> {
    const nameOf = (port: string) => getPortDescription(port, (key) => this.translate.instant(key));
    return this.routes.obtenerDatos().pipe(
      required(this.errors),
      map((catalogue) => portAlternatives(catalogue, this.searches.nextTripPlanningActual, nameOf)),
    );
  }
}
