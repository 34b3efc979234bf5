import { Component, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { NewCrossingComponent } from '../new-crossing.component';

const texts = 'CHANGE_MY_TRIP.HOUR.';

/** Another hour on the booked days: the traveller chooses among all crossings of one of them, or both. */
@Component({
  selector: 'app-change-my-trip-hour',
  imports: [NewCrossingComponent],
  template: `
    <app-new-crossing
      [heading]="texts + 'HEADER'"
      [question]="texts + 'TITLE'"
      [texts]="[texts + 'TEXT_1', texts + 'TEXT_2', texts + 'TEXT_3']"
      [button]="texts + 'BTN'"
      buttonId="search-new-hours"
      (next)="goAccommodations()"
    />
  `,
})
export class ChangeMyTripHourPage {
  private readonly navigation = inject(NavController);

  protected readonly texts = texts;

  protected goAccommodations(): void {
    void this.navigation.navigateRoot('/accommodations');
  }
}
