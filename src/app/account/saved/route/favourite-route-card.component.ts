/*
 * Shows the saved favourite route as one line of text, or a hint with a button to add one, and
 * opens the dialog in which it is picked. The saved pair of ports is matched against the catalogue
 * that the parent passes in. The card itself stores nothing: the dialog saves through
 * SavedDataService, from which this card reads.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import type { RouteEntry } from '../../../booking/planning/route-entry';
import { listRoutes, routeBetween } from '../../../booking/planning/route-search';
import { getPortDescription } from '../../../booking/rules/port-names';
import { SavedDataService } from '../../../core/club/saved-data.service';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { AboutPipe } from '../../../ui-kit/spoken/about.pipe';
import { FavouriteRouteModalComponent } from './favourite-route-modal.component';

/** The route that the search offers before all others. */
@Component({
  selector: 'app-personal-data-route',
  imports: [AboutPipe, TranslatePipe],
  template: `
    <header>
      @let heading = texts + 'TITLES.TITLE_3' | translate;
      @let edit = texts + 'BUTTONS.EDIT' | translate;
      <h2>{{ heading }}</h2>
      @if (route()) {
        <button
          type="button"
          class="button text small"
          [attr.aria-label]="edit | about: heading"
          (click)="openRoutes()"
        >
          {{ edit }}
        </button>
      }
    </header>
    @if (route(); as route) {
      <p>
        <strong>{{ route }}</strong>
      </p>
    } @else {
      <p class="quiet">{{ texts + 'TEXTS.TEXT_31' | translate }}</p>
      <button type="button" class="button" (click)="openRoutes()">
        {{ texts + 'BUTTONS.ADD_ROUTE' | translate }}
      </button>
    }
  `,
  styleUrl: '../saved-card.scss',
  host: { class: 'card' },
})
export class FavouriteRouteCardComponent {
  private readonly savedData = inject(SavedDataService);
  private readonly modals = inject(ModalService);
  private readonly translate = inject(TranslateService);

  readonly catalogue = input.required<readonly RouteEntry[]>();

  protected readonly texts = 'PERSONAL_DATA.';
  protected readonly route = computed(() => {
    const saved = this.savedData.favouriteRoute();
    // The template takes undefined as nothing saved and offers the button to add instead of the
    // one to edit.
    if (!saved) return undefined;
    // listRoutes wraps each route in an object, while routeBetween searches the bare routes.
    const routes = listRoutes(this.catalogue()).map(({ route }) => route);
    // A match supplies the port names as the catalogue writes them. Without one, each name is
    // looked up on its own from the saved port.
    const route = routeBetween(routes, saved.port_from, saved.port_to);
    // One that isn't sailed any more is still the one that was saved.
    return route
      ? `${route.origen} - ${route.destino}`
      : `${this.nameOf(saved.port_from)} - ${this.nameOf(saved.port_to)}`;
  });

  protected openRoutes(): void {
    this.modals.show('white', {
      childComponent: FavouriteRouteModalComponent,
      parameters: { catalogue: this.catalogue() },
      cssClass: 'modal-100',
    });
  }

  /**
   * Uses instant because a computed needs its text at once, not as a stream. By default it answers
   * with the key itself while there is no translation for it.
   */
  private nameOf(port: string): string {
    return getPortDescription(port, (key) => this.translate.instant(key));
  }
}
