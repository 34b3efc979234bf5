import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RenderPricePipe } from '../../ui-kit/price/render-price.pipe';

/**
 * One extra on offer: its picture, what it is, and the price of a unit. What can be done with it
 * stands below.
 */
@Component({
  selector: 'corvenna-extra-card',
  imports: [RenderPricePipe],
  template: `
    <div class="offer">
      @if (picture(); as picture) {
        <img [src]="picture" alt="" width="96" height="96" />
      }
      <div class="text">
        <h3>{{ heading() }}</h3>
        <ng-content select="p" />
      </div>
    </div>
    <p>
      <span class="price">{{ price() | renderPrice }}</span>
      <span class="small quiet"> {{ per() }}</span>
    </p>
    <ng-content />
  `,
  styleUrl: './extra-card.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ExtraCardComponent {
  readonly picture = input<string>();
  readonly heading = input.required<string>();
  readonly price = input.required<number>();
  /** What the price is for: a journey, a day, a pet. */
  readonly per = input.required<string>();
}
