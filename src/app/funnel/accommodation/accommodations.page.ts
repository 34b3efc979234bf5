/*
 * Shows the crossings found for the current search and leads the traveller to one for each leg.
 * The search, the days found and the chosen legs live in injected services; the page itself keeps
 * only whether it was entered before and a subject that ends a visit's subscriptions. Each entry
 * either starts afresh, which completes the search, resets the choice and asks for crossings, or
 * comes back, which leaves things as they were. When the chosen legs change, scroll position and
 * focus follow once the page has rendered. Leaving stops whatever is under way, so an entry also
 * has to check that crossings are there.
 */
import {
  afterRenderEffect,
  Component,
  computed,
  effect,
  ElementRef,
  inject,
  viewChild,
  viewChildren,
} from '@angular/core';
import { Router } from '@angular/router';
import type { ViewWillEnter, ViewWillLeave } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { filter, Subject, takeUntil } from 'rxjs';
import { BenefitCode } from '../../booking/codes/benefit-codes';
import { ResidenceCode } from '../../booking/codes/residence-codes';
import { TripType, type TripLeg } from '../../booking/codes/trip-codes';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { tripPlaces } from '../../booking/rules/port-names';
import { needsIslandAccess } from '../../booking/rules/party';
import { isByWayOfIbiza, isExportRoute, isSubsidizedRoute } from '../../booking/rules/routes';
import { subsidizedRoute } from '../../booking/rules/subsidy';
import { CloseTripResumePersService } from '../../booking/search/close-trip-resume-pers.service';
import { NewBookingSearchService } from '../../booking/search/new-booking-search.service';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { BookingSessionService } from '../../booking/session/booking-session.service';
import { ReservationSummaryService } from '../../booking/summary/reservation-summary.service';
import { afterPause } from '../../core/device/pause.service';
import { LoadingService } from '../../core/messages/loading.service';
import { beginningOf, moveFocus } from '../../core/utilities/focus';
import { optional } from '../../core/utilities/streams';
import { ModalService } from '../../ui-kit/dialog/modal.service';
import { HeaderButton, type HeaderOptions } from '../../ui-kit/header/header-options';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { TotalNextComponent } from '../footer/total-next.component';
import { TotalNextService } from '../footer/total-next.service';
import { LegalLineComponent } from '../../booking-view/legal-line/legal-line.component';
import { SubsidyNoticeComponent } from '../subsidy-notice/subsidy-notice.component';
import { TripHeaderComponent } from '../trip-header/trip-header.component';
import { type ChosenLegs, CrossingChoiceService } from './choice/crossing-choice.service';
import { IslandAccessComponent } from './island-access/island-access.component';
import { AbandonReservationComponent } from './notices/abandon-reservation.component';
import { ShipChangeComponent } from './notices/ship-change.component';
import { VehicleExportComponent } from './notices/vehicle-export.component';
import { OpenReturnCardComponent } from './open-tickets/open-return-card.component';
import { PromotionSheetComponent } from './promotion-sheet/promotion-sheet.component';
import { ResidentStripComponent } from './residence/resident-strip.component';
import { CrossingSearchService } from './results/crossing-search.service';
import { LegCrossingsComponent } from './results/leg-crossings.component';
import { RefusedPromotionService } from './results/refused-promotion.service';
import { TicketsBannerComponent } from './tickets-banner/tickets-banner.component';
import { TripSummaryComponent } from '../../booking-view/trip-summary/trip-summary.component';

/** Pages that follow this one in a booking. Whoever comes back from them finds all as it was. */
const laterPages = ['/improve-experience', '/finalize-reservation'];

