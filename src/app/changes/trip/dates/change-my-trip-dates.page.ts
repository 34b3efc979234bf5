import {
  afterNextRender,
  Component,
  computed,
  inject,
  Injector,
  signal,
  viewChild,
} from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { passportTerms } from '../../../booking/rules/passports';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { ChangesMadeService } from '../../../booking-view/change-notices/changes-made.service';
import { ChangePageComponent } from '../../../booking-view/change-page/change-page.component';
import { currentLanguage } from '../../../core/language/current-language';
import { LoadingService } from '../../../core/messages/loading.service';
import { DateUtils } from '../../../core/utilities/date-utils';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { dateChangeResult } from './date-change-result';
import { type MovedTrip, MovedTripService, type Unavailable } from './moved-trip.service';

const texts = 'CHANGE_MY_TRIP.DATE.';

/** Other days for a stored booking, which keeps its hours, accommodation and fare. */
@Component({
  selector: 'app-change-my-trip-dates',
  imports: [ChangePageComponent, IconComponent, TranslatePipe],
  templateUrl: './change-my-trip-dates.page.html',
  styles: `
    .grow > * {
      display: block;
    }
  `,
})
export class ChangeMyTripDatesPage {
  private readonly searches = inject(NextTripPersService);
  private readonly trips = inject(MovedTripService);
  private readonly modals = inject(ModalService);
  private readonly loading = inject(LoadingService);
  private readonly navigation = inject(NavController);
  private readonly translate = inject(TranslateService);
  private readonly changesMade = inject(ChangesMadeService);
  private readonly booked = inject(ReservationPersService).reservationTripActual.ida;
  private readonly injector = inject(Injector);
  private readonly page = viewChild.required(ChangePageComponent);

  protected readonly texts = texts;

  /** With the days of the calendar, which opens this page anew. A refused payment gives them up. */
  protected readonly search = this.searches.searchActual;
  protected readonly fechaIda = this.shown(this.search.planning.fechaIda);
  protected readonly fechaVuelta = this.searches.isTwoWay
    ? this.shown(this.search.planning.fechaVuelta)
    : null;

  /** Found on these days, and wanted. */
  protected readonly trip = signal<MovedTrip | undefined>(undefined);
  protected readonly terms = computed(() => ({ retarificar: !this.trip()?.isFree }));
  protected readonly change = () => {
    const trip = this.trip();
    if (!trip) return;
    this.searches.setSearch(this.search);
    this.trips.take(trip);
  };

  /** With a day for the way out the calendar asks for the way back at once. */
  protected goCalendar(going?: string | null): void {
    void this.navigation.navigateRoot('/when-go', { state: { editDate: true, going } });
  }

  protected searchAvailability(): void {
    if (!this.changesMade.isInTime()) return;
    const message = this.translate.instant('CHECKOUT.PAYMENT.TEXT.LOADING_9');
    this.loading
      .during(this.trips.find(this.search.planning), message)
      .subscribe((found) => void this.tell(found));
  }

  protected readonly leave = () => {
    void this.navigation.navigateBack('/change-my-trip');
    return true;
  };

  private async tell(found: MovedTrip | Unavailable): Promise<void> {
    const { fechaIda, fechaVuelta } = this.search.planning;
    const lastCrossing = { ...this.booked, departureDate: fechaVuelta || fechaIda };
    if (
      typeof found !== 'string' &&
      !(await this.changesMade.isGoodFor(passportTerms([lastCrossing])))
    ) {
      return;
    }
    this.modals.show('white', dateChangeResult(found)).subscribe((answer) => {
      if (!answer) return;
      if (answer.typeMessage === 'NOT_AVAILABLE_HOUR') this.chooseCrossing();
      if (typeof found === 'string') return;
      this.trip.set(found);
      // The price has to reach the foot of the page first.
      afterNextRender(() => this.page().confirm(), { injector: this.injector });
    });
  }

  private chooseCrossing(): void {
    this.searches.setSearch(this.search);
    void this.navigation.navigateRoot('/accommodations');
  }

  private shown(day: string | null): string | null {
    const language = currentLanguage(this.translate);
    return DateUtils.formatToFormat(day, 'DD/MM/YYYY', 'ddd D MMM YYYY', language);
  }
}
