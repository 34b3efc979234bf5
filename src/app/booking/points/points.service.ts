import { inject, Service } from '@angular/core';
import { forkJoin, map, type Observable, tap } from 'rxjs';
import { LoyaltyConstant } from '../../core/club/club-codes';
import { PointsBalanceService } from '../../core/club/points-balance.service';
import { api, CommunicationService } from '../../core/http/communication.service';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { DateUtils } from '../../core/utilities/date-utils';
import { EnrolmentChannel } from '../codes/booking-codes';
import type { PointsCardData } from '../reservation/points-card-data';
import { ReservationPersService } from '../reservation/reservation-pers.service';
import { vehicleAmount } from '../reservation/reservation-totals';
import { NextTripPersService } from '../search/next-trip-pers.service';

/** Amounts are euros. */
export interface PointsEstimateRequest {
  readonly channel: typeof EnrolmentChannel.app;
  /** The member's document. */
  readonly doc_id: string;
  /** "DEN-IBZ" */
  readonly journey_cd: string;
  /** Without the vehicles. */
  readonly journey_amount: number;
  readonly vehicle_amount: number;
  readonly loyalty_unit_id: typeof LoyaltyConstant.loyaltyUnitId;
  readonly round_trip: boolean;
}

const { loyaltyUnitId } = LoyaltyConstant;
/** Vehicles earn points up to this amount. */
const MOST_FOR_VEHICLES = 2000;

/** The club's points that a booking earns. */
@Service()
export class PointsService {
  private readonly communication = inject(CommunicationService);
  private readonly balance = inject(PointsBalanceService);
  private readonly members = inject(UserDataPersService);
  private readonly reservations = inject(ReservationPersService);
  private readonly searches = inject(NextTripPersService);

  getPoints(
    request: PointsEstimateRequest,
  ): Observable<{ readonly loyalty_unit_quantity: number }> {
    const vehicle_amount = Math.min(request.vehicle_amount, MOST_FOR_VEHICLES);
    return this.communication.post(api`obtenerPuntos`, { ...request, vehicle_amount });
  }

  /** Of the booking in the stores, at another price where it is being changed. */
  estimate(price?: number): Observable<number> {
    const { ida, importesTotales } = this.reservations.reservationTripActual;
    // A stored booking has only the total that was booked.
    const total =
      price ?? (this.reservations.reservationTotalActual || importesTotales.importeReserva);
    const vehicles = this.getVehicleAmount();
    return this.getPoints({
      channel: EnrolmentChannel.app,
      doc_id: this.members.user.data.docNumber,
      journey_cd: `${ida.originPort}-${ida.destinationPort}`,
      journey_amount: total - vehicles,
      vehicle_amount: vehicles,
      loyalty_unit_id: loyaltyUnitId,
      round_trip: this.searches.isTwoWay,
    }).pipe(map((answer) => answer.loyalty_unit_quantity));
  }

  /** What the vehicles of the booking cost, trailers and their surcharge included. */
  getVehicleAmount(): number {
    return vehicleAmount(this.reservations.reservationTripActual, this.searches.isTwoWay);
  }

  loadPointsCardData(): Observable<PointsCardData> {
    return forkJoin([
      this.estimate(),
      this.balance.loadBalance(),
      this.balance.loadExpiring(),
    ]).pipe(
      map(([points, balance, expiring]) => ({
        points,
        userAvailablePoints: balance?.available ?? 0,
        expiryPoints: expiring?.quantity ?? 0,
        expiryDate: DateUtils.toFormat(expiring?.date, 'DD/MM/YYYY'),
      })),
      tap((card) => this.reservations.setPointsCardData(card)),
    );
  }
}
