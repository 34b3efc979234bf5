import { Component, inject, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { NavigateReserDataService } from '../../../booking/bookings/navigate-reser-data.service';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { WarningComponent } from '../../../ui-kit/warning/warning.component';

/** Nothing sails as searched. */
@Component({
  selector: 'app-booking-warning-no-route-travel',
  imports: [IconComponent, TranslatePipe, WarningComponent],
  template: `
    <app-warning
      icon="corvenna-boat"
      [heading]="'ACCOMMODATION.WARNING_NO_ROUTE_TRAVEL.TXT_1' | translate"
    >
      <p class="quiet">{{ 'ACCOMMODATION.WARNING_NO_ROUTE_TRAVEL.WARNING_ROUTE' | translate }}</p>
      @if (change().isModification) {
        <button type="button" class="button" (click)="bookingDetail.returnToBooking()">
          {{ 'ACCOMMODATION.WARNING_NO_ROUTE_TRAVEL.BACK_MODIFICATION' | translate }}
          <corvenna-icon name="corvenna-arrow-right" />
        </button>
      } @else {
        <button type="button" class="button" (click)="goToSearch.emit()">
          {{ 'ACCOMMODATION.WARNING_NO_ROUTE_TRAVEL.OTRAS_FECHAS' | translate }}
          <corvenna-icon name="corvenna-arrow-right" />
        </button>
      }
    </app-warning>
  `,
})
export class NoRouteWarningComponent {
  protected readonly bookingDetail = inject(NavigateReserDataService);

  readonly goToSearch = output<void>();

  protected readonly change = inject(ReservationPersService).getModifyinbReservation;
}
