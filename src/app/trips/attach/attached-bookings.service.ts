import { computed, inject, Service, signal } from '@angular/core';
import {
  catchError,
  defaultIfEmpty,
  forkJoin,
  map,
  type Observable,
  of,
  type Subscription,
  takeUntil,
} from 'rxjs';
import type { ConsultReservation } from '../../booking/bookings/consult-reservation';
import { NewReservationPersService } from '../../booking/bookings/new-reservation-pers.service';
import { outlineOf } from '../../booking/bookings/trip-outline';
import { readBooking } from '../../booking/bookings/whole-booking';
import { KeptBoardingPassesService } from '../../booking/check-in/kept-boarding-passes.service';
import { isTripOver } from '../../booking/rules/trip-progress';
import { loggable } from '../../core/errors/loggable';
import { isRefusal } from '../../core/errors/refusal';
import { UserDataPersService } from '../../core/member/user-data-pers.service';
import { StorageKey } from '../../core/storage/storage-keys';
import { StorageService } from '../../core/storage/storage.service';
import { triedAgain } from '../../core/utilities/streams';
import { NewReservationService } from './new-reservation.service';

/** What finds a booking that somebody has added. */
interface AttachedBooking {
  readonly localizador: string;
  readonly documento: string;
}

/**
 * The trips that were added by their locator. They stay until their end, also when the app is closed
 * meanwhile, or until somebody signs out.
 */
@Service()
export class AttachedBookingsService {
  private readonly storage = inject(StorageService);
  private readonly store = inject(NewReservationPersService);
  private readonly reservations = inject(NewReservationService);
  private readonly passes = inject(KeptBoardingPassesService);
  private readonly members = inject(UserDataPersService);

  private readonly state = signal<'reading' | 'failed' | undefined>(undefined);
  private request: Subscription | undefined;
  readonly isReading = computed(() => this.state() === 'reading');
  /** Some of them are missing since the app was opened. */
  readonly hasFailed = computed(() => this.state() === 'failed');

  attach(booking: ConsultReservation, documento: string): void {
    this.show(booking);
    // Somebody looks up an earlier trip.
    if (isOver(booking)) return;
    const row = { localizador: booking.reserva.localizadorReserva, documento };
    this.change((kept) => [...kept.filter(isOther(row)), row]);
  }

  /** Reads those that an earlier start has left, and those that seem to be over: they may have moved. */
  async refresh(): Promise<void> {
    const kept = await this.storage.getList<AttachedBooking>(StorageKey.attachedBookings);
    const unclear = kept.filter(({ localizador }) => {
      const booking = this.store.attachedBooking(localizador);
      return !booking || isOver(booking);
    });
    // On a quay its answer may never come.
    this.request?.unsubscribe();
    this.state.set(unclear.length ? 'reading' : undefined);
    this.request = forkJoin(unclear.map((row) => this.read(row)))
      .pipe(
        map((found) => (found.includes(false) ? 'failed' : undefined)),
        takeUntil(this.members.memberLeft$),
        defaultIfEmpty(undefined),
      )
      .subscribe((state) => this.state.set(state));
  }

  /** False when nobody has answered. */
  private read(row: AttachedBooking): Observable<boolean> {
    return this.reservations.getReservation(row.localizador, row.documento).pipe(
      triedAgain(),
      map((found) => {
        const booking = readBooking(found);
        if (booking && isOver(booking)) this.forget(row);
        else if (booking) this.show(booking);
        return booking !== undefined;
      }),
      catchError((error: unknown) => {
        console.warn('Without a trip that was added:', loggable(error));
        // The company knows it no more.
        if (isRefusal(error)) this.forget(row);
        return of(isRefusal(error));
      }),
    );
  }

  private show(booking: ConsultReservation): void {
    this.store.setDataReservationPersistence(booking);
    void this.passes.keep(booking);
  }

  private forget(row: AttachedBooking): void {
    this.store.removeAttached(row.localizador);
    this.change((kept) => kept.filter(isOther(row)));
  }

  private change(change: (kept: readonly AttachedBooking[]) => readonly AttachedBooking[]): void {
    this.storage
      .changeList(StorageKey.attachedBookings, change)
      .catch((error: unknown) => console.warn('Without the trips to keep:', loggable(error)));
  }
}

const isOver = (booking: ConsultReservation) => isTripOver(outlineOf(booking));
const isOther =
  ({ localizador }: AttachedBooking) =>
  (row: AttachedBooking) =>
    row.localizador !== localizador;
