import { Service } from '@angular/core';
import { BehaviorSubject, Observable } from 'rxjs';

/** How many offers of the club are new: the badge of the tab bar. */
@Service()
export class OfferStorageService {
  private readonly offerAvailable = new BehaviorSubject<number | null>(null);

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
}
