import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { Observable } from 'rxjs';
import { api, CommunicationService } from '../../core/http/communication.service';
import { wholeRows } from '../../core/http/whole-answer';
import { currentLanguage } from '../../core/language/current-language';
import type { RouteEntry } from './route-entry';

/** The catalogue of routes. */
@Service()
export class RutasService {
  private readonly communication = inject(CommunicationService);
  private readonly translate = inject(TranslateService);

  obtenerDatos(): Observable<readonly RouteEntry[]> {
    return this.communication
      .get<readonly RouteEntry[]>(api`ruta`, { idioma: currentLanguage(this.translate) }, 'list')
      .pipe(wholeRows('ruta', ['origen', 'destino', 'codigoOrigen', 'codigoDestino']));
  }
}
