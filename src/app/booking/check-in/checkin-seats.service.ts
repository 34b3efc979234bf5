/*
 * Turns the places chosen for each leg into requests and sums up the answers in one boolean. Both
 * public methods go through `forEachLeg`, which takes the places from the check-in store, while
 * the trip's data come from the stored reservation. Both stores therefore have to be filled for
 * the same booking before either method is called. The requests go out when the result is
 * subscribed to.
 */
import { inject, Service } from '@angular/core';
import { forkJoin, map, type Observable, of } from 'rxjs';
import { DeviceService } from '../../core/device/device.service';
import { api, CommunicationService } from '../../core/http/communication.service';
import { whole } from '../../core/http/whole-answer';
import { DateUtils } from '../../core/utilities/date-utils';
import { StringUtils } from '../../core/utilities/string-utils';
import type { TripLeg } from '../codes/trip-codes';
import type { ReservationLeg } from '../reservation/reservation';
import { ReservationPersService } from '../reservation/reservation-pers.service';
import type { CheckinSeatRequest, CheckinWebData } from './check-in';
import { CheckinStoreService } from './checkin-store.service';

/** Without a seat of one's own. */
const LOBBY = 'LOBBY';

/** A leg on which nobody has a seat of their own is checked in by the choice alone. */
export const hasSeats = (places: CheckinWebData | null): boolean =>
  Boolean(places?.passengers.some(({ selectedSeat }) => selectedSeat !== LOBBY));

/** Asks whether the chosen places of a stored booking can still be had, and takes them. */
@Service()
export class CheckinSeatsService {
  private readonly communication = inject(CommunicationService);
  private readonly device = inject(DeviceService);
  private readonly reservations = inject(ReservationPersService);
  private readonly store = inject(CheckinStoreService);

  /**
   * True when the server answers "OK" for each leg that was asked about, and also when there was
   * none to ask about.
   */
  getAvailableSeats(): Observable<boolean> {
    return this.forEachLeg((_leg, request) =>
      this.communication.post(api`checkin/consulta-dispo`, request),
    );
  }

  /** True when everybody has their place. */
  saveSeats(): Observable<boolean> {
    const sistema = this.device.getPlatformByDefault();
    // Saving names the leg and the platform in the address, whereas the body is built the same way
    // as for the question above.
    return this.forEachLeg((leg, request) => {
      const trayecto = leg === 'ida' ? 'IDA' : 'VUELTA';
      return this.communication.post(
        api`checkin/save?trayecto=${trayecto}&sistema=${sistema}`,
        request,
      );
    });
  }

  /**
   * Sends one request for each leg on which somebody has a seat of their own. If the way out has
   * seat "4A" and the way back just "LOBBY", one request goes out, and its answer alone decides.
   */
  private forEachLeg(
    send: (leg: TripLeg, request: CheckinSeatRequest) => Observable<{ estado: string }>,
  ): Observable<boolean> {
    const { ida, vuelta } = this.store.breakdownCheckinStore();
    // `hasSeats` is false for null too, which is what makes the `!` below hold.
    const answers = [['ida', ida] as const, ['vuelta', vuelta] as const]
      .filter(([, places]) => hasSeats(places))
      .map(([leg, places]) =>
        send(leg, this.getRequestCheckin(leg, places!)).pipe(whole('checkin', ['estado'])),
      );
    // `forkJoin` of an empty list completes without a value, so a caller would wait for an answer
    // in vain; hence `of(true)`. With two legs it emits once both have completed, and "OK" beside
    // any other state gives false. An error on either leg fails the whole.
    return answers.length
      ? forkJoin(answers).pipe(map((all) => all.every((answer) => answer.estado === 'OK')))
      : of(true);
  }

  /**
   * The trip's data are those of the given leg, but the holder is the first passenger of the
   * booking, and the documents are looked up on the way out for both legs. A seat "4A" goes into
   * `etiqueta` with an empty `numero`; "LOBBY" fills both.
   */
  private getRequestCheckin(leg: TripLeg, { passengers }: CheckinWebData): CheckinSeatRequest {
    const booked = this.reservations.reservationTripActual[leg];
    const holder = this.reservations.reservationChangeActual?.pasajero[0];
    return {
      datosViaje: {
        fecha: DateUtils.parseDateAltaFormat(booked.departureDate) ?? '',
        hora: booked.departureHour,
        origen: booked.originPort,
        destino: booked.destinationPort,
        buque: booked.codBuque ?? '',
        localizador: this.reservations.getModifyinbReservation().locator,
        dni: holder?.DNIPasajero ?? '',
        listadoAco: true,
      },
      pasajeros: passengers.map(({ name, selectedSeat, type, baby = false }) => ({
        tte: '',
        numero: selectedSeat === LOBBY ? LOBBY : '',
        etiqueta: selectedSeat,
        tipoProducto: type,
        dni: documentOf(name, this.reservations.reservationTripActual.ida),
        bebe: baby,
      })),
      forzarCheckInWeb: false,
    };
  }
}

/**
 * Places carry a full name and no document, so the traveller is found by joining the three name
 * parts in the order that `CheckinPassenger` uses. Undefined when no name matches.
 */
function documentOf(fullName: string, { checkout }: ReservationLeg): string | undefined {
  return checkout.passengers.find(({ name, lastName, secondLastName }) =>
    StringUtils.isSameName([name, lastName, secondLastName].join(' '), fullName),
  )?.documentId;
}
