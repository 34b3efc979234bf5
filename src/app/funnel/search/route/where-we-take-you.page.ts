import { Component, computed, DestroyRef, inject, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { ViewDidEnter, ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { finalize } from 'rxjs';
import { noFavouriteRoute } from '../../../booking/codes/port-codes';
import type { RouteEntry } from '../../../booking/planning/route-entry';
import { findRoutes, isPartnerRoute, listRoutes } from '../../../booking/planning/route-search';
import { RutasService } from '../../../booking/planning/rutas.service';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { CloseTripResumePersService } from '../../../booking/search/close-trip-resume-pers.service';
import { NewBookingSearchService } from '../../../booking/search/new-booking-search.service';
import { BookingSessionService } from '../../../booking/session/booking-session.service';
import { RouteFieldComponent } from '../../../booking-view/routes/route-field.component';
import { RouteListComponent } from '../../../booking-view/routes/route-list.component';
import { SavedDataService } from '../../../core/club/saved-data.service';
import { loggable } from '../../../core/errors/loggable';
import { UserDataPersService } from '../../../core/member/user-data-pers.service';
import { HeaderComponent } from '../../../ui-kit/header/header.component';
import { PlaceholderComponent } from '../../../ui-kit/placeholder/placeholder.component';
import { LoadFailureComponent } from '../../../ui-kit/warning/load-failure.component';
import { FavouriteRouteComponent } from './favourite-route.component';
import { PathLoginComponent } from './path-login.component';

/** Where a search begins: the traveller types a part of a port's name and picks a route. */
@Component({
  selector: 'app-where-we-take-you',
  imports: [
    FavouriteRouteComponent,
    HeaderComponent,
    IonContent,
    LoadFailureComponent,
    PlaceholderComponent,
    PathLoginComponent,
    RouteFieldComponent,
    RouteListComponent,
    TranslatePipe,
  ],
  templateUrl: './where-we-take-you.page.html',
})
export class WhereWeTakeYouPage implements ViewWillEnter, ViewDidEnter {
  private readonly rutas = inject(RutasService);
  private readonly search = inject(NewBookingSearchService);
  private readonly editedSearch = inject(CloseTripResumePersService);
  private readonly session = inject(BookingSessionService);
  private readonly reservations = inject(ReservationPersService);
  private readonly navigation = inject(NavController);
  private readonly destroyRef = inject(DestroyRef);

  private readonly field = viewChild.required(RouteFieldComponent);

  private readonly members = inject(UserDataPersService);
  private readonly savedData = inject(SavedDataService);
  protected readonly isLoggedIn = this.members.isSignedIn;
  /** The record is of the last sign-in: what was saved since then only the club's items tell. */
  protected readonly hasFavouriteRoute = computed(() => {
    const saved = this.savedData.favouriteRoute();
    const { nodos } = this.members.member().userData.rutaFavorita;
    const isKnown = saved === undefined ? nodos !== '' && nodos !== noFavouriteRoute : saved;
    return this.isLoggedIn() && Boolean(isKnown);
  });

  protected readonly catalogue = signal<readonly RouteEntry[]>([]);
  private readonly routes = computed(() => listRoutes(this.catalogue()));
  protected readonly isLoading = signal(false);
  protected readonly hasFailed = signal(false);

  protected readonly typed = signal('');
  /** One or two letters say too little: what was found before them stays. */
  protected readonly wanted = signal('');
  protected readonly destinations = computed(() =>
    findRoutes(this.routes(), this.wanted(), 'destino'),
  );
  protected readonly sources = computed(() => findRoutes(this.routes(), this.wanted(), 'origen'));
  protected readonly isNothingFound = computed(
    () =>
      this.wanted() &&
      this.catalogue().length &&
      !this.destinations().length &&
      !this.sources().length,
  );

  ionViewWillEnter(): void {
    this.hasFailed.set(false);
    this.type('');
  }

  ionViewDidEnter(): void {
    this.field().focus();
  }

  protected type(text: string): void {
    this.typed.set(text);
    if (text.length === 0 || text.length > 2) this.wanted.set(text);
    if (!this.hasFailed()) this.loadCatalogue();
  }

  protected choose(route: RouteEntry): void {
    this.session.changeSearch();
    this.search.chooseRoute(route, isPartnerRoute(route, this.catalogue()));
    if (this.editedSearch.dataCloseActual) {
      // The crossings chosen before wait on the results page: closing the search brings them back.
      void this.navigation.navigateBack('/trip-resume');
    } else {
      this.reservations.setCleanTotals();
      void this.navigation.navigateForward('/when-go');
    }
  }

  protected loadCatalogue(): void {
    if (this.catalogue().length || this.isLoading()) return;
    this.isLoading.set(true);
    this.hasFailed.set(false);
    this.rutas
      .obtenerDatos()
      .pipe(
        finalize(() => this.isLoading.set(false)),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe({
        next: (catalogue) => this.catalogue.set(catalogue),
        error: (error: unknown) => {
          console.warn('Without the routes:', loggable(error));
          this.hasFailed.set(true);
        },
      });
  }
}
