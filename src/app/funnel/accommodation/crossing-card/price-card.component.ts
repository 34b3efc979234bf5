import { Component, input, output, ViewEncapsulation } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Rate } from '../../../booking/reservation/rate';
import { IconComponent, type IconName } from '../../../ui-kit/icon/icon.component';
import { RenderPricePipe } from '../../../ui-kit/price/render-price.pipe';
import type { SeatCabinRequest } from '../choice/crossing-choice';

/** One kind of accommodation on a crossing. */
export interface KindOnSale {
  /** Of its button. */
  readonly id?: string;
  readonly typeAccommodation: SeatCabinRequest['typeAccommodation'];
  /** Key of its name. */
  readonly title: string;
  readonly icon: IconName;
  /** Without a fare it is sold out. */
  readonly rate: Rate | undefined;
  readonly isOffer: boolean;
  /** Dearer accommodations of this kind are on sale too. */
  readonly isLowest: boolean;
  /** Key of the reason why it can't be had. */
  readonly soldOut: string;
}

/** What one kind of accommodation costs on a crossing. */
@Component({
  selector: 'app-booking-card-type-price',
  imports: [IconComponent, RenderPricePipe, TranslatePipe],
  templateUrl: './price-card.component.html',
  styleUrl: './price-card.component.scss',
  // Long lists are full of them, and stand sooner when not every element has to be marked.
  encapsulation: ViewEncapsulation.None,
})
export class PriceCardComponent {
  readonly kind = input.required<KindOnSale>();
  readonly chosen = output<void>();
}
