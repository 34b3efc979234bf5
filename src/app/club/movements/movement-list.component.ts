/*
 * Lists movements of points and draws them in portions, so that a year of them need not be
 * rendered at once. Nearness of the end marker raises the number of portions, and the visible rows
 * are cut from the input by it. Points above zero get a plus sign and their own colour; zero gets
 * neither.
 */
import { Component, computed, input, viewChild } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PointsPipe } from '../../club-view/points/points.pipe';
import { drawnInTurn } from '../../core/utilities/drawn-in-turn';
import { ListEndComponent } from '../../ui-kit/list-end/list-end.component';
import type { MovementRow } from './movement-rows';

/** As many as fit on a screen: one by one they would come too late for a quick thumb. */
const STEP = 10;

/** Movements of points, one below the other on a card that grows before the member gets to its end. */
@Component({
  selector: 'app-movement-list',
  imports: [ListEndComponent, PointsPipe, TranslatePipe],
  template: `
    @for (row of shown(); track $index) {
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
    <app-list-end />
  `,
  styles: `
    :host {
      position: relative;
      display: block;
    }

    li {
      display: flex;
      flex-wrap: wrap;
      gap: 0 12px;
      padding: 12px 16px;
      list-style: none;

      &:not(:last-of-type) {
        border-block-end: 1px solid var(--line);
      }
    }

    div {
      flex: 1;
      max-inline-size: 100%;
      overflow-wrap: break-word;
    }

    :host-context(.huge-type) div {
      flex-basis: 100%;
    }

    li > strong {
      flex: none;
      margin-inline-start: auto;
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

  /**
   * Required, as the marker stands outside any condition and is there even for an empty list.
   * Reading it before the view exists would throw, so it is read inside a function below.
   */
  private readonly end = viewChild.required(ListEndComponent);
  /**
   * Counts portions of rows: 47 rows make 4.7, rounded up to 5, so the last 7 are reached too. No
   * rows make 0.
   */
  private readonly drawn = drawnInTurn(
    () => Math.ceil(this.rows().length / STEP),
    1,
    () => this.end().isNear(),
  );
  /**
   * Depends on both signals: with 2 portions it gives the first 20 rows, and new rows are cut in
   * the same way.
   */
  protected readonly shown = computed(() => this.rows().slice(0, this.drawn() * STEP));
}
