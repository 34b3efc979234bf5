import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import type { TripOutline } from '../../booking/bookings/trip-outline';
import { PortNamePipe } from '../../booking/ports/port-name.pipe';
import { hasLeft, isTripOver, nextCrossing } from '../../booking/rules/trip-progress';
import { PortTimeComponent } from '../../booking-view/crossing-times/port-time.component';
import { currentLanguage } from '../../core/language/current-language';
import { DateUtils } from '../../core/utilities/date-utils';
import { IconComponent } from '../../ui-kit/icon/icon.component';

const texts = 'NEXT_TRIP_PAGE.TEXTS.';
/** Of one and of several. */
const countLabels = {
  passengers: [texts + 'LABEL_4', texts + 'LABEL_1'],
  pets: [texts + 'LABEL_5', texts + 'LABEL_2'],
  vehicles: [texts + 'LABEL_6', texts + 'LABEL_3'],
} as const;

const legTexts = 'CONFIRMATION.TRAVEL_ROUTES.';

/** Where a booked trip leads, when, and for whom. */
@Component({
  selector: 'app-trip-outline',
  imports: [IconComponent, PortNamePipe, PortTimeComponent, TranslatePipe],
  template: `
    @let shown = trip();
    <h2>
      {{ shown.from | portName }}
      <corvenna-icon
        [name]="shown.isTwoWay ? 'corvenna-two-arrows' : 'corvenna-blue-arrow-right'"
      />
      {{ shown.to | portName }}
    </h2>
    @if (isWhole()) {
      <ul>
        @for (date of dates(); track $index) {
          <li>
            @if (dates().length > 1) {
              <span class="quiet">{{ ways[$index] | translate }}</span>
            }
            <span>{{ date.day }}</span>
            @if (date.hour) {
              <strong class="figure">{{ date.hour }}<small>h</small></strong>
            }
          </li>
        }
      </ul>
    } @else {
      <p>
        @for (date of dates(); track $index) {
          {{ $index ? '-' : '' }}
          <span class="date">{{ date.day }}</span>
        }
      </p>
    }
    @if (counts().length || isWhole()) {
      <p class="quiet counts">
        @for (count of counts(); track count.label) {
          @if (!$first) {
            |
          }
          {{ count.amount }} {{ count.label | translate }}
        }
      </p>
    }
    @if (boarding(); as crossing) {
      <!-- Drivers have to be there earlier, and a list doesn't tell of vehicles. -->
      <p class="port">
        @if (shown.party; as party) {
          <app-port-time [crossing]="crossing" [hasVehicle]="party.vehicles > 0" />
        }
      </p>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 4px;
    }

    .date {
      white-space: nowrap;
    }

    /* Each way has its line, with its hour in one column: what a traveller looks for. */
    ul {
      display: grid;
      grid-template-columns: repeat(3, auto) 1fr;
      column-gap: 10px;
      margin: 4px 0 0;
      padding: 0;
      list-style: none;
    }

    li {
      display: grid;
      grid-column: 1 / -1;
      grid-template-columns: subgrid;
      align-items: baseline;
    }

    /* In large type, the hour comes below its day. */
    :host-context(.large-type) li {
      display: flex;
      flex-wrap: wrap;
      column-gap: 10px;
    }

    small {
      margin-inline-start: 1px;
      font-size: 0.6em;
    }

    /* They come a moment later than the rest. */
    .counts,
    .port {
      min-block-size: 1.45em;
    }

    h2 {
      font-size: 1.2rem;
      overflow-wrap: break-word;
    }

    corvenna-icon {
      inline-size: 18px;
      block-size: 18px;
      margin-inline: 2px;
      color: var(--sea);
      vertical-align: -2px;
    }
  `,
})
export class TripOutlineComponent {
  readonly trip = input.required<TripOutline>();
  /** Tells the hours of departure too, and keeps a place for who travels. */
  readonly isWhole = input(false);

  private readonly translate = inject(TranslateService);

  protected readonly ways = [legTexts + 'TEXT_2', legTexts + 'TEXT_3'];

  protected readonly dates = computed(() => {
    const { departure, wayBack, isTwoWay } = this.trip();
    if (isTwoWay && !wayBack && !nextCrossing(this.trip()) && !isTripOver(this.trip())) {
      return [{ day: this.translate.instant(legTexts + 'TEXT_4'), hour: '' }];
    }
    return [departure, wayBack]
      .filter((one) => one !== null)
      .map(({ day, hour }) => {
        const date = DateUtils.toFormat(day, 'D MMM YYYY', currentLanguage(this.translate)) ?? '';
        return { day: date, hour };
      });
  });

  /** From port to port, as long as the ship is to be waited for. */
  protected readonly boarding = computed(() => {
    const trip = this.trip();
    const next = nextCrossing(trip);
    if (!next?.hour || next.isCancelled || hasLeft(next)) return undefined;
    const { from, to } = trip;
    return next === trip.wayBack ? { ...next, from: to, to: from } : { ...next, from, to };
  });

  protected readonly counts = computed(() => {
    const { party } = this.trip();
    if (!party) return [];
    return (['passengers', 'pets', 'vehicles'] as const)
      .filter((who) => party[who] > 0)
      .map((who) => ({ amount: party[who], label: countLabels[who][party[who] > 1 ? 1 : 0] }));
  });
}
