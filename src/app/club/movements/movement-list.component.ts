import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PointsPipe } from '../../club-view/points/points.pipe';
import type { MovementRow } from './movement-rows';

/** Movements of points, one below the other on a card. */
@Component({
  selector: 'app-movement-list',
  imports: [PointsPipe, TranslatePipe],
  template: `
    @for (row of rows(); track $index) {
      <li>
        <div>
          <p class="strong">{{ row.name }}</p>
          @if (row.place) {
            <p>{{ row.place }}</p>
          }
          <p class="small quiet">{{ row.day }}</p>
          @if (row.ticket) {
            <p class="small strong">{{ row.ticket }}</p>
          }
        </div>
        <strong [class.gained]="row.points > 0">
          {{ row.points > 0 ? '+' : '' }}{{ row.points | points }}
          {{ 'POINTS_MOVEMENT.PTS' | translate }}
        </strong>
      </li>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    li {
      display: flex;
      justify-content: space-between;
      gap: 12px;
      padding: 12px 16px;
      list-style: none;

      &:not(:last-child) {
        border-block-end: 1px solid var(--line);
      }
    }

    div {
      min-inline-size: 0;
      overflow-wrap: anywhere;
    }

    li > strong {
      flex: none;
      color: var(--ink-2);

      &.gained {
        color: var(--sea);
      }
    }
  `,
  host: { class: 'card', role: 'list' },
})
export class MovementListComponent {
  readonly rows = input.required<readonly MovementRow[]>();
}
