import { inject, Service } from '@angular/core';
import { NavController } from '@ionic/angular';
import { CloseTripResumePersService } from '../../../booking/search/close-trip-resume-pers.service';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';

/** Starts a search. */
@Service()
export class TripResumeService {
  private readonly searches = inject(NextTripPersService);
  private readonly editedSearch = inject(CloseTripResumePersService);
  private readonly navigation = inject(NavController);

  /** Looks for crossings with the criteria as they stand. */
  searchTrips(): void {
    this.editedSearch.setDataClosePersistence(false);
    this.searches.updateNextTripPlanning({ isStarted: true });
    void this.navigation.navigateForward('/accommodations');
  }
}
