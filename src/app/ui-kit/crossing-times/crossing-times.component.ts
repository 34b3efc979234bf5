import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { IconComponent } from '../icon/icon.component';

/**
 * When and where a crossing leaves and arrives. What belongs to one end goes under it with the
 * attribute `departure` or `arrival`, anything else under the duration.
 */
@Component({
  selector: 'corvenna-crossing-times',
  imports: [IconComponent],
  template: `
    <div>
      @if (departureHour()) {
        <p class="figure">{{ departureHour() }}</p>
      }
      <p class="small quiet">{{ from() }}</p>
      <ng-content select="[departure]" />
    </div>
    <div class="way">
      <p class="line"><corvenna-icon name="corvenna-clock" /></p>
      <p>{{ duration() }}</p>
      <ng-content />
    </div>
    <div class="arrival">
      @if (arrivalHour()) {
        <p class="figure">{{ arrivalHour() }}</p>
      }
      <p class="small quiet">{{ to() }}</p>
      <ng-content select="[arrival]" />
    </div>
  `,
  styleUrl: './crossing-times.component.scss',
  host: { '[class.without-hours]': '!departureHour()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CrossingTimesComponent {
  /** Empty for a ticket that holds all day. */
  readonly departureHour = input('');
  readonly arrivalHour = input('');
  readonly from = input.required<string>();
  readonly to = input.required<string>();
  readonly duration = input.required<string>();
}
