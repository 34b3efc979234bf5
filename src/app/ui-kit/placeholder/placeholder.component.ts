import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** How many of them fill a screen, and how many bars each is drawn with. */
const shapes = {
  /** Hours above two prices. */
  crossings: { count: 3, bars: 5 },
  /** A text with two buttons: the next trip. */
  trips: { count: 1, bars: 5 },
  /** The same below a picture: bookings, ideas of the editors. */
  pictures: { count: 2, bars: 6 },
  /** An icon and two lines. */
  rows: { count: 4, bars: 3 },
  /** Pictures in two columns: vouchers, products. */
  tiles: { count: 4, bars: 4 },
  /** A member's card or a pass, with its code. */
  pass: { count: 1, bars: 4 },
} as const;

/**
 * Stands where something is on its way, in the shape of what comes, so that nothing jumps:
 * `<app-placeholder shape="trips" />`.
 */
@Component({
  selector: 'app-placeholder',
  imports: [TranslatePipe],
  template: `
    <span class="unseen" role="status">{{ 'ADD_CARDS.LOADING' | translate }}</span>
    @for (card of cards(); track $index) {
      <div class="card" aria-hidden="true">
        @for (bar of card; track $index) {
          <i></i>
        }
      </div>
    }
  `,
  styleUrl: './placeholder.component.scss',
  host: { '[class]': 'shape()' },
})
export class PlaceholderComponent {
  readonly shape = input.required<keyof typeof shapes>();
  /** Where it is known, or less than a screen is free. */
  readonly count = input<number>();

  protected readonly cards = computed(() => {
    const { count, bars } = shapes[this.shape()];
    return Array.from({ length: this.count() ?? count }, () => Array.from({ length: bars }));
  });
}
