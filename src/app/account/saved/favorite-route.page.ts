/*
 * Loads what the cards for favourite route and travel preferences need and shows them once
 * everything is there. The route catalogue and the choice lists go to the cards through the offer
 * signal, while the member and the saved items are loaded into their services. Until then a
 * placeholder stands in, and a failure gives way to a message whose retry runs the same load
 * again.
 */
import { Component, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { forkJoin } from 'rxjs';
import type { RouteEntry } from '../../booking/planning/route-entry';
import { RutasService } from '../../booking/planning/rutas.service';
import { LoyaltyPersService } from '../../core/club/loyalty-pers.service';
import { SavedDataService } from '../../core/club/saved-data.service';
import { loggable } from '../../core/errors/loggable';
import {
  MasterDimensionCode,
  MasterDimensionService,
} from '../../core/reference/master-dimension.service';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { PlaceholderComponent } from '../../ui-kit/placeholder/placeholder.component';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';
import type { PreferenceLists } from './preferences/travel-preferences';
import { TravelPreferencesComponent } from './preferences/travel-preferences.component';
import { FavouriteRouteCardComponent } from './route/favourite-route-card.component';

/**
 * Just what the cards get as inputs. The joined result also carries member and saved, which fit
 * this type but aren't read from it.
 */
interface Offer {
  readonly routes: readonly RouteEntry[];
  readonly lists: PreferenceLists;
}

/** Where the member likes to go, and how. */
@Component({
  selector: 'app-favorite-route',
  imports: [
    FavouriteRouteCardComponent,
    HeaderComponent,
    IonContent,
    LoadFailureComponent,
    PlaceholderComponent,
    TranslatePipe,
    TravelPreferencesComponent,
  ],
  template: `
    <app-header
      [heading]="'MY_ACCOUNT.FAVORITE_ROUTE' | translate"
      [options]="{ buttons: { back: true, chat: true } }"
    />
    <ion-content>
      <div class="page">
        @if (hasFailed() || savedData.hasFailed()) {
          <app-load-failure heading="MY_ACCOUNT.SAVED_FAILED" (retried)="load()" />
        } @else if (offer(); as offer) {
          <app-personal-data-route [catalogue]="offer.routes" />
          <app-personal-data-travel [lists]="offer.lists" />
        } @else {
          <app-placeholder shape="rows" [count]="2" />
        }
      </div>
    </ion-content>
  `,
})
export class FavoriteRoutePage {
  protected readonly savedData = inject(SavedDataService);
  private readonly member = inject(LoyaltyPersService);
  private readonly rutas = inject(RutasService);
  private readonly dimensions = inject(MasterDimensionService);
  /**
   * Kept as a field because load also runs from the retry, outside the injection context, where
   * takeUntilDestroyed can't find it by itself.
   */
  private readonly destroyRef = inject(DestroyRef);

  /** What can be chosen. What is chosen stands in the stores by then. */
  protected readonly offer = signal<Offer | undefined>(undefined);
  /**
   * Covers the joined load as a whole. The template also looks at the failure of the saved data
   * store, and either one hides the cards.
   */
  protected readonly hasFailed = signal(false);

  constructor() {
    this.load();
  }

  protected load(): void {
    // The template tests the failure first, so it has to be cleared for the placeholder to show.
    // Clearing the offer removes the cards until the new answers are in.
    this.hasFailed.set(false);
    this.offer.set(undefined);
    const list = (code: MasterDimensionCode) => this.dimensions.getMastersDimension(code);
    // The requests run side by side, and the result comes when the last has completed. One failure
    // fails the whole, so the cards aren't shown with half of their data. The inner join gathers
    // the four lists under the names that the preference form uses.
    forkJoin({
      member: this.member.loadMember(),
      saved: this.savedData.load(),
      routes: this.rutas.obtenerDatos(),
      lists: forkJoin({
        language: list(MasterDimensionCode.idioma),
        favAccommodation: list(MasterDimensionCode.tipoAcomodacion),
        favFare: list(MasterDimensionCode.tipoTarifaWeb),
        travelReason: list(MasterDimensionCode.motivoViaje),
      }),
    })
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe({
        // By now the loads of member and saved items have completed too, so the cards can start
        // from them.
        next: (offer) => this.offer.set(offer),
        error: (error: unknown) => {
          console.warn('Without the saved route:', loggable(error));
          // The offer was emptied at the start and stays so. The failed subscription has ended,
          // and a retry makes a new one.
          this.hasFailed.set(true);
        },
      });
  }
}
