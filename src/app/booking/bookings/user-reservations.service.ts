/*
 * Joins the signed-in member's credentials with a period and asks the server for the bookings
 * whose trips fall in it, with the rows passing through `wholeRows` on their way to the caller.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { api, CommunicationService } from '../../core/http/communication.service';
import { wholeRows } from '../../core/http/whole-answer';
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
    // Read at each call rather than once on creation, so a request carries whoever is signed in at
    // that moment. A period without `fechaFin` adds no such parameter.
    const { customerId, token } = this.members.userData;
    return this.communication
      .get<readonly UserReservation[]>(
        api`reservasusuario`,
        { customerId, token, ...period },
        'list',
      )
      .pipe(
        wholeRows('reservasusuario', [
          'localizadorReserva',
          'origenIda',
          'destinoIda',
          'fechaSalidaIda',
        ]),
      );
  }
}
