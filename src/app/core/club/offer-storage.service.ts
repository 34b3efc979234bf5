import { inject, Service } from '@angular/core';
import {
  BehaviorSubject,
  combineLatest,
  distinctUntilChanged,
  filter,
  map,
  Observable,
  startWith,
  switchMap,
} from 'rxjs';
import { PauseService } from '../device/pause.service';
import { UserDataPersService } from '../member/user-data-pers.service';
import { DateUtils } from '../utilities/date-utils';
import { optional } from '../utilities/streams';
import { LoyaltyService } from './loyalty.service';

/** Offers that began longer ago are no news. */
const NEW_OFFER_DAYS = 5;

/** How many offers of the club are new: the badge of the tab bar. Counted for each member who comes, and after a pause. */
@Service()
export class OfferStorageService {
  private readonly loyalty = inject(LoyaltyService);
  private readonly members = inject(UserDataPersService);
  private readonly offerAvailable = new BehaviorSubject<number | null>(null);

  constructor() {
    this.members.memberLeft$.subscribe(() => this.setOfferAvailable(0));
    const member$ = this.members.userData$.pipe(
      map(({ customerId }) => customerId),
      distinctUntilChanged(),
    );
    combineLatest([member$, inject(PauseService).ended$.pipe(startWith(undefined))])
      .pipe(
        filter(([customerId]) => customerId !== ''),
        switchMap(() => this.loyalty.getClubOffers().pipe(optional('the count of new offers'))),
      )
      .subscribe((offers) =>
        this.showNotificationsOffer(offers.map(({ start_time }) => start_time)),
      );
  }

  /** Null before the first count. */
  getOfferAvailable(): number | null {
    return this.offerAvailable.value;
  }

  getOfferAvailable$(): Observable<number | null> {
    return this.offerAvailable.asObservable();
  }

  setOfferAvailable(count: number): void {
    this.offerAvailable.next(count);
  }

  /** Offers that are still to begin count as new too. */
  private showNotificationsOffer(startTimes: readonly string[]): void {
    const threshold = DateUtils.sumDays(new Date(), -NEW_OFFER_DAYS);
    this.setOfferAvailable(startTimes.filter((time) => new Date(time) >= threshold).length);
  }
}
