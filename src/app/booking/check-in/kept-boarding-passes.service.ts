import { inject, Service } from '@angular/core';
import type { ConsultReservation } from '../bookings/consult-reservation';
import { loggable } from '../../core/errors/loggable';
import { StorageKey } from '../../core/storage/storage-keys';
import { StorageService } from '../../core/storage/storage.service';
import { DateUtils } from '../../core/utilities/date-utils';
import { type BoardingPasses, boardingPassesOf } from './boarding-pass-card';

/**
 * The boarding passes that were loaded: on a quay there is often no network to ask for them again.
 * They are gone after the trip, and when the member signs out.
 */
@Service()
export class KeptBoardingPassesService {
  private readonly storage = inject(StorageService);

  /** The trip that comes next first. */
  async all(): Promise<readonly BoardingPasses[]> {
    const kept = await this.storage.getList<BoardingPasses>(StorageKey.boardingPasses);
    return kept.filter(nextDay).sort((a, b) => nextDay(a)!.localeCompare(nextDay(b)!));
  }

  /** As the booking is now: it may have moved, or lost its passes. */
  keep(booking: ConsultReservation): Promise<void> {
    return this.storage
      .changeList<BoardingPasses>(StorageKey.boardingPasses, (kept) => {
        const passes = boardingPassesOf(booking);
        const others = kept.filter(
          (one) => nextDay(one) && one.trip.locator !== passes.trip.locator,
        );
        return passes.cards.length ? [...others, passes] : others;
      })
      .catch((error: unknown) => console.warn('Without passes to keep:', loggable(error)));
  }
}

/** On which somebody boards. A ship may leave after midnight that was to leave before. */
function nextDay({ cards }: BoardingPasses): string | undefined {
  const yesterday = DateUtils.parseDateAltaFormat(
    DateUtils.moveDay(DateUtils.today(), { days: -1 }),
  )!;
  return cards
    .map(({ dateTitle }) => dateTitle)
    .filter((day) => day >= yesterday)
    .sort()[0];
}
