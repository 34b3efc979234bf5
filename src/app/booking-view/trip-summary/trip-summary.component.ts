import { Component, input } from '@angular/core';
import { IconComponent, type IconName } from '../../ui-kit/icon/icon.component';

/** Heads what belongs to one leg. */
@Component({
  selector: 'corvenna-booking-trip-summary',
  imports: [IconComponent],
  template: `
    <corvenna-icon [name]="icon()" />
    <h2 [attr.aria-level]="level()">
      <strong>{{ orientation() }}</strong> {{ from() }}
      <corvenna-icon name="corvenna-arrow-right" /> {{ to() }}
    </h2>
  `,
  styles: `
    :host {
      display: flex;
      gap: 10px;
      color: var(--sea);
    }

    h2 {
      min-inline-size: 0;
      color: var(--ink);
      font-size: 1.06rem;
      font-weight: 450;
      line-height: 1.4;
      overflow-wrap: break-word;
    }

    strong {
      margin-inline-end: 4px;
      font-weight: 720;
    }

    h2 > corvenna-icon {
      inline-size: 16px;
      block-size: 16px;
      vertical-align: -2px;
    }
  `,
})
export class TripSummaryComponent {
  /** Names the leg. */
  readonly orientation = input.required<string>();
  readonly from = input.required<string>();
  readonly to = input.required<string>();
  readonly icon = input<IconName>('corvenna-boat-s');
  /** Where it stands among the headings of its page. */
  readonly level = input(2);
}
