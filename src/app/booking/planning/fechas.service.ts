import { inject, Service } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { api, CommunicationService } from '../../core/http/communication.service';
import { whole } from '../../core/http/whole-answer';
import { DateUtils } from '../../core/utilities/date-utils';

/** The days on which a route sails, `YYYY-MM-DD`; those by way of another port apart. */
export interface SailingDates {
  readonly fechasIda: readonly string[];
  readonly fechasVuelta: readonly string[];
  readonly fechasAlternativaIda: readonly string[];
  readonly fechasAlternativaVuelta: readonly string[];
}

@Service()
export class FechasService {
  private readonly communication = inject(CommunicationService);

  /** A port that isn't known leaves its place in the path empty. */
  obtenerFechas(
    tripType: string,
    originNode: string,
    destinationNode: string,
    originPort = '',
    destinationPort = '',
  ): Observable<SailingDates> {
    const address = api`fechas/${tripType}/${originNode}/${destinationNode}/${originPort}/${destinationPort}`;
    return this.communication.get<Partial<SailingDates>>(address).pipe(
      whole('fechas', ['fechasIda']),
      map((dates) => ({
        fechasIda: toDays(dates.fechasIda),
        fechasVuelta: toDays(dates.fechasVuelta),
        fechasAlternativaIda: toDays(dates.fechasAlternativaIda),
        fechasAlternativaVuelta: toDays(dates.fechasAlternativaVuelta),
      })),
    );
  }
}

const toDays = (dates: readonly string[] | null | undefined) =>
  (dates ?? []).flatMap((date) => DateUtils.parseDateAltaFormat(date) ?? []);
