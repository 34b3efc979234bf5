import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** Has to stand on every page of a booking on a public-interest line. */
@Component({
  selector: 'corvenna-government-logo',
  imports: [TranslatePipe],
  template: `
    <img src="assets/images/logo-government.svg" alt="" width="150" height="48" />
    <p class="small quiet">{{ 'ACCOMMODATION.SUBSIDIZED_ROUTE.TEXT' | translate }}</p>
  `,
  styles: `
    :host {
      display: grid;
      gap: 8px;
      justify-items: center;
      padding-block-start: 16px;
      border-block-start: 1px solid var(--line);
      text-align: center;
    }
  `,
})
export class SubsidyNoticeComponent {}
