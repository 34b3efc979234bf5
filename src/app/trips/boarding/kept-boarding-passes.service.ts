import { inject, Service } from '@angular/core';
import type { ConsultReservation } from '../../booking/bookings/consult-reservation';
import { StorageKey } from '../../core/storage/storage-keys';
import { StorageService } from '../../core/storage/storage.service';
import { DateUtils } from '../../core/utilities/date-utils';

/**
 * The bookings whose passes were opened: on a quay there is often no network to ask for them again.
 * A member who signs out takes them along.
 */
@Service()
export class KeptBoardingPassesService {
  private readonly storage = inject(StorageService);

  /** One booking, or the one that leaves next. */
  async find(localizador?: string): Promise<ConsultReservation | undefined> {
    const bookings = await this.bookings();
    return localizador
      ? bookings.find(({ reserva }) => reserva.localizadorReserva === localizador)
      : bookings.sort((one, other) => lastDay(one).localeCompare(lastDay(other)))[0];
  }

  async keep(booking: ConsultReservation): Promise<void> {
    const { localizadorReserva } = booking.reserva;
    const others = (await this.bookings()).filter(
      ({ reserva }) => reserva.localizadorReserva !== localizadorReserva,
    );
    await this.storage.setObject(StorageKey.boardingPasses, [...others, booking]);
  }

  /** Without those that are over. */
  private async bookings(): Promise<ConsultReservation[]> {
    const key = StorageKey.boardingPasses;
    const kept = (await this.storage.getReadableObject<ConsultReservation[]>(key)) ?? [];
    const today = DateUtils.today('YYYY-MM-DD');
    return kept.filter((booking) => lastDay(booking) >= today);
  }
}

const lastDay = ({ ida, vuelta }: ConsultReservation): string =>
  vuelta.pasajeVta.llegadaVta.fechaLlegadaVta || ida.pasajeIda.llegadaIda.fechaLlegadaIda;
