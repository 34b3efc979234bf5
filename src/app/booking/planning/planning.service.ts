import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { from, map, type Observable, switchMap } from 'rxjs';
import { AppInfo } from '../../core/device/app-info';
import { api, CommunicationService } from '../../core/http/communication.service';
import { currentLanguage } from '../../core/language/current-language';
import type { PlanningRequest } from '../search/planning-request';
import { readAnswer } from './planning-answer';
import type { PlanningDay } from './planning-day';

/** Asks for the sailings, accommodations and fares of a search. */
@Service()
export class PlanningService {
  private readonly communication = inject(CommunicationService);
  private readonly appInfo = inject(AppInfo);
  private readonly translate = inject(TranslateService);

  /**
   * The going day, then the return day. With `range` each direction is a run of days in which the
   * asked one is the fourth. The server searches between nodes: see `getNodeByCode`.
   */
  getPlanning(search: PlanningRequest, range: boolean): Observable<readonly PlanningDay[]> {
    return from(this.appInfo.version()).pipe(
      switchMap((version) => {
        const idioma = currentLanguage(this.translate);
        const address = api`planificacion?idioma=${idioma}&rango=${range}&version=${version}`;
        return this.communication.post<readonly PlanningDay[]>(address, search, 'list');
      }),
      map(readAnswer),
    );
  }
}
