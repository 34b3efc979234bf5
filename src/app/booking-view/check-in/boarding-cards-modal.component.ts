import {
  Component,
  computed,
  inject,
  input,
  linkedSignal,
  type OnInit,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { merge, type Observable, Subject, switchMap, tap } from 'rxjs';
import type { ConsultReservation } from '../../booking/bookings/consult-reservation';
import { ConsultReservationService } from '../../booking/bookings/consult-reservation.service';
import type { CheckinStatus } from '../../booking/check-in/check-in';
import { checkinAction, legCheckin } from '../../booking/check-in/leg-check-in';
import { BenefitCode } from '../../booking/codes/benefit-codes';
import type { TripLeg } from '../../booking/codes/trip-codes';
import { afterPause } from '../../core/device/pause.service';
import { optional, triedAgain } from '../../core/utilities/streams';
import { DialogComponent } from '../../ui-kit/dialog/dialog.component';
import { ModalBase } from '../../ui-kit/dialog/modal-base';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { LegCheckinComponent } from './leg-check-in.component';
import { TicketOfficeComponent } from './ticket-office.component';

/**
 * How far the check-in of each leg is: at first as it was known before, then as it is now. Answers with the
 * leg whose boarding passes are wanted, or that what is left is to be checked in.
 */
@Component({
  selector: 'corvenna-boarding-cards-modal',
  imports: [
    DialogComponent,
    IconComponent,
    LegCheckinComponent,
    TicketOfficeComponent,
    TranslatePipe,
  ],
  template: `
    <corvenna-dialog
      [heading]="('CHECKIN.BOARDING_CARDS' | translate) + ' - ' + known().localizador"
      (closed)="close(null)"
    >
      @for (leg of legs(); track leg) {
        <corvenna-boarding-card
          [status]="status()"
          [trip]="leg"
          [booking]="booking()"
          (boarded)="close(leg)"
        />
      }
      @if (booking(); as booking) {
        @if (showErrorBonificationBoardingCard(booking)) {
          <app-ticket-office [booking]="booking" />
        }
      }
      @if (action(); as action) {
        <button actions type="button" class="button" (click)="close('checkin')">
          <corvenna-icon name="corvenna-ship-service-qr" />
          {{ action | translate }}
        </button>
      }
    </corvenna-dialog>
  `,
})
export class BoardingCardsModalComponent
  extends ModalBase<TripLeg | 'checkin' | null>
  implements OnInit
{
  private readonly bookings = inject(ConsultReservationService);

  readonly known = input.required<CheckinStatus>();
  /** Asks for it anew. */
  readonly latest = input.required<Observable<CheckinStatus>>();
  protected readonly status = linkedSignal(() => this.known());

  protected readonly booking = signal<ConsultReservation | undefined>(undefined);
  protected readonly legs = computed(() =>
    (['ida', 'vuelta'] as const).filter((leg) => legCheckin(this.status(), leg).route),
  );
  /** The other leg may still be to be checked in. */
  protected readonly action = computed(() => {
    const status = this.status();
    return status.checkinExcluded ? undefined : checkinAction(status);
  });

  private readonly asks = new Subject<void>();

  constructor() {
    super();
    merge(this.asks, afterPause())
      .pipe(
        switchMap(() => merge(this.latestStatus(), this.latestBooking())),
        takeUntilDestroyed(),
      )
      .subscribe();
  }

  ngOnInit(): void {
    this.booking.set(this.bookings.lastSeen(this.known().localizador));
    this.asks.next();
  }

  private latestStatus(): Observable<unknown> {
    return this.latest().pipe(
      triedAgain(),
      tap((status) => this.status.set(status)),
      optional('the latest state of the check-in'),
    );
  }

  private latestBooking(): Observable<unknown> {
    return this.bookings.getConsultReservation(this.known().localizador).pipe(
      triedAgain(),
      tap((booking) => this.booking.set(booking)),
      optional('the latest state of the booking'),
    );
  }

  /** The discount is checked at the ticket office, which hands out the passes then. */
  protected showErrorBonificationBoardingCard({ reserva, condiciones }: ConsultReservation) {
    const discount = condiciones.bonificacion.codigoBonificacion;
    return reserva.errorTarjetaEmbarque !== '' && !['', BenefitCode.noBenefits].includes(discount);
  }
}
