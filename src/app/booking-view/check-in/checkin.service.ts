import { inject, Service } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslateService } from '@ngx-translate/core';
import { map, type Observable, of, switchMap } from 'rxjs';
import { ConsultReservationService } from '../../booking/bookings/consult-reservation.service';
import type { CheckinStatus } from '../../booking/check-in/check-in';
import { hasOnlineCheckin } from '../../booking/check-in/boarding';
import { bookedRoute } from '../../booking/check-in/leg-check-in';
import type { TripLeg } from '../../booking/codes/trip-codes';
import { api, CommunicationService } from '../../core/http/communication.service';
import { whole } from '../../core/http/whole-answer';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { BoardingCardsModalComponent } from './boarding-cards-modal.component';

/** What a check-in begins with: the locator of its booking, and how far it was when that was last asked. */
export interface CheckinBooking {
  readonly reservationId: string;
  readonly status: CheckinStatus;
}

interface BoardingRequest {
  readonly reservationId: string;
  readonly status: CheckinStatus | null | undefined;
  /** The page that is asked to come back. */
  readonly origin?: 'reservation' | 'bookings';
  readonly confirmacion?: boolean;
}

/** The state of online check-ins, and the one road from every button to boarding passes. */
@Service()
export class CheckinService {
  private readonly communication = inject(CommunicationService);
  private readonly navigation = inject(NavController);
  private readonly modals = inject(ModalService);
  private readonly bookings = inject(ConsultReservationService);
  private readonly translate = inject(TranslateService);

  getCheckinStatus(localizador: string): Observable<CheckinStatus> {
    return this.communication.get<CheckinStatus>(api`checkin/status`, { localizador }).pipe(
      whole('checkin/status', ['localizador']),
      switchMap((status) => (status.idaRoute ? of(status) : this.withRoute(status))),
    );
  }

  /** Leads to what can be done now: check in, read how far it is, or show the passes. */
  boardingCardsOptionClick(request: BoardingRequest): void {
    const { reservationId, status } = request;
    if (status && hasOnlineCheckin(status)) {
      const isOpen = status.checkinTripAvailableIda || status.checkinTripAvailableVta;
      const isBegun = status.checkinCompletedIda || status.checkinCompletedVta;
      if (isOpen && !isBegun && !status.checkinExcluded) {
        this.openCheckinFlow({ reservationId, status });
      } else {
        this.openCheckinModal({ reservationId, status });
      }
    } else {
      this.goToBoardingCard(request);
    }
  }

  openCheckinFlow(booking: CheckinBooking): void {
    void this.navigation.navigateRoot('/checkin/summary', { state: booking });
  }

  openCheckinModal(booking: CheckinBooking): void {
    const { localizador } = booking.status;
    const latest = this.getCheckinStatus(localizador);
    this.modals
      .show('white', {
        childComponent: BoardingCardsModalComponent,
        parameters: { known: booking.status, latest },
      })
      .subscribe((next) => {
        if (next === 'checkin') this.openCheckinFlow(booking);
        else if (next) this.goToBoardingCardOf(next, localizador);
      });
  }

  /** The boarding passes of one leg. */
  goToBoardingCardOf(leg: TripLeg, localizador: string): void {
    void this.navigation.navigateForward('/boarding-card', {
      state: {
        localizador,
        isFromReservationData: true,
        cardsSelection: leg === 'ida' ? 'IDA' : 'VUELTA',
      },
    });
  }

  goToBoardingCard({
    reservationId,
    origin,
    confirmacion = false,
  }: Pick<BoardingRequest, 'reservationId' | 'origin' | 'confirmacion'>): void {
    void this.navigation.navigateRoot('/boarding-card', {
      state: {
        localizador: reservationId,
        isFromReservationData: origin === 'reservation',
        confirmacion,
        isFromBookings: origin === 'bookings',
      },
    });
  }

  private withRoute(status: CheckinStatus): Observable<CheckinStatus> {
    const translate = (key: string) => this.translate.instant(key) as string;
    return this.bookings
      .getConsultReservation(status.localizador)
      .pipe(map((booking) => ({ ...status, idaRoute: bookedRoute(booking, translate) })));
  }
}
