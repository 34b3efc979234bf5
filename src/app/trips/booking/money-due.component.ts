import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { RenderPricePipe } from '../../ui-kit/price/render-price.pipe';

/** Something of a booking is still to be paid, and how much. */
@Component({
  selector: 'app-money-due',
  imports: [IconComponent, RenderPricePipe, TranslatePipe],
  template: `
    <corvenna-icon name="corvenna-warning" />
    <p>
      {{ 'RESERVATION_DATA.TEXTS.TEXT_16' | translate }}
      @if (amount(); as euros) {
        <strong>{{ euros | renderPrice }}</strong>
      }
    </p>
  `,
  host: { class: 'notice bad' },
})
export class MoneyDueComponent {
  /** Euros; undefined while they aren't known. */
  readonly amount = input<number>();
}
