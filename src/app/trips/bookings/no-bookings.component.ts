import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { WarningComponent } from '../../ui-kit/warning/warning.component';

/** Stands in an empty list of bookings, and leads to a first one. */
@Component({
  selector: 'app-booking-warning-no-bookings, app-booking-warning-no-bookings-past',
  imports: [TranslatePipe, WarningComponent],
  template: `
    <app-warning icon="corvenna-boat-w" [heading]="texts() + 'TEXT_1' | translate">
      <p class="quiet">{{ texts() + 'TEXT_2' | translate }}</p>
      <button type="button" class="button" (click)="goToSearch.emit()">
        {{ texts() + 'SEARCH' | translate }}
      </button>
    </app-warning>
  `,
})
export class NoBookingsComponent {
  /** Where the keys of its texts begin: for coming or for previous trips. */
  readonly texts = input.required<'BOOKINGS.NO_BOOKING.' | 'BOOKINGS.NO_BOOKING_PAST.'>();
  readonly goToSearch = output();
}
