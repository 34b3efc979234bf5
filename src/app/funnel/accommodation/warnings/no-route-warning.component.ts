import { Component, inject, input, output } from '@angular/core';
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
      [icon]="typeWarning() === 'route' ? 'corvenna-boat' : 'corvenna-car'"
      [heading]="'ACCOMMODATION.WARNING_NO_ROUTE_TRAVEL.TXT_1' | translate"
    >
      <p class="quiet">
        {{
          (typeWarning() === 'route'
            ? 'ACCOMMODATION.WARNING_NO_ROUTE_TRAVEL.WARNING_ROUTE'
            : 'ACCOMMODATION.WARNING_NO_ROUTE_TRAVEL.WARNING_TRAVEL'
          ) | translate
        }}
      </p>
      @if (change().isModification) {
        <button type="button" class="button" (click)="bookingDetail.returnToBooking()">
          {{ 'ACCOMMODATION.WARNING_NO_ROUTE_TRAVEL.BACK_MODIFICATION' | translate }}
          <corvenna-icon name="corvenna-arrow-right" />
        </button>
      } @else {
        <button type="button" class="button" (click)="goToSearch.emit(true)">
          {{ 'ACCOMMODATION.WARNING_NO_ROUTE_TRAVEL.OTRAS_FECHAS' | translate }}
          <corvenna-icon name="corvenna-arrow-right" />
        </button>
      }
    </app-warning>
  `,
})
export class NoRouteWarningComponent {
  protected readonly bookingDetail = inject(NavigateReserDataService);

  /** What can't travel: the traveller at all, or on that day. */
  readonly typeWarning = input<'route' | 'travel'>('route');
  readonly goToSearch = output<true>();

  protected readonly change = inject(ReservationPersService).getModifyinbReservation;
}
