import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../ui-kit/icon/icon.component';

/** For how long an offer or a voucher still stands: `<app-expiry text="CLUB_OFFERS.EXPIRY" [days]="3" />`. */
@Component({
  selector: 'app-expiry',
  imports: [IconComponent, TranslatePipe],
  template: `
    <corvenna-icon name="corvenna-calendar" />
    <span>
      {{ text() | translate }}
      <strong>{{
        days() === undefined ? day() : days() + ' ' + ('CLUB_OFFERS.EXPIRY_DAYS' | translate)
      }}</strong>
    </span>
  `,
  styles: `
    :host {
      display: flex;
      gap: 6px;
      color: var(--ink-2);
      font-size: 0.88rem;
      text-align: start;
    }

    corvenna-icon {
      flex: none;
      inline-size: 20px;
      block-size: 20px;
      color: var(--sea);
    }

    strong {
      color: var(--ink);
      white-space: nowrap;
    }

    :host-context(.huge-type) strong {
      white-space: normal;
    }
  `,
})
export class ExpiryComponent {
  /** A key. */
  readonly text = input.required<string>();
  /** How many are left. */
  readonly days = input<number>();
  /** The last one. */
  readonly day = input('');
}
