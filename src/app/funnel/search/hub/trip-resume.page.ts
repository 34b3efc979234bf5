import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { filter, map, switchMap, tap } from 'rxjs';
import { NewReservationPersService } from '../../../booking/bookings/new-reservation-pers.service';
import { SearchStep, TripType } from '../../../booking/codes/trip-codes';
import { RutasService } from '../../../booking/planning/rutas.service';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { routeName } from '../../../booking/rules/port-names';
import { carriesPets } from '../../../booking/rules/routes';
import { CloseTripResumePersService } from '../../../booking/search/close-trip-resume-pers.service';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import type { NextTripSummary } from '../../../booking/search/next-trip-summary';
import { DeepLinkService } from '../../../core/links/deep-link.service';
import { UserDataPersService } from '../../../core/member/user-data-pers.service';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { HeaderButton, type HeaderOptions } from '../../../ui-kit/header/header-options';
import { HeaderComponent } from '../../../ui-kit/header/header.component';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { PromotionalCodeComponent } from '../promotion/promotional-code.component';
import { TripTypeSelectComponent } from '../trip-type/trip-type-select.component';
import { SearchLinkService } from './search-link.service';
import { TripResumeService } from './trip-resume.service';

const rows = [
  {
    step: SearchStep.searchCityPort,
    icon: 'corvenna-boat',
    id: 'cityPortDescription',
    shows: routeName,
    path: '/where-we-take-you',
  },
  {
    step: SearchStep.selectDates,
    icon: 'corvenna-calendar',
    id: 'datesDescription',
    shows: ({ date }: NextTripSummary) => date,
    path: '/when-go',
  },
  {
    step: SearchStep.passengers,
    icon: 'corvenna-passenger',
    id: 'passengersDescription',
    shows: ({ passenger }: NextTripSummary) => passenger,
    path: '/howmany-go',
  },
  {
    step: SearchStep.addVehicle,
    icon: 'corvenna-car',
    id: 'vehiclesDescription',
    shows: ({ vehicle }: NextTripSummary) => vehicle,
    path: '/travel-with-vehicles',
  },
  {
    step: SearchStep.addPet,
    icon: 'corvenna-pet',
    id: 'petsDescription',
    shows: ({ pet }: NextTripSummary) => pet,
    path: '/travel-with-pets',
  },
] as const;

/** The whole search at a glance: each row leads to the page that changes it. */
@Component({
  selector: 'corvenna-trip-resume',
  imports: [HeaderComponent, IconComponent, IonContent, TranslatePipe, TripTypeSelectComponent],
  templateUrl: './trip-resume.page.html',
  styleUrl: './trip-resume.page.scss',
})
export class TripResumePage {
  private readonly searches = inject(NextTripPersService);
  private readonly editedSearch = inject(CloseTripResumePersService);
  private readonly navigation = inject(NavController);
  private readonly translate = inject(TranslateService);
  private readonly modals = inject(ModalService);
  protected readonly SearchStep = SearchStep;
  protected readonly tripResume = inject(TripResumeService);

  private readonly search = this.searches.search;
  private readonly firstName = inject(UserDataPersService).firstName;
  protected readonly isPartnerTrip = toSignal(inject(NewReservationPersService).isVeldrun$, {
    requireSync: true,
  });
  private readonly change = inject(ReservationPersService).getModifyinbReservation;
  /** A stored booking keeps all but its days. */
  protected readonly isModification = computed(() => this.change().isModification);

  protected readonly promoCode = computed(() => this.search().planning.promoCodeValue);

  protected readonly header = computed<HeaderOptions>(() => {
    const title: string = this.translate.instant('TRIP_RESUME.SEARCH_NEXT_TRIP');
    const name = this.firstName();
    return { buttons: { close: true }, title: name ? `${name}, ${title.toLowerCase()}` : title };
  });

  protected readonly rows = computed(() => {
    const { nextTrip, planning } = this.search();
    const takesPets =
      !this.isPartnerTrip() && carriesPets(planning.codigoOrigen, planning.codigoDestino);
    return rows
      .filter(({ step }) => takesPets || step !== SearchStep.addPet)
      .map((row) => {
        // A day that is over is still to be chosen.
        const isOver = row.step === SearchStep.selectDates && this.searches.isDayOver();
        return { ...row, text: isOver ? '' : row.shows(nextTrip) };
      });
  });

  constructor() {
    const asked = inject(ActivatedRoute).snapshot.paramMap.get('tripType');
    const tripType = Object.values(TripType).find((type) => type === asked);
    if (tripType && !this.searches.tripActualSelectionActual) {
      this.searches.setTripActualSelection(tripType);
    }
    this.takeOverLinks();
  }

  /** Each link once, also one that comes while this page is open. */
  private takeOverLinks(): void {
    const links = inject(DeepLinkService);
    const searchLinks = inject(SearchLinkService);
    const routes = inject(RutasService);
    links.deepLinkDataAsync
      .pipe(
        // What isn't about a search waits for the page it is meant for.
        filter((link) => Boolean(link?.['trayecto'])),
        tap(() => links.resetDeepLinkData()),
        switchMap((link) =>
          routes.knowPorts(...link!['trayecto']!.split('-')).pipe(map(() => link!)),
        ),
        takeUntilDestroyed(),
      )
      .subscribe((link) => searchLinks.apply(link));
  }

  protected goTo(path: string): void {
    void this.navigation.navigateForward(path);
  }

  protected onButtonPressed(button: HeaderButton): void {
    if (button === HeaderButton.close) this.close();
  }

  protected openPromoPopup(): void {
    this.modals.show('white', { childComponent: PromotionalCodeComponent });
  }

  protected resetPromoCode(): void {
    this.searches.resetPromoCodes();
  }

  private close(): void {
    if (this.editedSearch.dataCloseActual) {
      // The crossings of the search before the edit are still there.
      this.editedSearch.cancelEditing();
      const state = { notRefreshPlanning: true };
      void this.navigation.navigateForward('/accommodations', { state });
    } else if (this.isModification()) {
      // The calendar has opened this page in its own place.
      this.navigation.back();
    } else {
      void this.navigation.navigateRoot('/tabs', { animationDirection: 'back' });
    }
  }
}
