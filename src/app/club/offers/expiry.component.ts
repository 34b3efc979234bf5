/*
 * Shows a calendar icon beside the number of days that an offer is still valid, with translated
 * words around it. It calculates nothing.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** For how long an offer still stands. */
@Component({
  selector: 'app-expiry',
  imports: [IconComponent, TranslatePipe],
  template: `
    <corvenna-icon name="corvenna-calendar" />
    <span>
      {{ 'CLUB_OFFERS.EXPIRY' | translate }}
      <strong>{{ days() }} {{ 'CLUB_OFFERS.EXPIRY_DAYS' | translate }}</strong>
    </span>
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 8px;
      color: var(--ink-2);
      font-size: 0.9rem;
    }

    corvenna-icon {
      inline-size: 20px;
      block-size: 20px;
      color: var(--sea);
    }

    strong {
      color: var(--ink);
    }
  `,
})
export class ExpiryComponent {
  /**
   * Displayed as given, without rounding. The word after it has one key, the same for 1 day as for
   * 30.
   */
  readonly days = input.required<number>();
}
