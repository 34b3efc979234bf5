/*
 * Lists past trips by month for the year and month chosen in a form. The first request covers all
 * past days: its answer sets the first year on offer and moves the form to the latest year with
 * trips. Later requests ask only for the chosen period. Rows become outlines, byMonth groups them,
 * and the result, or its loading or failed state, ends in one signal.
 */
import { Component, computed, inject, output, signal, type Signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import {
  catchError,
  filter,
  map,
  merge,
  type Observable,
  of,
  startWith,
  Subject,
  switchMap,
} from 'rxjs';
import { UserReservationsService } from '../../booking/bookings/user-reservations.service';
import { afterPause } from '../../core/device/pause.service';
import { currentLanguage } from '../../core/language/current-language';
import { DateUtils } from '../../core/utilities/date-utils';
import { optional } from '../../core/utilities/streams';
import { StringUtils } from '../../core/utilities/string-utils';
import { FieldComponent } from '../../ui-kit/field/field.component';
import { SelectComponent } from '../../ui-kit/field/select.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { PlaceholderComponent } from '../../ui-kit/placeholder/placeholder.component';
import { AboutPipe } from '../../ui-kit/spoken/about.pipe';
import { LoadFailureComponent } from '../../ui-kit/warning/load-failure.component';
import { ListedTripsService } from '../listed-trips.service';
import { TripOutlineComponent } from '../trip/trip-outline.component';
import { NoBookingsComponent } from './no-bookings.component';
import { byMonth, everBefore, type MonthOfTrips, periodOf } from './past-trips';

const ALL_MONTHS = 'all';

/**
 * An empty array is an answer too: nothing in that period. After a pause only an array is
 * refreshed, which Array.isArray tells from the two words.
 */
type Found = readonly MonthOfTrips[] | 'loading' | 'failed';

/** What a member has behind them, a year or a month at a time. */
@Component({
  selector: 'app-past-trip-card',
  imports: [
    AboutPipe,
    FieldComponent,
    IconComponent,
    LoadFailureComponent,
    NoBookingsComponent,
    PlaceholderComponent,
    ReactiveFormsModule,
    SelectComponent,
    TranslatePipe,
    TripOutlineComponent,
  ],
  templateUrl: './past-trips.component.html',
  styleUrl: './past-trips.component.scss',
})
export class PastTripsComponent {
  private readonly bookings = inject(UserReservationsService);
  private readonly listed = inject(ListedTripsService);
  private readonly navigation = inject(NavController);
  private readonly translate = inject(TranslateService);

  readonly goToSearch = output();

  /**
   * Dates are written DD/MM/YYYY here, so 01/07/2026 gives "2026".
   */
  private readonly thisYear = computed(() => DateUtils.today().slice(-4));
  /** The year of the member's first trip; undefined until the company has told. */
  private readonly firstYear = signal<string | undefined>(undefined);
  protected readonly filter = new FormGroup({
    year: new FormControl(this.thisYear(), { nonNullable: true }),
    month: new FormControl(ALL_MONTHS, { nonNullable: true }),
  });
  protected readonly years = computed(() => {
    // While the first year is unknown this year stands in for it, and the list has one entry.
    const [last, first] = [this.thisYear(), this.firstYear() ?? this.thisYear()].map(Number);
    // Newest first, both ends included: 2026 and 2023 give four entries, from 2026 down to 2023.
    return Array.from({ length: last - first + 1 }, (_, ago) => {
      const year = String(last - ago);
      return { value: year, text: year };
    });
  });
  protected readonly months = computed(() => [
    { value: ALL_MONTHS, text: 'BOOKINGS.FILTERS.ALL_MONTHS' },
    ...Array.from({ length: 12 }, (_, index) => {
      // Two digits, as periodOf puts the value into a date unchanged.
      const value = String(index + 1).padStart(2, '0');
      // The year 2000 only completes the date; the format prints nothing but the month.
      return { value, text: this.nameOf(`2000-${value}`, 'MMMM') };
    }),
  ]);

  /**
   * Emitting asks again for the same choice. Each trigger below yields a stream of its own, and
   * the one switchMap at the end drops the request before it, whichever trigger that came from.
   * The error is caught inside the single request: caught further out, the first failure would end
   * the whole stream and no retry could work.
   */
  protected readonly retries = new Subject<void>();
  /** Only the answer for what is chosen now counts. */
  protected readonly found: Signal<Found> = toSignal<Found, Found>(
    merge(
      merge(this.filter.valueChanges, this.retries).pipe(
        startWith(null),
        map(() =>
          this.ask().pipe(
            catchError(() => of<Found>('failed')),
            startWith<Found>('loading'),
          ),
        ),
      ),
      afterPause().pipe(
        // Else they are on their way.
        filter(() => Array.isArray(this.found())),
        map(() => this.ask().pipe(optional('the latest trips'))),
      ),
    ).pipe(
      switchMap((found$) => found$),
      takeUntilDestroyed(),
    ),
    { initialValue: 'loading' },
  );

  private ask(): Observable<Found> {
    // Only a successful answer sets the first year. Until then each request, a retry included,
    // asks for everything, whatever the form holds.
    if (this.firstYear() === undefined) return this.askForAll();
    const { year, month } = this.filter.getRawValue();
    const period = periodOf(year, month === ALL_MONTHS ? null : month, DateUtils.today());
    return this.askFor(period);
  }

  /** Begins with the last year that has trips. In January nobody has travelled yet. */
  private askForAll(): Observable<Found> {
    return this.askFor(everBefore(DateUtils.today())).pipe(
      map((months) => {
        // Four-digit years sort correctly as text. Months 2024-08, 2022-05 and 2024-03 give 2022
        // as the first year and 2024 as the one to show. Without trips both fall back to this
        // year.
        const years = months.map(({ month }) => month.slice(0, 4)).sort();
        const year = years.at(-1) ?? this.thisYear();
        this.firstYear.set(years.at(0) ?? year);
        // An event here would start another request, and switchMap would throw away the answer
        // being handled.
        this.filter.setValue({ year, month: ALL_MONTHS }, { emitEvent: false });
        return months.filter(({ month }) => month.startsWith(year));
      }),
    );
  }

  private askFor(period: ReturnType<typeof periodOf>): Observable<readonly MonthOfTrips[]> {
    // byMonth leaves out trips that aren't over, so a period can hold rows and still come out
    // empty.
    return this.bookings
      .getUserReservations(period)
      .pipe(map((rows) => byMonth(rows.map((row) => this.listed.outlineOf(row)))));
  }

  protected nameOf(month: string, format = 'MMMM YYYY'): string {
    const name = DateUtils.toFormat(`${month}-01`, format, currentLanguage(this.translate)) ?? '';
    return StringUtils.toCapitalizeCase(name);
  }

  protected goToReservationData(localizador: string): void {
    // The booking page reads the locator from history.state when it is entered.
    void this.navigation.navigateForward('/reservation-data', { state: { localizador } });
  }
}
