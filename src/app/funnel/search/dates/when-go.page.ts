/*
 * Shows the sailing days of the current search and stores those that are picked. The trip type
 * drives the page: a change of it asks for the dates again and resets the way out that was picked.
 * While that way out is empty the calendar offers days to leave, afterwards days to return, until
 * a last pick stores the dates in the search and leaves for the page that fits how this one was
 * opened. Days are compared as text, so they have to be YYYY-MM-DD.
 */
import { Component, computed, inject, linkedSignal, signal } from '@angular/core';
import { rxResource, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import type { Observable } from 'rxjs';
import { TripType } from '../../../booking/codes/trip-codes';
import { FechasService, type SailingDates } from '../../../booking/planning/fechas.service';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { getNodeByCode } from '../../../booking/rules/port-nodes';
import { travelDatesText } from '../../../booking/rules/travel-dates';
import { CloseTripResumePersService } from '../../../booking/search/close-trip-resume-pers.service';
import { NewBookingSearchService } from '../../../booking/search/new-booking-search.service';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { BookingSessionService } from '../../../booking/session/booking-session.service';
import { afterPause } from '../../../core/device/pause.service';
import { currentLanguage } from '../../../core/language/current-language';
import { DateUtils } from '../../../core/utilities/date-utils';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { HeaderComponent } from '../../../ui-kit/header/header.component';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { LoadFailureComponent } from '../../../ui-kit/warning/load-failure.component';
import { WarningComponent } from '../../../ui-kit/warning/warning.component';
import { SpinnerComponent } from '../../../ui-kit/spinner/spinner.component';
import { TripTypeSelectComponent } from '../trip-type/trip-type-select.component';
import { CalendarComponent } from '../../../booking-view/calendar/calendar.component';
import { departureDateToday } from './departure-date-today';
import { calendarOf } from '../../../booking-view/calendar/sailing-calendar';

/** The traveller picks the days of the trip among those on which the route sails. */
@Component({
  selector: 'app-when-go',
  imports: [
    CalendarComponent,
    HeaderComponent,
    IconComponent,
    IonContent,
    LoadFailureComponent,
    SpinnerComponent,
    TranslatePipe,
    TripTypeSelectComponent,
    WarningComponent,
  ],
  templateUrl: './when-go.page.html',
  styleUrl: './when-go.page.scss',
})
export class WhenGoPage {
  private readonly searches = inject(NextTripPersService);
  private readonly search = inject(NewBookingSearchService);
  private readonly session = inject(BookingSessionService);
  private readonly editedSearch = inject(CloseTripResumePersService);
  private readonly fechas = inject(FechasService);
  private readonly navigation = inject(NavController);
  private readonly modals = inject(ModalService);

  /**
   * The router drops the current navigation once it has ended, so its state has to be read while
   * the page is being built. The fields below rely on it.
   */
  private readonly state = inject(Router).currentNavigation()?.extras.state;
  /** The days are for a stored booking, which has a page of its own for them. */
  private readonly editDate = this.state?.['editDate'] === true;
  private readonly reservations = inject(ReservationPersService);
  private readonly change = this.reservations.getModifyinbReservation();
  protected readonly isModification = this.change.isModification;
  /** The day of the booked way out, where only a way back is looked for. */
  protected readonly wayOut =
    (this.change.addingReturnTrip &&
      DateUtils.parseDateAltaFormat(this.reservations.reservationTripActual.ida.departureDate)) ||
    '';
  private readonly translate = inject(TranslateService);
  protected readonly language = currentLanguage(this.translate);
  protected readonly weekDays = this.weekFromMonday();

  private readonly chosenType = toSignal(this.searches.tripActualSelection$, { requireSync: true });
  /**
   * A booked way out makes it a return trip whatever the search says, and so does a search without
   * a chosen type.
   */
  private readonly tripType = computed(() =>
    this.wayOut ? TripType.idaVuelta : (this.chosenType() ?? TripType.idaVuelta),
  );
  protected readonly isReturnTrip = computed(() => this.tripType() === TripType.idaVuelta);

  /**
   * Only the trip type triggers a new request. The ports are read at the moment of asking, so a
   * change of them alone wouldn't reload the dates.
   */
  protected readonly dates = rxResource({
    params: () => this.tripType(),
    stream: ({ params: tripType }) => this.askForDates(tripType),
  });
  /** The day of the way out, while that of the way back is still to be chosen. */
  protected readonly going = linkedSignal<unknown, string>({
    source: this.tripType,
    // Runs again when the trip type changes, which discards a picked way out and falls back to the
    // booked one, then to the one handed over by the navigation, then to none.
    computation: () => this.wayOut || (this.state?.['going'] ?? ''),
  });
  /** Those of the search are marked until others are picked. */
  protected readonly chosen = computed(() => {
    const { fechaIda, fechaVuelta } = this.searches.planning();
    const [before, back] = [fechaIda, fechaVuelta].map(
      (day) => DateUtils.parseDateAltaFormat(day) ?? '',
    );
    // A way back before the way out is dropped. With 2030-05-10 and 2030-05-17 in the search,
    // picking 2030-05-12 marks 12 and 17, while picking 2030-05-20 marks that day alone. Days that
    // can't be parsed are empty text and are filtered out.
    const going = this.going() || before;
    return [going, back >= going ? back : ''].filter(Boolean);
  });
  protected readonly months = computed(() => {
    // Reading the value of a resource that has failed throws, so loading and failure both give an
    // empty calendar here.
    if (!this.dates.hasValue()) return [];
    return calendarOf(this.dates.value(), this.going() ? 'vuelta' : 'ida', this.going());
  });

  protected readonly isTooltipShown = signal(false);

  constructor() {
    // Asks again for the same trip type. The dates already loaded stay readable until the answer
    // comes.
    afterPause().subscribe(() => this.dates.reload());
  }

  /** The pages that change a booking open this one in their own place. */
  protected onButtonPressed(): void {
    if (this.isModification) this.navigation.back();
  }

  /**
   * A single day ends the choice on a one-way trip, and also where the way out is booked: then the
   * day of the way back goes to finish as its first argument. Otherwise the first pick, say
   * 2030-05-10, only fills going, and the second, 2030-05-17, finishes with both.
   */
  protected selectDate(day: string): void {
    if (this.wayOut || !this.isReturnTrip()) this.finish(day);
    else if (this.going()) this.finish(this.going(), day);
    else this.going.set(day);
  }

  protected dayText(day: string): string {
    return travelDatesText([day], this.language);
  }

  private weekFromMonday(): readonly string[] {
    // The translation has to be a list that starts with Sunday, and it must be loaded before the
    // page is built, since instant doesn't wait. Sunday moves from the front to the end.
    const [sunday, ...days]: string[] = this.translate.instant('CALENDAR.WEEK_DAYS');
    return [...days, sunday];
  }

  /**
   * The dates are stored before leaving, so that the next page finds them. The navigation isn't
   * awaited, and the reminder for a departure today may open while it is still running. Where only
   * a way back is picked, that day is the one compared with today.
   */
  private finish(going: string, back?: string): void {
    if (!this.isModification) this.session.changeSearch();
    this.search.chooseDates(going, back);
    void this.leave();
    if (going === DateUtils.today('YYYY-MM-DD')) {
      this.modals.show('white', departureDateToday);
    }
  }

  /**
   * An edited search goes first, even if editDate is set as well. The other two cases replace the
   * whole page stack, so there is no way back to this page, and the last one passes the trip type
   * on in the address.
   */
  private leave(): Promise<unknown> {
    if (this.editedSearch.dataCloseActual) return this.navigation.navigateBack('/trip-resume');
    if (this.editDate) {
      return this.navigation.navigateRoot('/change-my-trip-dates', { animationDirection: 'back' });
    }
    return this.navigation.navigateRoot(['/trip-resume', this.tripType()]);
  }

  private askForDates(tripType: TripType): Observable<SailingDates> {
    const { codigoOrigen, codigoDestino, puertoOrigen, puertoDestino } =
      this.searches.nextTripPlanningActual;
    return this.fechas.obtenerFechas(
      tripType,
      getNodeByCode(codigoOrigen),
      getNodeByCode(codigoDestino),
      puertoOrigen,
      puertoDestino,
    );
  }
}
