import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Rate } from '../../../booking/reservation/rate';
import { Currency } from '../../../core/utilities/currency';
import { IconComponent, type IconName } from '../../../ui-kit/icon/icon.component';
import { RenderPricePipe } from '../../../ui-kit/price/render-price.pipe';

/** What one kind of accommodation costs on a crossing; without a fare it is sold out. */
@Component({
  selector: 'app-booking-card-type-price',
  imports: [IconComponent, RenderPricePipe, TranslatePipe],
  templateUrl: './price-card.component.html',
  styleUrl: './price-card.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PriceCardComponent {
  /** Key of its text. */
  readonly title = input.required<string>();
  readonly icon = input.required<IconName>();
  readonly rate = input.required<Rate | undefined>();
  readonly isOffer = input(false);
  /** There are dearer accommodations of this kind. */
  readonly isLowest = input(true);
  /** Key of the reason why it can't be had. */
  readonly soldOut = input('ACCOMMODATION.CARD_PRICE.FINISHED_CABIN');
  readonly chosen = output<void>();

  protected readonly currency = Currency.euro;
}
