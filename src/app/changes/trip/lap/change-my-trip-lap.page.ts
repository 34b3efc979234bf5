import { Component, computed, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { TripType } from '../../../booking/codes/trip-codes';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { ChangeSessionService } from '../../../booking/session/change-session.service';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { NewCrossingComponent } from '../new-crossing.component';

const texts = 'CHANGE_MY_TRIP.LAP.';

/** A way back for a one-way booking. No menu offers it: only its address leads here. */
@Component({
  selector: 'app-change-my-trip-lap',
  imports: [IconComponent, NewCrossingComponent, TranslatePipe],
  template: `
    <app-new-crossing
      [heading]="texts + 'HEADER'"
      [question]="texts + 'TITLE'"
      [texts]="[texts + 'TEXT_1']"
      [button]="texts + 'BTN'"
      [isReady]="isOneWay()"
      (next)="go()"
    >
      <div class="notice">
        <corvenna-icon name="corvenna-badge-percent" />
        <div>
          <h3>{{ texts + 'PROMO_TITLE' | translate }}</h3>
          <p>{{ texts + 'PROMO_TEXT' | translate }}</p>
        </div>
      </div>
    </app-new-crossing>
  `,
})
export class ChangeMyTripLapPage {
  private readonly changes = inject(ChangeSessionService);
  private readonly reservations = inject(ReservationPersService);
  private readonly navigation = inject(NavController);

  protected readonly texts = texts;
  /** The link that leads here may find another booking open, or none. */
  protected readonly isOneWay = computed(
    () => this.reservations.reservationChangeActual?.reserva.tipoViaje === TripType.ida,
  );

  protected go(): void {
    this.changes.begin('lap');
    this.reservations.setAddingReturnTrip(true);
    void this.navigation.navigateRoot('/when-go');
  }
}
