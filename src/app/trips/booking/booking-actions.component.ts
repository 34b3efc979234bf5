import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ConsultReservation } from '../../booking/bookings/consult-reservation';
import { cancelledLegs, outlineOf } from '../../booking/bookings/trip-outline';
import { TicketOfficeComponent } from '../../booking-view/check-in/ticket-office.component';
import { CancelledCrossingComponent } from '../../booking-view/crossing-times/cancelled-crossing.component';
import { HelpCentreComponent } from '../../booking-view/help/help-centre.component';
import { PartnerBookingComponent } from '../../booking-view/partner/partner-booking.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import type { BookingActions } from './booking-actions';
import { MoneyDueComponent } from './money-due.component';

/** The buttons of a stored booking, or what stands in their way. */
@Component({
  selector: 'app-booking-actions',
  imports: [
    CancelledCrossingComponent,
    HelpCentreComponent,
    IconComponent,
    MoneyDueComponent,
    PartnerBookingComponent,
    TicketOfficeComponent,
    TranslatePipe,
  ],
  template: `
    @let can = actions();
    @for (leg of cancelled(); track leg) {
      <app-cancelled-crossing [leg]="outline().isTwoWay ? leg : undefined" />
    }
    @if (can.isPartner) {
      <app-partner-booking />
    } @else {
      @if (can.amountDue) {
        <app-money-due [amount]="can.amountDue" />
      }
      @if (can.amountDue && can.isPaidInApp) {
        <button type="button" class="button" (click)="paid.emit()">
          {{ texts + 'BUTTONS.BUTTON_4' | translate }}
        </button>
      } @else if (!can.isPaidElsewhere) {
        <div class="row-of-buttons">
          @if (can.canChange !== false) {
            <button
              type="button"
              class="button second"
              [disabled]="!can.canChange"
              (click)="changed.emit()"
            >
              {{ texts + 'BUTTONS.BUTTON_1' | translate }}
            </button>
          }
          @if (can.canBoard !== false) {
            <button
              type="button"
              class="button"
              [disabled]="!can.canBoard"
              (click)="boarded.emit()"
            >
              <corvenna-icon name="corvenna-ship-service-qr" />
              {{ texts + 'BUTTONS.BUTTON_2' | translate }}
            </button>
          }
        </div>
        @if (can.isForTicketOffice) {
          <app-ticket-office [booking]="booking()" />
        }
      }
    }
    @if (cancelled().length) {
      <app-help-centre />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 10px;
    }

    .row-of-buttons {
      display: flex;
      flex-wrap: wrap;
      gap: 10px;

      &:empty {
        display: none;
      }

      > * {
        flex: 1 1 auto;
        inline-size: auto;
        padding-inline: 12px;
      }
    }
  `,
})
export class BookingActionsComponent {
  readonly booking = input.required<ConsultReservation>();
  readonly actions = input.required<BookingActions>();
  // Which button was tapped.
  readonly changed = output();
  readonly boarded = output();
  readonly paid = output();

  protected readonly outline = computed(() => outlineOf(this.booking()));
  protected readonly cancelled = computed(() => cancelledLegs(this.outline()));
  protected readonly texts = 'RESERVATION_DATA.';
}
