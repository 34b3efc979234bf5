import { booleanAttribute, Component, input } from '@angular/core';
import { RenderPricePipe } from '../../ui-kit/price/render-price.pipe';

/**
 * One extra on offer: its picture or icon, what it is, and the price of a unit beside the button or
 * counter that adds it. All else stands below.
 */
@Component({
  selector: 'corvenna-extra-card',
  imports: [RenderPricePipe],
  template: `
    <div class="offer">
      @if (picture(); as picture) {
        <img [src]="picture" alt="" width="96" height="96" />
      }
      <ng-content select="corvenna-icon" />
      <div class="text">
        <h3>{{ heading() }}</h3>
        <ng-content select="p" />
      </div>
    </div>
    <div class="terms">
      <p class="cost">
        <span class="price"> {{ comesOnTop() ? '+' : '' }}{{ price() | renderPrice }} </span>
        <span class="small quiet"> {{ per() }}</span>
      </p>
      <ng-content select="app-counter, corvenna-buttons-add-delete-added" />
    </div>
    <ng-content />
  `,
  styleUrl: './extra-card.component.scss',
})
export class ExtraCardComponent {
  readonly picture = input<string>();
  readonly heading = input.required<string>();
  readonly price = input.required<number>();
  /** What the price is for: a journey, a day, a pet. */
  readonly per = input('');
  /** The price is added to another one. */
  readonly comesOnTop = input(false, { transform: booleanAttribute });
}
