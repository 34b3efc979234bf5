import { HttpErrorResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { api, CommunicationService } from '../../core/http/communication.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import type { UserReservation } from './user-reservation';

/** Days that trips leave on, `DD/MM/YYYY`. */
interface Period {
  readonly fechaInicio: string;
  readonly fechaFin?: string;
}

/** The bookings of the signed-in member. The one that leaves last comes first. */
@Service()
export class UserReservationsService {
  private readonly communication = inject(CommunicationService);
  private readonly members = inject(UserDataPersService);

  getUserReservations(period: Period): Observable<readonly UserReservation[]> {
    const { customerId, token } = this.members.userData;
    return this.communication
      .get<readonly (UserReservation | null)[]>(
        api`reservasusuario`,
        { customerId, token, ...period },
        'list',
      )
      .pipe(map(readable));
  }
}

/** One row that says nothing doesn't hide the others. */
function readable(rows: readonly (UserReservation | null)[]): readonly UserReservation[] {
  const told = rows.filter(
    (row) => row?.localizadorReserva && row.origenIda && row.destinoIda && row.fechaSalidaIda,
  ) as readonly UserReservation[];
  // Whoever has bookings isn't told that there are none.
  if (rows.length && !told.length) {
    throw new HttpErrorResponse({ url: 'reservasusuario', status: 200 });
  }
  return told;
}
