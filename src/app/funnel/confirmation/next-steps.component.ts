import { Component, computed, inject, input, type Signal, untracked } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { defaultIfEmpty, switchMap } from 'rxjs';
import type { ConsultReservation } from '../../booking/bookings/consult-reservation';
import { cancelledLegs, isSailing, outlineOf } from '../../booking/bookings/trip-outline';
import { hasOnlineCheckin } from '../../booking/check-in/boarding';
import type { CheckinStatus } from '../../booking/check-in/check-in';
import { isPartnerBooking } from '../../booking/rules/booking-kinds';
import { CheckinService } from '../../booking-view/check-in/checkin.service';
import { TicketOfficeComponent } from '../../booking-view/check-in/ticket-office.component';
import { CancelledCrossingComponent } from '../../booking-view/crossing-times/cancelled-crossing.component';
import { PartnerBookingComponent } from '../../booking-view/partner/partner-booking.component';
import { optional, triedAgain } from '../../core/utilities/streams';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** What can be done with a booking that has just been made or checked in. */
@Component({
  selector: 'app-confirmation-personal-data-btns',
  imports: [
    CancelledCrossingComponent,
    IconComponent,
    PartnerBookingComponent,
    TicketOfficeComponent,
    TranslatePipe,
  ],
  template: `
    @for (leg of cancelled(); track leg) {
      <app-cancelled-crossing [leg]="outline().isTwoWay ? leg : undefined" />
    }
    <button type="button" class="button second" (click)="openReservation()">
      {{ texts + 'TEXT_1' | translate }}
    </button>
    @if (isPartner()) {
      <app-partner-booking />
      @if (isCanaryResident()) {
        <div class="notice">
          <corvenna-icon name="corvenna-info" />
          <p [innerHTML]="'RESERVATION_DATA.TEXTS.TEXT_19' | translate"></p>
        </div>
      }
    } @else if (!isSailing()) {
      <!-- Nobody boards any more. -->
    } @else if (isCheckin()) {
      <button type="button" class="button" (click)="boardingCard()">
        <corvenna-icon name="corvenna-ship-service-qr" />
        {{ 'NEXT_TRIP_PAGE.TEXTS.TEXT_4' | translate }}
      </button>
    } @else if (canBoard() === false) {
      <app-ticket-office [booking]="booking()" />
    } @else {
      <button type="button" class="button" [disabled]="!canBoard()" (click)="boardingCard()">
        {{ texts + 'TEXT_2' | translate }}
      </button>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 10px;
    }
  `,
})
export class NextStepsComponent {
  private readonly checkin = inject(CheckinService);
  private readonly navigation = inject(NavController);

  readonly booking = input.required<ConsultReservation>();
  readonly isCheckin = input.required<boolean>();

  protected readonly texts = 'CONFIRMATION.PERSONAL_DATA_BTNS.';

  protected readonly outline = computed(() => outlineOf(this.booking()));
  protected readonly cancelled = computed(() => cancelledLegs(this.outline()));
  protected readonly isSailing = computed(() => isSailing(this.outline()));
  private readonly localizador = computed(() => this.booking().reserva.localizadorReserva);
  protected readonly isPartner = computed(() => isPartnerBooking(this.booking()));
  protected readonly isCanaryResident = computed(
    () => this.booking().condiciones.bonificacion.codigoResidente === 'CAN',
  );

  /** Undefined until the company has answered, null when it hasn't. Asked for with every look at the booking. */
  private readonly status: Signal<CheckinStatus | null | undefined> = toSignal(
    toObservable(this.booking).pipe(
      switchMap(() =>
        this.checkin
          .getCheckinStatus(this.localizador())
          .pipe(
            triedAgain(),
            optional('the check-in of the booking'),
            defaultIfEmpty(untracked(this.status) ?? null),
          ),
      ),
    ),
  );
  protected readonly canBoard = computed(() => {
    const status = this.status();
    if (status === undefined) return undefined;
    const isOnline = status !== null && !status.checkinExcluded && hasOnlineCheckin(status);
    return isOnline || this.booking().reserva.errorTarjetaEmbarque === '';
  });

  protected openReservation(): void {
    void this.navigation.navigateRoot('/reservation-data', {
      state: { localizador: this.localizador(), confirmacion: true },
    });
  }

  protected boardingCard(): void {
    this.checkin.boardingCardsOptionClick({
      status: this.status(),
      reservationId: this.localizador(),
      confirmacion: true,
    });
  }
}
