import { inject, Service } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { NewReservationPersService } from '../bookings/new-reservation-pers.service';
import { NextTripPersService } from './next-trip-pers.service';

/** A search that is edited while its results wait: it can still be put back as it was. */
@Service()
export class CloseTripResumePersService {
  private readonly searches = inject(NextTripPersService);
  private readonly bookings = inject(NewReservationPersService);

  private readonly isEditing = new BehaviorSubject(false);
  private copy = this.copySearch();

  readonly dataClosePers$ = this.isEditing.asObservable();

  get dataCloseActual(): boolean {
    return this.isEditing.value;
  }

  setDataClosePersistence(isEditing: boolean): void {
    this.copy = this.copySearch();
    this.isEditing.next(isEditing);
  }

  /** The traveller closes the search without looking for other crossings. */
  cancelEditing(): void {
    if (!this.dataCloseActual) return;
    this.searches.setSearch(this.copy.search);
    this.bookings.setIsVeldrun(this.copy.isVeldrun);
    this.isEditing.next(false);
  }

  private copySearch() {
    return { search: this.searches.searchActual, isVeldrun: this.bookings.isVeldrun };
  }
}
