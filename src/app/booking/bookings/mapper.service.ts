import { inject, Service } from '@angular/core';
import { AppInfo } from '../../core/device/app-info';
import { DeviceService } from '../../core/device/device.service';
import { StorageService } from '../../core/storage/storage.service';
import { TripType } from '../codes/trip-codes';
import { ReservationPersService } from '../reservation/reservation-pers.service';
import { NextTripPersService } from '../search/next-trip-pers.service';
import type { BookedTrip } from './booked-trip';
import type { BookingRequest, CreateReservationRequest } from './create-reservation';
import {
  getAdditionalServices,
  getCreateReservationData,
  type ReservationToSend,
} from './create-reservation-request';

/** Writes the booking that the stores hold as the company wants to receive it. */
@Service()
export class MapperService {
  private readonly reservations = inject(ReservationPersService);
  private readonly searches = inject(NextTripPersService);
  private readonly storage = inject(StorageService);
  private readonly appInfo = inject(AppInfo);
  private readonly device = inject(DeviceService);

  async getBookingRequest(retarificar = true): Promise<BookingRequest> {
    return {
      crearReserva: await this.getCreateReservationData(retarificar),
      serviciosAdicionales: this.getAdditionalServices(),
    };
  }

  /** Without `retarificar` the company keeps the fares that were paid. */
  async getCreateReservationData(retarificar = true): Promise<CreateReservationRequest> {
    const source = this.reservationToSend;
    const appVersion = (await this.appInfo.installed())?.version ?? null;
    return getCreateReservationData(source, { retarificar, appVersion });
  }

  getAdditionalServices(): BookingRequest['serviciosAdicionales'] {
    return getAdditionalServices(this.reservationToSend, this.storage.getColaborateGNLSync());
  }

  /** What a save would send of a stored booking that nobody has changed. */
  getBookedRequest({ contribution, search, ...trip }: BookedTrip): BookingRequest {
    const { planning, tripType } = search;
    const source = {
      ...trip,
      search: { ...planning, sistema: this.device.deviceType },
      tripType: tripType ?? TripType.ida,
    };
    return {
      crearReserva: getCreateReservationData(source, { retarificar: true, appVersion: null }),
      serviciosAdicionales: getAdditionalServices(source, contribution),
    };
  }

  private get reservationToSend(): ReservationToSend {
    return {
      reservation: this.reservations.reservationTripActual,
      modification: this.reservations.getModifyinbReservation(),
      tim: this.reservations.getTim(),
      search: this.searches.nextTripPlanningActual,
      tripType: this.searches.tripActualSelectionActual ?? TripType.ida,
    };
  }
}
