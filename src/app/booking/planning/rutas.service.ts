import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { Observable } from 'rxjs';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { CommunicationService } from '../../core/http/communication.service';
import { currentLanguage } from '../../core/language/current-language';
import type { RouteEntry } from './route-entry';

/** The catalogue of routes. */
@Service()
export class RutasService {
  private readonly configuration = inject(AppConfigurationService);
  private readonly communication = inject(CommunicationService);
  private readonly translate = inject(TranslateService);

  obtenerDatos(): Observable<readonly RouteEntry[]> {
    const idioma = currentLanguage(this.translate);
    return this.communication.get(`${this.configuration.get('apiDomain')}ruta`, { idioma });
  }
}