/** The crossings found for a search: the traveller chooses one, with its accommodation, for each leg. */
@Component({
  selector: 'corvenna-accommodations',
  imports: [
    HeaderComponent,
    IonContent,
    IslandAccessComponent,
    LegalLineComponent,
    LegCrossingsComponent,
    OpenReturnCardComponent,
    PromotionSheetComponent,
    ResidentStripComponent,
    SubsidyNoticeComponent,
    TicketsBannerComponent,
    TotalNextComponent,
    TranslatePipe,
    TripHeaderComponent,
    TripSummaryComponent,
  ],
  templateUrl: './accommodations.page.html',
})
export class AccommodationsPage implements ViewWillEnter, ViewWillLeave {
  private readonly searches = inject(NextTripPersService);
  private readonly newSearch = inject(NewBookingSearchService);
  private readonly editedSearch = inject(CloseTripResumePersService);
  private readonly reservations = inject(ReservationPersService);
  private readonly session = inject(BookingSessionService);
  private readonly summary = inject(ReservationSummaryService);
  private readonly modals = inject(ModalService);
  private readonly loading = inject(LoadingService);
  private readonly navigation = inject(NavController);
  private readonly router = inject(Router);
  private readonly translate = inject(TranslateService);
  protected readonly crossings = inject(CrossingSearchService);
  private readonly choice = inject(CrossingChoiceService);
  protected readonly refusedPromotion = inject(RefusedPromotionService);
  protected readonly booking = inject(TotalNextService);

  /**
   * Lets the first ionViewWillEnter skip the request that the constructor has already made.
   */
  private isNew = true;
  /**
   * Emits at each departure and never completes, as the same instance can be entered again.
   */
  private readonly left = new Subject<void>();
  protected readonly change = this.reservations.getModifyinbReservation;
  private readonly search = this.searches.search;

  /**
   * Required queries throw when they are read before the view exists. Both are read only in
   * showNext, which runs after rendering.
   */
  private readonly content = viewChild.required(IonContent);
  private readonly foot = viewChild.required<TotalNextComponent, ElementRef<HTMLElement>>(
    TotalNextComponent,
    { read: ElementRef },
  );
  /**
   * showNext pairs these by index with 'ida' and 'vuelta', so the way out has to be rendered
   * first.
   */
  private readonly legs = viewChildren<LegCrossingsComponent, ElementRef<HTMLElement>>(
    LegCrossingsComponent,
    { read: ElementRef },
  );

  protected readonly TripType = TripType;
  protected readonly tripType = computed(() => this.search().planning.tipoViaje);
  protected readonly places = computed(() =>
    tripPlaces(this.search(), this.change().isModification, (key) => this.translate.instant(key)),
  );
  /**
   * One chosen leg is enough, even when the search is stuck. With none chosen, isStuck alone
   * decides.
   */
  protected readonly showsReturn = computed(() => {
    const { ida, vuelta } = this.choice.isChosen();
    return ida || vuelta || !this.crossings.isStuck();
  });
  /**
   * Until an answer is there, days() is undefined and the searched ports decide alone. After that,
   * a single subsidised sailing makes the whole page subsidised.
   */
  protected readonly isSubsidized = computed(() => {
    const { codigoOrigen, codigoDestino } = this.search().planning;
    const sailings = (this.crossings.days() ?? []).flatMap(({ travel }) => travel.trayectos);
    return (
      isSubsidizedRoute(codigoOrigen, codigoDestino) ||
      // A ship may sail to another port than the searched one.
      sailings.some((sailing) => isSubsidizedRoute(sailing.puertoOrigen, sailing.puertoDestino))
    );
  });
  /** Said whenever the ways out are listed. */
  protected readonly needsIslandAccess = computed(
    () =>
      this.crossings.days() !== undefined &&
      !this.crossings.isStuck() &&
      !this.choice.isChosen().ida &&
      needsIslandAccess(this.search().planning),
  );
  /**
   * The press on back arrives in headerButtonPressed, which asks before the booking is dropped.
   */
  protected readonly header = computed<HeaderOptions>(() => ({
    buttons: { back: true, notifications: true, chat: true },
    title: this.translate.instant(
      this.change().isModification
        ? 'HEADER.TITLES.ACCOMMODATIONMODIFITY'
        : 'HEADER.TITLES.ACCOMMODATION',
    ),
    centerTitle: false,
    disabledBackNavigation: true,
  }));

