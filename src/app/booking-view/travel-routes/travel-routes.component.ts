import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { bookedLeg, datedLegs, isOpenReturn } from '../../booking/bookings/booked-leg';
import { sailingOf } from '../../booking/bookings/booked-trip';
import type { ConsultReservation } from '../../booking/bookings/consult-reservation';
import type { TripLeg } from '../../booking/codes/trip-codes';
import { fareToPay } from '../../booking/reservation/reservation-totals';
import { isCancelled } from '../../booking/rules/rescheduling';
import { currentLanguage } from '../../core/language/current-language';
import { DateUtils } from '../../core/utilities/date-utils';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { AboutPipe } from '../../ui-kit/spoken/about.pipe';
import { CancelledCrossingComponent } from '../crossing-times/cancelled-crossing.component';
import { CrossingTimesComponent, crossingName } from '../crossing-times/crossing-times.component';
import { FareConditionsComponent } from '../fare-conditions/fare-conditions.component';
import { shownReservation } from '../shown-reservation';
import { StopoverLinkComponent } from '../stopovers/stopover-link.component';
import { LegDetailsComponent } from './leg-details.component';
import { bookedCrossing, isSeat } from './leg-display';

const titles = {
  ida: 'CONFIRMATION.TRAVEL_ROUTES.TEXT_2',
  vuelta: 'CONFIRMATION.TRAVEL_ROUTES.TEXT_3',
} as const;

/** "Your journey": where each leg of a booking leads, and when. */
@Component({
  selector: 'app-travel-routes',
  imports: [
    AboutPipe,
    CancelledCrossingComponent,
    CrossingTimesComponent,
    IconComponent,
    StopoverLinkComponent,
    TranslatePipe,
  ],
  template: `
    <h2>{{ 'CONFIRMATION.TRAVEL_ROUTES.TEXT_1' | translate }}</h2>
    @for (card of cards(); track card.leg) {
      <article class="card" [attr.aria-label]="card.name" role="group">
        <header>
          <corvenna-icon
            [name]="card.leg === 'ida' ? 'corvenna-boat-right' : 'corvenna-boat-left'"
          />
          <div>
            <h3>{{ card.title | translate }}</h3>
            <p class="small quiet">{{ card.date }}</p>
          </div>
          @let details = 'CONFIRMATION.TRAVEL_ROUTES.BTN_2' | translate;
          <button
            type="button"
            class="button text small"
            [attr.aria-label]="details | about: (card.title | translate)"
            (click)="openModalDetail(card.leg)"
          >
            {{ details }}
          </button>
        </header>
        @if (card.isCancelled) {
          <app-cancelled-crossing />
        } @else {
          <corvenna-crossing-times [crossing]="card.crossing" />
          @if (card.hasStopover) {
            <app-stopover-link [planning]="card.sailing" />
          }
        }
      </article>
    }
    @if (isOpenReturn()) {
      <article class="card">
        <header>
          <corvenna-icon name="corvenna-boat-left" />
          <h3>{{ 'CONFIRMATION.TRAVEL_ROUTES.TEXT_4' | translate }}</h3>
        </header>
      </article>
    }
  `,
  styleUrl: './travel-routes.component.scss',
})
export class TravelRoutesComponent {
  private readonly modals = inject(ModalService);
  private readonly translate = inject(TranslateService);

  readonly booking = input.required<ConsultReservation>();
  /** The legs on which everybody has their place, which stands there instead of the fare. */
  readonly checkedIn = input<readonly TripLeg[]>([]);

  private readonly reservation = shownReservation(this.booking);

  protected readonly isOpenReturn = computed(() => isOpenReturn(this.booking()));
  protected readonly cards = computed(() => {
    return datedLegs(this.booking()).map((leg) => {
      const booked = this.reservation()[leg];
      const crossing = bookedCrossing(booked);
      return {
        leg,
        isCancelled: isCancelled(this.booking(), leg),
        crossing,
        title: titles[leg],
        name: crossingName(crossing),
        date: this.dateOf(leg),
        hasStopover: bookedLeg(this.booking(), leg).pasaje.escalas > 0,
        sailing: sailingOf(booked),
      };
    });
  });

  protected openModalDetail(leg: TripLeg): void {
    this.modals
      .show('white', {
        childComponent: LegDetailsComponent,
        cssClass: 'modal-100',
        parameters: {
          booking: this.booking(),
          reservation: this.reservation(),
          leg,
          title: this.translate.instant(titles[leg]),
          date: this.dateOf(leg),
          isCheckin: this.checkedIn().includes(leg),
        },
      })
      .subscribe(({ open }) => {
        if (open) this.openDetailsModal(leg);
      });
  }

  /** What the fare of the leg allows. */
  private openDetailsModal(leg: TripLeg): void {
    const { accommodation, nameAccommodation } = this.reservation()[leg];
    const isInSeat = isSeat(nameAccommodation);
    this.modals.show('white', {
      childComponent: FareConditionsComponent,
      cssClass: 'modal-100',
      parameters: {
        rate: fareToPay(this.reservation()[leg]),
        isBooked: true,
        dataModalConditions: {
          codAcomodacion: accommodation,
          tipoNombre: nameAccommodation,
          butaca: isInSeat ? 'si' : 'no',
          camarote: isInSeat ? 'no' : 'si',
        },
      },
    });
  }

  /** "Monday, 1 March 2027" */
  private dateOf(leg: TripLeg): string {
    const { departureDate } = this.reservation()[leg];
    const pattern = 'dddd, D MMMM YYYY';
    const date = DateUtils.formatToFormat(
      departureDate,
      'DD/MM/YYYY',
      pattern,
      currentLanguage(this.translate),
    );
    return date ? date.charAt(0).toUpperCase() + date.slice(1) : '';
  }
}
