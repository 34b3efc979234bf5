import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { currentLanguage } from '../../../core/language/current-language';
import { DateUtils } from '../../../core/utilities/date-utils';
import { RenderPricePipe } from '../../../ui-kit/price/render-price.pipe';

/** How the server marks a day on which nothing can be booked. */
const NO_PRICE = '0.0';

@Component({
  selector: 'app-booking-item-slide-1',
  imports: [RenderPricePipe, TranslatePipe],
  template: `
    <button
      type="button"
      [disabled]="price() === NO_PRICE"
      [attr.aria-pressed]="selected()"
      (click)="chosen.emit()"
    >
      <span class="small">{{ day() }}</span>
      @if (price() === NO_PRICE) {
        <span class="small">{{ 'ACCOMMODATION.NOT_AVAILABLE' | translate }}</span>
      } @else {
        <span class="price">
          {{ +price() | renderPrice }}
        </span>
      }
    </button>
  `,
  styleUrl: './day-tile.component.scss',
})
export class DayTileComponent {
  private readonly translate = inject(TranslateService);

  /** `DD/MM/YYYY` */
  readonly date = input.required<string>();
  readonly price = input.required<string>();
  readonly selected = input(false);
  readonly chosen = output<void>();

  protected readonly NO_PRICE = NO_PRICE;
  protected readonly day = computed(() => {
    const language = currentLanguage(this.translate);
    return DateUtils.formatToFormat(this.date(), 'DD/MM/YYYY', 'ddd D MMM', language);
  });
}
