import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** A price that holds no more: the stroke through it is only seen. */
@Component({
  selector: 'app-former-price',
  imports: [TranslatePipe],
  template: `
    <span class="unseen">{{ 'MODAL_CHANGE_PRICE.LAST_PRICE' | translate }}</span>
    <s><ng-content /></s>
  `,
})
export class FormerPriceComponent {}
