import { Service, signal } from '@angular/core';
import type { ConsultReservation } from '../bookings/consult-reservation';
import type { TripLeg } from '../codes/trip-codes';
import type { CheckinStatus, CheckinWebData } from './check-in';
import { isToCheckIn, legCheckin } from './leg-check-in';

type EachLeg<Value> = Readonly<Record<TripLeg, Value>>;

/** What an online check-in knows of its booking. */
@Service()
export class CheckinStoreService {
  private readonly places = signal<readonly CheckinWebData[]>([]);
  private readonly status = signal<CheckinStatus | null>(null);
  private readonly urls = signal<readonly string[]>([]);
  private readonly before = signal<ConsultReservation | null>(null);

  /** The places of each leg that is being checked in. */
  get dataWeb(): readonly CheckinWebData[] {
    return this.places();
  }

  get checkinStatus(): CheckinStatus | null {
    return this.status();
  }

  /** Where a check-in was begun from, and so where it leads back to. */
  get lastPreviousUrl(): string | undefined {
    return this.urls().at(-1);
  }

  /** The booking before anything was paid in this check-in; none as long as nothing was. */
  get bookedBefore(): ConsultReservation | null {
    return this.before();
  }

  /** Something is about to be paid. After a try that ended halfway it isn't for the first time. */
  keepBooked(booking: ConsultReservation | null): void {
    this.before.update((before) => before ?? booking);
  }

  setDataWeb(places: readonly CheckinWebData[]): void {
    this.places.set(places);
  }

  setCheckinStatus(status: CheckinStatus): void {
    this.status.set(status);
  }

  /** Another check-in begins. */
  setPreviousUrl(url: string): void {
    this.before.set(null);
    this.urls.update((urls) => [...urls, url]);
  }

  isCheckinView(url: string): boolean {
    return url.includes('/checkin/');
  }

  /** A single entry belongs to the leg that can be checked in, the way out before the way back. */
  breakdownCheckinStore(): EachLeg<CheckinWebData | null> {
    const [first = null, second] = this.dataWeb;
    if (second) return { ida: first, vuelta: second };
    const { ida, vuelta } = this.isCheckinType();
    return { ida: ida ? first : null, vuelta: !ida && vuelta ? first : null };
  }

  /** Once this check-in has ended. An earlier one may have been for the other leg. */
  get checkedInLegs(): readonly TripLeg[] {
    const status = this.checkinStatus;
    const places = this.breakdownCheckinStore();
    return (['ida', 'vuelta'] as const).filter(
      (leg) => places[leg] || (status && legCheckin(status, leg).isCompleted),
    );
  }

  /** The legs that are being checked in. */
  isCheckinType(): EachLeg<boolean> {
    const hasBoth = this.dataWeb.length > 1;
    const status = this.checkinStatus;
    const takesPart = (leg: TripLeg) =>
      hasBoth || (status !== null && isToCheckIn(legCheckin(status, leg)));
    return { ida: takesPart('ida'), vuelta: takesPart('vuelta') };
  }
}