  /**
   * The effects are made here because effect and afterRenderEffect need an injection context.
   */
  constructor() {
    // For the pages that follow.
    effect(() =>
      this.searches.setSubsidizedRoute(
        subsidizedRoute(this.search().planning, this.reservations.reservation()),
      ),
    );
    // Held outside the effect, to compare each run with the one before.
    let chosenBefore = this.choice.isChosen();
    afterRenderEffect(() => {
      const chosen = this.choice.isChosen();
      // showNext reads more signals, such as legs() and crossings.days(), and their changes run
      // this effect again. Comparing the objects by identity keeps those runs from scrolling or
      // moving the focus when no leg was chosen or reopened.
      if (chosen !== chosenBefore) this.showNext(chosen, chosenBefore);
      chosenBefore = chosen;
    });
    afterPause().subscribe(() => this.choice.catchUp());
    // The kit tells of the first visit only when the page has slid in.
    this.askForCrossings();
  }

  /**
   * Runs on the first entry too, where isNew is still true. The route notice is shown on each
   * entry, also when the traveller comes back.
   */
  ionViewWillEnter(): void {
    if (!this.isNew) this.askForCrossings();
    this.isNew = false;
    this.showRouteNotice();
  }

  /**
   * Ends the search, the choice with its open dialog flow, and this visit's subscriptions, so that
   * a late answer can't act on a page that was left.
   */
  ionViewWillLeave(): void {
    this.crossings.cancel();
    this.choice.cancel();
    this.left.next();
  }

  /**
   * Only a truthy answer gets past the filter; with any other the booking stays and so does the
   * page.
   */
  protected headerButtonPressed(button: HeaderButton): void {
    if (button !== HeaderButton.back) return;
    this.modals
      .show('white', { childComponent: AbandonReservationComponent })
      .pipe(filter(Boolean), takeUntil(this.left))
      .subscribe(() => {
        this.session.startNewSearch();
        void this.navigation.navigateBack('/tabs');
      });
  }

  /**
   * Marks the search as being edited before it opens; comesBack asks for such an edit when this
   * page is entered again.
   */
  protected goToSearch(): void {
    this.choice.editSearch();
  }

  /** All prices depend on the search: what was chosen at the old ones goes. */
  protected recalculate(): void {
    // Not everything goes while a stored booking is changed: startAfresh puts a booked leg that
    // may stay back in its place and reopens only the others.
    this.choice.startAfresh();
    this.crossings.searchPlanning();
  }

  /**
   * The benefit is replaced first, because searchPlanning is handed none and the new prices have
   * to be those without it.
   */
  protected goToSearchWithoutBonus(): void {
    this.searches.setBenefit(BenefitCode.noBenefits, '');
    this.recalculate();
  }

  /** The chosen crossing stays until others are there. */
  protected modify(leg: TripLeg): void {
    // Reopening and showing share one callback, so no rendering falls between them with the leg
    // open and the old crossings still listed.
    this.loading.during(this.crossings.find({}, true)).subscribe((days) => {
      this.choice.reopen(leg);
      this.crossings.show(days);
    });
  }

  /**
   * There are three ways: a new visit resets and searches, a return without crossings only
   * searches, and a return with crossings does nothing. comesBack also ends an edit, so it is
   * asked just once for each entry.
   */
  private askForCrossings(): void {
    if (!this.comesBack()) this.startAfresh();
    // The traveller may have left before the answer came.
    else if (!this.crossings.days()) this.crossings.searchPlanning();
  }

