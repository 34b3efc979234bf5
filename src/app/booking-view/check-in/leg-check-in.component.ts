import { TitleCasePipe } from '@angular/common';
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import type { ConsultReservation } from '../../booking/bookings/consult-reservation';
import type { CheckinStatus } from '../../booking/check-in/check-in';
import {
  legCheckin,
  remainingCheckinTime,
  startOfCheckin,
} from '../../booking/check-in/leg-check-in';
import type { TripLeg } from '../../booking/codes/trip-codes';
import { isCancelled } from '../../booking/rules/rescheduling';
import { DateUtils } from '../../core/utilities/date-utils';
import { currentLanguage } from '../../core/language/current-language';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { AboutPipe } from '../../ui-kit/spoken/about.pipe';
import { CancelledCrossingComponent } from '../crossing-times/cancelled-crossing.component';

/** How far the check-in of a leg is, and what can be done next. */
@Component({
  selector: 'corvenna-boarding-card, corvenna-checkin-summary-card',
  imports: [AboutPipe, CancelledCrossingComponent, IconComponent, TitleCasePipe, TranslatePipe],
  template: `
    @let check = checkin();
    @if (check.route; as route) {
      @let way = (trip() === 'ida' ? 'CHECKIN.GOING' : 'CHECKIN.RETURN') | translate;
      @let board = 'CHECKIN.BOARDING_CARD' | translate;
      <div class="row-of-marks">
        <p class="small quiet">{{ way }}</p>
        @if (hasBadge()) {
          <p class="band" [class.good]="check.isCompleted || check.isAvailable">
            <corvenna-icon
              [name]="check.isCompleted ? 'corvenna-check-circle-yellow' : 'corvenna-boat-right'"
            />
            {{ badge() | translate }}
          </p>
        }
      </div>
      <h3>
        {{ route.departure }} <corvenna-icon name="corvenna-blue-arrow-right" />
        {{ route.destination }}
      </h3>
      @if (isCancelled()) {
        <p>{{ day() }}</p>
        <app-cancelled-crossing />
      } @else {
        <p>{{ day() }} - {{ route.time }}</p>
      }
      <p class="quiet">
        <corvenna-icon name="corvenna-seat" /> {{ route.type | titlecase }}
        @if (isSummary() && booking()?.pasajero?.length; as count) {
          · {{ count }} {{ labels + (count === 1 ? 'LABEL_4' : 'LABEL_1') | translate }}
        }
      </p>
      @if (opening(); as opening) {
        <p class="strong">{{ 'CHECKIN.AVAILABLE_ON' | translate: opening }}</p>
      } @else if (remaining()?.closesIn; as time) {
        <p class="strong">{{ 'CHECKIN.WILL_CLOSE' | translate: { time } }}</p>
      }
      @if (canBoard() && !isCancelled()) {
        <button
          type="button"
          class="button small"
          [attr.aria-label]="board | about: way"
          [disabled]="isRefused()"
          (click)="boarded.emit()"
        >
          <corvenna-icon name="corvenna-ship-service-qr" />
          {{ board }}
        </button>
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      flex: none;
      gap: 6px;
      padding: 16px;
      /* What is cut off at its edges doesn't stand up for its height in a dialog. */
      overflow: visible;
      overflow-wrap: break-word;
    }

    /* A sentence that other texts begin elsewhere. */
    .strong::first-letter {
      text-transform: uppercase;
    }

    :host(.outlined) {
      outline: 1.5px solid var(--sea);
      outline-offset: -1.5px;
    }

    .row-of-marks {
      display: flex;
      flex-wrap: wrap;
      justify-content: space-between;
      gap: 4px 10px;
    }

    .band > corvenna-icon {
      inline-size: 15px;
      block-size: 15px;
      vertical-align: -3px;
    }

    .good {
      background: var(--sea-50);
      color: var(--sea-700);
    }

    :is(h3, .quiet) > corvenna-icon {
      inline-size: 18px;
      block-size: 18px;
      color: var(--sea);
      vertical-align: -3px;
    }

    .button {
      margin-block-start: 6px;
    }
  `,
  host: { class: 'card', '[class.outlined]': 'isOutlined()' },
})
export class LegCheckinComponent {
  readonly status = input.required<CheckinStatus>();
  readonly trip = input.required<TripLeg>();
  /** Nobody can tell yet whether there are boarding passes while it isn't known. */
  readonly booking = input<ConsultReservation>();
  /** Among legs to be checked in: each tells its state, and those at hand stand out. */
  readonly isSummary = input(false);
  /** The boarding passes of the leg are wanted. */
  readonly boarded = output<void>();

  protected readonly labels = 'NEXT_TRIP_PAGE.TEXTS.';
  private readonly translate = inject(TranslateService);

  protected readonly isCancelled = computed(() => {
    const booking = this.booking();
    return booking !== undefined && isCancelled(booking, this.trip());
  });
  /** Where the state is from before, and its latest answer lost, a pass tells that the check-in is done. */
  private readonly hasPasses = computed(() =>
    Boolean(this.booking()?.pasajero.every(({ tarjetaEmbarque }) => tarjetaEmbarque[this.trip()])),
  );
  protected readonly checkin = computed(() => {
    const check = legCheckin(this.status(), this.trip());
    return { ...check, isCompleted: check.isCompleted || (check.isValid && this.hasPasses()) };
  });
  /** The company writes it in Spanish. */
  protected readonly day = computed(() => {
    const date = this.checkin().route?.date;
    return DateUtils.formatCheckInDate(date, 'D MMM YYYY', currentLanguage(this.translate)) ?? date;
  });
  private readonly isAtHand = computed(
    () => this.checkin().isAvailable || this.checkin().isCompleted,
  );
  protected readonly isOutlined = computed(() => this.isSummary() && this.isAtHand());
  protected readonly badge = computed(() => {
    if (this.checkin().isCompleted) return 'CHECKIN.COMPLETED';
    return this.checkin().isAvailable ? 'CHECKIN.AVAILABLE' : 'CHECKIN.AVAILABLE_NOT';
  });

  /** A way back without check-in of its own has its boarding passes with those of the way out. */
  private readonly waitsForWayOut = computed(
    () => this.trip() === 'vuelta' && !this.status().checkinCompletedIda && !this.hasPasses(),
  );
  protected readonly hasBadge = computed(
    () => this.isSummary() || this.checkin().isValid || this.waitsForWayOut(),
  );

  protected readonly opening = computed(() => {
    const { route, isValid } = this.checkin();
    return (
      route && isValid && !this.isAtHand() && startOfCheckin(route, currentLanguage(this.translate))
    );
  });
  protected readonly remaining = computed(() => {
    const { route, isValid, isCompleted } = this.checkin();
    return route && isValid && this.isAtHand()
      ? remainingCheckinTime(route, isCompleted)
      : undefined;
  });
  protected readonly canBoard = computed(() =>
    this.checkin().isValid ? this.remaining()?.canBoard : !this.waitsForWayOut(),
  );

  /** The company has told why somebody gets no boarding pass in the app. */
  protected readonly isRefused = computed(() => {
    const booking = this.booking();
    const hasReason = Boolean(booking?.reserva.errorTarjetaEmbarque);
    if (this.isSummary()) return hasReason && !this.checkin().isValid;
    return (
      !booking ||
      (hasReason && booking.pasajero.some(({ tarjetaEmbarque }) => !tarjetaEmbarque[this.trip()]))
    );
  });
}
