import { Component, computed, inject, input, output, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { finalize } from 'rxjs';
import type { RouteEntry } from '../../../booking/planning/route-entry';
import { routeBetween } from '../../../booking/planning/route-search';
import { getPortDescription } from '../../../booking/rules/port-names';
import { SavedDataService } from '../../../core/club/saved-data.service';
import { optional } from '../../../core/utilities/streams';
import { IconComponent } from '../../../ui-kit/icon/icon.component';

/** The route that a member has saved, one tap away. */
@Component({
  selector: 'app-favourite-route',
  imports: [IconComponent, TranslatePipe],
  template: `
    @if (route(); as route) {
      <h2>{{ 'TAKE_YOU.FAV_ROUTE' | translate }}</h2>
      <button type="button" class="card row" (click)="selectRoute.emit(route)">
        <span>{{ route.origen }}</span>
        <corvenna-icon name="corvenna-arrows" />
        <span class="grow">{{ route.destino }}</span>
        <corvenna-icon name="corvenna-star" />
      </button>
    } @else if (isLoading() && journey() === undefined) {
      <!-- Keeps the place: the routes below must not move under the thumb. -->
      <h2>{{ 'TAKE_YOU.FAV_ROUTE' | translate }}</h2>
      <div class="card row"></div>
    }
  `,
  styleUrl: '../../../booking-view/routes/routes.scss',
})
export class FavouriteRouteComponent {
  private readonly savedData = inject(SavedDataService);
  private readonly translate = inject(TranslateService);

  readonly catalogue = input.required<readonly RouteEntry[]>();
  readonly selectRoute = output<RouteEntry>();

  protected readonly journey = this.savedData.favouriteRoute;
  protected readonly isLoading = signal(true);

  /** Of a route that is still sailed, with the names of the very ports that were saved. */
  protected readonly route = computed(() => {
    const journey = this.journey();
    const route = routeBetween(this.catalogue(), journey?.port_from, journey?.port_to);
    return (
      route && {
        ...route,
        origen: this.nameOf(route.puertoOrigen),
        destino: this.nameOf(route.puertoDestino),
      }
    );
  });

  constructor() {
    this.savedData
      .load()
      .pipe(
        optional('the favourite route'),
        finalize(() => this.isLoading.set(false)),
        takeUntilDestroyed(),
      )
      .subscribe();
  }

  private nameOf(port: string): string {
    return getPortDescription(port, (key) => this.translate.instant(key));
  }
}
