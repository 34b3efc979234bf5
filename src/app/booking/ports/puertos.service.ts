import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { Observable } from 'rxjs';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { BrowserService } from '../../core/device/browser.service';
import { api, CommunicationService } from '../../core/http/communication.service';
import { currentLanguage } from '../../core/language/current-language';
import { LoadingService } from '../../core/messages/loading.service';
import { keptList } from '../../core/reference/kept-list';

/** Where a port lies. */
interface PortLocation {
  readonly codigo: string;
  readonly latitud: number | string;
  readonly longitud: number | string;
}

/** The ports on the map. */
@Service()
export class PuertosService {
  private readonly communication = inject(CommunicationService);
  private readonly translate = inject(TranslateService);
  private readonly configuration = inject(AppConfigurationService);
  private readonly browser = inject(BrowserService);
  private readonly loading = inject(LoadingService);

  private readonly ports = keptList(() =>
    this.communication.get<readonly PortLocation[]>(
      api`puertos`,
      { idioma: currentLanguage(this.translate) },
      'list',
    ),
  );

  getPuertos(): Observable<readonly PortLocation[]> {
    return this.ports;
  }

  /** Shows the way to a port. */
  openMap(code: string): void {
    this.loading.during(this.getPuertos()).subscribe((ports) => {
      // The company may list a port again with a better place.
      const port = ports.filter(({ codigo }) => codigo === code).at(-1);
      const place = port ? `${port.latitud},${port.longitud}` : '';
      this.browser.open(`${this.configuration.get('mapSearch')}?q=${place}`);
    });
  }
}
