import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ReservationPersService } from '../../booking/reservation/reservation-pers.service';
import { tripPlaces } from '../../booking/rules/port-names';
import { travelDatesText } from '../../booking/rules/travel-dates';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { currentLanguage } from '../../core/language/current-language';
import { IconComponent } from '../../ui-kit/icon/icon.component';

/** What is being booked, at the top of the pages that follow a search, and the way back to change it. */
@Component({
  selector: 'corvenna-booking-data-travel',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './trip-header.component.html',
  styleUrl: './trip-header.component.scss',
})
export class TripHeaderComponent {
  private readonly searches = inject(NextTripPersService);
  private readonly translate = inject(TranslateService);
  private readonly change = inject(ReservationPersService).getModifyinbReservation;

  /** The page lets the search be edited, and asks for new prices without the promotion code. */
  readonly showSearch = input(true);
  readonly goToSearch = output<void>();
  /** The promotion code is gone: the page has to ask for prices again. */
  readonly goToSearchList = output<void>();

  private readonly search = this.searches.search;

  /** The trip of a stored booking is changed elsewhere. */
  protected readonly canEdit = computed(() => this.showSearch() && !this.change().isModification);
  protected readonly places = computed(() =>
    tripPlaces(this.search(), this.change().isModification, (key) => this.translate.instant(key)),
  );
  protected readonly promoCode = computed(() => this.search().planning.promoCodeValue);
  protected readonly details = computed(() => {
    const { dates, date, passenger, vehicle, pet } = this.search().nextTrip;
    const days = dates?.length
      ? travelDatesText(dates, currentLanguage(this.translate), 'DD MMM')
      : date;
    return [days, passenger, vehicle, pet].filter(Boolean);
  });

  protected removePromoCode(): void {
    this.searches.resetPromoCodes();
    this.goToSearchList.emit();
  }
}
