import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { ReservationLeg } from '../../booking/reservation/reservation';
import { IconComponent } from '../../ui-kit/icon/icon.component';

type CrossingTimes = Pick<
  ReservationLeg,
  'from' | 'to' | 'departureHour' | 'arrivalsHour' | 'duration'
>;

/** When and where a crossing leaves and arrives. */
@Component({
  selector: 'corvenna-crossing-times',
  imports: [IconComponent],
  template: `
    <div>
      <p class="figure">{{ crossing().departureHour }}</p>
      <p class="small quiet">{{ crossing().from }}</p>
    </div>
    <div class="way">
      <p class="line"><corvenna-icon name="corvenna-clock" /></p>
      <p>{{ crossing().duration }}</p>
    </div>
    <div class="arrival">
      <p class="figure">{{ crossing().arrivalsHour }}</p>
      <p class="small quiet">{{ crossing().to }}</p>
    </div>
  `,
  styleUrl: './crossing-times.component.scss',
  host: { '[class.without-hours]': '!crossing().departureHour' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CrossingTimesComponent {
  /** Without hours for a ticket that holds all day. */
  readonly crossing = input.required<CrossingTimes>();
}
