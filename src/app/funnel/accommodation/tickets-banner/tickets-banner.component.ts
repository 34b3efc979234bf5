import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../../../ui-kit/icon/icon.component';

/** Stands over the crossings, whatever the season. */
@Component({
  selector: 'app-booking-tickets-banner',
  imports: [IconComponent, TranslatePipe],
  template: `
    <corvenna-icon name="corvenna-ofertAccomodation" />
    {{ 'ACCOMMODATION.TICKETS_BANNER' | translate }}
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 8px;
      padding: 6px 12px;
      border-radius: var(--radius-end);
      background: var(--coral-50);
      color: var(--coral-700);
      font-size: 0.81rem;
      font-weight: 620;
      line-height: 1.3;
    }

    corvenna-icon {
      inline-size: 20px;
      block-size: 20px;
    }
  `,
})
export class TicketsBannerComponent {}
