import { Component, computed, ElementRef, inject, input } from '@angular/core';
import { takeUntilDestroyed, toObservable, toSignal } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, type Observable, of, switchMap } from 'rxjs';
import { bookedContribution } from '../../booking/bookings/booked-leg';
import type { ConsultReservation } from '../../booking/bookings/consult-reservation';
import { ContactDataService } from '../../booking/bookings/contact-data.service';
import { CheckinStoreService } from '../../booking/check-in/checkin-store.service';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { isAgencyBooking, isPartnerBooking } from '../../booking/rules/booking-kinds';
import { ChangeSessionService } from '../../booking/session/change-session.service';
import { ReservationSummaryService } from '../../booking/summary/reservation-summary.service';
import { LoadingService } from '../../core/messages/loading.service';
import { callingCode } from '../../core/reference/phone-prefixes';
import { NumberUtils } from '../../core/utilities/number-utils';
import { comesOnTop, isUnderPage } from '../../core/utilities/on-screen';
import { optional } from '../../core/utilities/streams';
import { paymentMarks } from '../../payment/form/payment-marks';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { RenderPricePipe } from '../../ui-kit/price/render-price.pipe';
import { priceSummary } from '../price-summary/reservation-summary.component';

/** How the company reaches the holder of a booking, and what was paid for it and how. */
@Component({
  selector: 'corvenna-contact-data',
  imports: [IconComponent, RenderPricePipe, TranslatePipe],
  template: `
    <section class="card">
      <h2><corvenna-icon name="corvenna-user" /> {{ texts + 'TEXT_1' | translate }}</h2>
      <p class="quiet">{{ texts + 'TEXT_2' | translate }}</p>
      <ul class="points">
        <li><corvenna-icon name="corvenna-email" /> {{ booking().titular.emailReserva }}</li>
        @if (phone(); as phone) {
          <li><corvenna-icon name="corvenna-phone" /> {{ phone }}</li>
        }
      </ul>
      @if (!isPartner()) {
        <button type="button" class="button second" (click)="goToDataContact()">
          {{ texts + 'BTN_1' | translate }}
        </button>
      }
    </section>
    @if (total(); as total) {
      <section class="card">
        <h2><corvenna-icon name="corvenna-card" /> {{ texts + 'TEXT_3' | translate }}</h2>
        <p class="price-row">
          <span>
            @if (mark(); as mark) {
              <img [src]="'assets/images/' + mark.file + '.svg'" [alt]="mark.name" />
            } @else {
              <corvenna-icon name="corvenna-visa" />
              <strong>{{ cardNumber() }}</strong>
            }
          </span>
          <span class="price">{{ total | renderPrice }}</span>
        </p>
        @if (!isAgency() && !isPartner()) {
          <button type="button" class="button second" (click)="showBreakdown()">
            {{ texts + 'BTN_2' | translate }}
          </button>
        }
      </section>
    }
  `,
  styleUrl: './contact-data.component.scss',
})
export class ContactDataComponent {
  private readonly payments = inject(ContactDataService);
  private readonly reservations = inject(ReservationPersService);
  private readonly changes = inject(ChangeSessionService);
  private readonly summary = inject(ReservationSummaryService);
  private readonly checkin = inject(CheckinStoreService);
  private readonly modals = inject(ModalService);
  private readonly loading = inject(LoadingService);
  private readonly navigation = inject(NavController);

  readonly booking = input.required<ConsultReservation>();
  /** An online check-in has just ended: what was paid for that is told, not the trip. */
  readonly isCheckin = input(false);

  protected readonly texts = 'CONFIRMATION.CONTACT_DATA.';

  private readonly localizador = computed(() => this.booking().reserva.localizadorReserva);
  protected readonly isPartner = computed(() => isPartnerBooking(this.booking()));
  protected readonly isAgency = computed(() => isAgencyBooking(this.booking()));
  protected readonly phone = computed(() => {
    const { prefijoTelefonoPais, tlfMovil } = this.booking().titular;
    const prefix = callingCode(prefijoTelefonoPais);
    return tlfMovil && prefix ? `+${prefix} ${tlfMovil}` : tlfMovil;
  });

  private readonly payment = toSignal(
    toObservable(this.localizador).pipe(
      switchMap((locator) => this.payments.getBookingFromLocalStorage(locator)),
    ),
  );
  protected readonly mark = computed(() => {
    const method = this.payment()?.paymentMethod;
    return method && paymentMarks[method];
  });
  protected readonly cardNumber = computed(
    () => this.payment()?.cardNumber || this.booking().pago.numTarjeta,
  );

  /** The booking as the stores hold it: only then it is known how its price splits. */
  private readonly held = computed(() => {
    const held = this.summary.actualReservationResponse();
    return held?.reserva.localizadorReserva === this.localizador() ? held : null;
  });
  protected readonly total = computed(() => {
    if (this.isPartner()) {
      return this.booking().valoracion.detalleImporte.importeReserva;
    }
    if (this.isCheckin()) {
      // The company may have asked for more than the seat map showed.
      const [before, now] = [this.checkin.bookedBefore, this.booking()].map(
        (one) => one?.valoracion.detalleImporte.importeReserva,
      );
      return before === undefined ? 0 : NumberUtils.getNumberFixed((now ?? 0) - before, 2);
    }
    const booked = this.held() ? this.summary.breakdownInfo()?.importeTotalReserva : undefined;
    return booked && booked + bookedContribution(this.booking());
  });

  constructor() {
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    toObservable(this.held)
      .pipe(
        filter((held) => held !== null),
        switchMap(() => (isUnderPage(element) ? comesOnTop(element) : of(true))),
        switchMap(() => this.summary.getInfo().pipe(optional('how the price splits'))),
        takeUntilDestroyed(),
      )
      .subscribe();
  }

  /** Only what the stores hold as a change can be changed: a purchase is loaded anew for that. */
  protected goToDataContact(): void {
    const { locator } = this.reservations.getModifyinbReservation();
    const held$: Observable<unknown> =
      locator === this.localizador()
        ? of(null)
        : this.loading.during(this.changes.open(this.localizador()));
    held$.subscribe(() => void this.navigation.navigateForward('/data-contact'));
  }

  protected showBreakdown(): void {
    this.modals.show('white', priceSummary(true));
  }
}