  /** New crossings from their top, then the leg that is still to be chosen, or else the one that just was. */
  private showNext(chosen: ChosenLegs, before: ChosenLegs): void {
    // Cut to the legs on the page. On a one-way trip 'vuelta' is never chosen and would otherwise
    // count as open for good; without it, a chosen way out gives -1 for open.
    const legs = (['ida', 'vuelta'] as const).slice(0, this.legs().length);
    const open = legs.findIndex((leg) => !chosen[leg]);
    const changed = legs.findIndex((leg) => chosen[leg] !== before[leg]);
    // With no leg chosen the page goes to its top. With only the way out chosen, open is 1 and the
    // second leg scrolls to the upper edge. With both chosen, open is -1 and the leg that changed
    // moves just far enough to be seen; if none changed, the index -1 finds no element and nothing
    // scrolls.
    if (!legs.some((leg) => chosen[leg])) void this.content().scrollToTop();
    else if (open >= 0) this.legs()[open].nativeElement.scrollIntoView({ block: 'start' });
    else this.legs()[changed]?.nativeElement.scrollIntoView({ block: 'nearest' });
    // New prices alone choose nothing, and what stays while they are awaited was chosen long ago.
    if (!this.crossings.days() || !legs.some((leg) => chosen[leg] && !before[leg])) return;
    // Takes the focus once no leg is open, so that keyboard and screen reader users go on from the
    // footer.
    const onwards = this.foot().nativeElement.querySelector('.button');
    moveFocus(open >= 0 ? beginningOf(this.legs()[open].nativeElement) : onwards);
  }

  private comesBack(): boolean {
    // Only the search's own buttons end an edit; the phone's or browser's way back drops it.
    if (this.editedSearch.dataCloseActual) {
      // Without this the next entry would be taken for the end of the same edit and would skip its
      // fresh start.
      this.editedSearch.cancelEditing();
      return true;
    }
    // CrossingChoiceService.searchAnew sets this state after starting its own search. A fresh
    // start here would throw away the choice that it means to keep.
    if (history.state?.notRefreshPlanning) return true;
    // While the router is still navigating, the current navigation tells where the traveller comes
    // from; once it has ended, that is null and the last successful one answers.
    const navigation = this.router.currentNavigation() ?? this.router.lastSuccessfulNavigation();
    const from = navigation?.previousNavigation?.finalUrl?.toString() ?? '';
    // Comparing beginnings lets query parameters through: '/finalize-reservation?a=1' still
    // counts. A visit with no page before it matches nothing and starts afresh.
    return laterPages.some((page) => from.startsWith(page));
  }

  /**
   * Completes the stored search before anything is asked for: defaults first, then the added way
   * back, then the crossings.
   */
  private startAfresh(): void {
    const { isModification, addingReturnTrip } = this.change();
    // Read once, ahead of the updates: fechaIda must still be the searched day when the days are
    // set further down.
    const { bonus, residencia, tipoViaje, fechaIda } = this.searches.nextTripPlanningActual;
    this.searches.updateNextTripPlanning({
      bonus: bonus || BenefitCode.noBenefits,
      // An edited search keeps the residence that was stated.
      residencia: residencia || ResidenceCode.p,
    });
    // A second start finds the trip already two-way and leaves the days alone; otherwise the day
    // of the way out would be copied onto the way back.
    if (addingReturnTrip && tipoViaje !== TripType.idaVuelta) {
      const { idaVuelta } = TripType;
      this.searches.updateSearch({ tripType: idaVuelta, planning: { tipoViaje: idaVuelta } });
      // The searched day is that of the way back.
      this.newSearch.chooseDay('vuelta', fechaIda);
      // The booked way out keeps its own day. With 09/08 searched and 01/08 booked, the way back
      // gets 09/08 and the way out 01/08.
      this.newSearch.chooseDay('ida', this.reservations.reservationTripActual.ida.departureDate);
    }
    // What a change costs depends on the price that was paid.
    if (isModification) {
      // The crossings don't wait for this, and its value isn't used here.
      this.summary
        .getInfo()
        .pipe(optional('how the price splits'), takeUntil(this.left))
        .subscribe();
    }
    // Comes last, as the search has to find the benefit, trip type and days that were set above.
    this.recalculate();
  }

  /**
   * At most one notice is shown: the change of ship goes before the export of vehicles, which
   * needs at least one vehicle in the search.
   */
  private showRouteNotice(): void {
    const { codigoOrigen, codigoDestino, numVehiculos } = this.searches.nextTripPlanningActual;
    if (isByWayOfIbiza(codigoOrigen, codigoDestino)) {
      this.modals.show('white', { childComponent: ShipChangeComponent });
    } else if (isExportRoute(codigoOrigen, codigoDestino) && numVehiculos > 0) {
      this.modals.show('white', { childComponent: VehicleExportComponent });
    }
  }
}
