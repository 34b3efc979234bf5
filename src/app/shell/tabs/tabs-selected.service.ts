import { Service } from '@angular/core';
import { BehaviorSubject, distinctUntilChanged, filter } from 'rxjs';

/** The tab on screen. Pages reload when theirs is selected, not when it is tapped once more. */
@Service()
export class TabsSelectedService {
  private readonly selected = new BehaviorSubject('');

  readonly dataTabsPers$ = this.selected.pipe(distinctUntilChanged());
  readonly dataFilterHome = this.whenSelected('next-trip');
  readonly dataFilterBookings = this.whenSelected('bookings');
  readonly dataFilterCoupons = this.whenSelected('coupons');

  setTabsPersistence(tab: string): void {
    this.selected.next(tab);
  }

  private whenSelected(tab: string) {
    return this.dataTabsPers$.pipe(filter((selected) => selected === tab));
  }
}
