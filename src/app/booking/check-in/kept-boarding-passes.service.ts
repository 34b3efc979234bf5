import { inject, Service } from '@angular/core';
import type { ConsultReservation } from '../bookings/consult-reservation';
import { loggable } from '../../core/errors/loggable';
import { StorageKey } from '../../core/storage/storage-keys';
import { StorageService } from '../../core/storage/storage.service';
import { byNextCrossing, nextCrossing } from '../rules/trip-progress';
import { type BoardingPasses, boardingPassesOf } from './boarding-pass-card';

/**
 * The boarding passes that were loaded: on a quay there is often no network to ask for them again.
 * They are gone after the last crossing, and when the member signs out.
 */
@Service()
export class KeptBoardingPassesService {
  private readonly storage = inject(StorageService);

  /** The trip that goes on first comes first. */
  async all(): Promise<readonly BoardingPasses[]> {
    const kept = await this.storage.getList<BoardingPasses>(StorageKey.boardingPasses);
    return kept.filter(isNeeded).sort((one, other) => byNextCrossing(one.trip, other.trip));
  }

  async has(locator: string): Promise<boolean> {
    return (await this.all()).some(({ trip }) => trip.locator === locator);
  }

  /** As the booking is now: it may have moved, or lost its passes. */
  keep(booking: ConsultReservation): Promise<void> {
    return this.storage
      .changeList<BoardingPasses>(StorageKey.boardingPasses, (kept) => {
        const passes = boardingPassesOf(booking);
        const others = kept.filter(
          (one) => isNeeded(one) && one.trip.locator !== passes.trip.locator,
        );
        return passes.cards.length ? [...others, passes] : others;
      })
      .catch((error: unknown) => console.warn('Without passes to keep:', loggable(error)));
  }
}

/** Also before those of the way back are there: they are asked for by the trip that the phone knows. */
const isNeeded = ({ trip }: BoardingPasses) => nextCrossing(trip) !== undefined;
