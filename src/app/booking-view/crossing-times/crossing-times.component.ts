import { Component, computed, input, ViewEncapsulation } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { ReservationLeg } from '../../booking/reservation/reservation';
import { calendarDaysBetween } from '../../booking/rules/trip-times';
import { IconComponent, type IconName } from '../../ui-kit/icon/icon.component';

type CrossingTimes = Pick<
  ReservationLeg,
  'from' | 'to' | 'departureHour' | 'arrivalsHour' | 'duration'
> &
  Partial<Pick<ReservationLeg, 'departureDate' | 'arrivalsDate'>>;

/** "08:00 Denia – 10:00 Ibiza": names the group of all that belongs to the crossing. */
export function crossingName({ from, to, departureHour, arrivalsHour }: CrossingTimes): string {
  return `${departureHour} ${from} – ${arrivalsHour} ${to}`.trim();
}

/** When and where a crossing leaves and arrives. */
@Component({
  selector: 'corvenna-crossing-times',
  imports: [IconComponent, TranslatePipe],
  template: `
    <div>
      <p class="figure">{{ crossing().departureHour }}</p>
      <p class="small quiet">{{ crossing().from }}</p>
    </div>
    <div class="way">
      <p class="line"><corvenna-icon [name]="icon()" /></p>
      <p>{{ crossing().duration }}</p>
    </div>
    <div class="arrival">
      <p class="figure">{{ crossing().arrivalsHour }}</p>
      <p class="small quiet">{{ crossing().to }}</p>
      @if (days(); as days) {
        <p class="small strong">
          +{{ days }} {{ (days === 1 ? 'ACCOMMODATION.DAY' : 'ACCOMMODATION.DAYS') | translate }}
        </p>
      }
    </div>
  `,
  styleUrl: './crossing-times.component.scss',
  // Long lists are full of them, and stand sooner when not every element has to be marked.
  encapsulation: ViewEncapsulation.None,
  host: { '[class.without-hours]': '!crossing().departureHour' },
})
export class CrossingTimesComponent {
  /** Without hours for a ticket that holds all day; with its days an arrival on a later one is told. */
  readonly crossing = input.required<CrossingTimes>();
  /** What stands between the ports, above `duration`. */
  readonly icon = input<IconName>('corvenna-clock');

  protected readonly days = computed(() => {
    const { arrivalsHour, departureDate, arrivalsDate } = this.crossing();
    return arrivalsHour && departureDate && arrivalsDate
      ? calendarDaysBetween(departureDate, arrivalsDate)
      : 0;
  });
}
