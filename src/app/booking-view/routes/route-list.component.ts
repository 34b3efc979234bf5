import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { RouteEntry } from '../../booking/planning/route-entry';
import { HighlightTextComponent } from '../../ui-kit/highlight-text/highlight-text.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** The routes that were found by one of their ends. */
@Component({
  selector: 'app-booking-list-route',
  imports: [HighlightTextComponent, IconComponent, TranslatePipe],
  template: `
    <h2 class="strong">
      {{ (typeRoute() === 'sources' ? 'TAKE_YOU.ORIGEN' : 'TAKE_YOU.DESTINO') | translate }}
      <span class="quiet">{{ data().length }} {{ 'TAKE_YOU.ROUTES' | translate }}</span>
    </h2>
    <div class="card">
      @for (route of data(); track $index) {
        <button
          type="button"
          class="row"
          [id]="'route' + typeRoute() + $index"
          (click)="selectRoute.emit(route)"
        >
          @if (typeRoute() === 'sources') {
            <corvenna-highlight-text [text]="route.origen" [typed]="textSearch()" />
          } @else {
            <span>{{ route.origen }}</span>
          }
          <corvenna-icon name="corvenna-arrows" />
          @if (typeRoute() === 'destinations') {
            <corvenna-highlight-text [text]="route.destino" [typed]="textSearch()" />
          } @else {
            <span>{{ route.destino }}</span>
          }
        </button>
      }
    </div>
  `,
  styleUrl: './routes.scss',
})
export class RouteListComponent {
  readonly data = input.required<readonly RouteEntry[]>();
  /** The end by which the routes were found. */
  readonly typeRoute = input.required<'sources' | 'destinations'>();
  readonly textSearch = input.required<string>();
  readonly selectRoute = output<RouteEntry>();
}
