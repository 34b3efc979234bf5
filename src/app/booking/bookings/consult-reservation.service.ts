import { HttpErrorResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { delayWhen, map, type Observable, tap } from 'rxjs';
import { api, CommunicationService } from '../../core/http/communication.service';
import { currentLanguage } from '../../core/language/current-language';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { KeptBoardingPassesService } from '../check-in/kept-boarding-passes.service';
import { RutasService } from '../planning/rutas.service';
import { bookedLeg } from './booked-leg';
import type { ConsultReservation } from './consult-reservation';
import { readBooking } from './whole-booking';

/** Asks for stored bookings. To change one, open it in the change session. */
@Service()
export class ConsultReservationService {
  private readonly communication = inject(CommunicationService);
  private readonly translate = inject(TranslateService);
  private readonly routes = inject(RutasService);
  private readonly boardingPasses = inject(KeptBoardingPassesService);
  private readonly seen = new Map<string, ConsultReservation>();

  constructor() {
    // A member's bookings are nobody else's business.
    inject(UserDataPersService).memberLeft$.subscribe(() => this.seen.clear());
  }

  /** A booking as it was when it was last asked for: to be read at once, while it is asked for again. */
  lastSeen(localizador: string): ConsultReservation | undefined {
    return this.seen.get(localizador);
  }

  getConsultReservation(
    localizador: string,
    calcularPrecioSinExtras = false,
  ): Observable<ConsultReservation> {
    const idioma = currentLanguage(this.translate);
    const query = { localizador, idioma, calcularPrecioSinExtras };
    return this.communication.get<unknown>(api`consultarReservas`, query).pipe(
      map((record) => {
        const booking = readBooking(record);
        if (booking) return booking;
        // Fails like any other request whose answer is of no use.
        throw new HttpErrorResponse({ url: 'consultarReservas', status: 200 });
      }),
      delayWhen((booking) => this.routes.knowPorts(...portsOf(booking))),
      tap((booking) => {
        this.seen.set(localizador, booking);
        void this.boardingPasses.keep(booking);
      }),
    );
  }

  /** Euros that are still to be paid. */
  getPendingPayments(localizador: string): Observable<number> {
    return this.communication.get(api`reserva/importe/pendiente`, { localizador });
  }
}

const portsOf = (booking: ConsultReservation) =>
  (['ida', 'vuelta'] as const).flatMap((leg) => Object.values(bookedLeg(booking, leg).pasaje.ruta));
