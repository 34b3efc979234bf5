import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { RenderPricePipe } from '../../../ui-kit/price/render-price.pipe';

/** Looks like the foot of a change, of which nothing can be bought yet. */
@Component({
  selector: 'app-idle-foot',
  imports: [RenderPricePipe, TranslatePipe],
  template: `
    <button type="button" class="button second">
      {{ 'EDIT_FOOD.CANCEL_BUTTON' | translate }}
    </button>
    <p>
      <span class="small quiet">{{ 'COMMON.TEXTS.TO_PAY' | translate }}</span>
      <strong class="price">{{ 0 | renderPrice }}</strong>
    </p>
    <button type="button" class="button">{{ 'EDIT_FOOD.CONFIRM' | translate }}</button>
  `,
  styles: `
    .second {
      flex: none;
      padding-inline: 18px;
    }

    p {
      display: grid;
      line-height: 1.2;
    }
  `,
  host: { class: 'foot', role: 'contentinfo' },
})
export class IdleFootComponent {}
