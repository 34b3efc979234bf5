import { inject, Service } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { filter, map, type Observable, switchMap } from 'rxjs';
import { NewReservationPersService } from '../../../booking/bookings/new-reservation-pers.service';
import type { DiscountOptionCode } from '../../../booking/codes/residence-codes';
import { residenceOfOption, residentDiscountName } from '../../../booking/rules/residence';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { LoadingService } from '../../../core/messages/loading.service';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { CrossingChoiceService } from '../choice/crossing-choice.service';
import { CrossingSearchService } from '../results/crossing-search.service';
import { ResidentDiscountComponent } from './resident-discount.component';

/** Lets travellers say where they live, and gives them the prices of residents. */
@Service()
export class ResidentFaresService {
  private readonly searches = inject(NextTripPersService);
  private readonly bookings = inject(NewReservationPersService);
  private readonly crossings = inject(CrossingSearchService);
  private readonly choice = inject(CrossingChoiceService);
  private readonly modals = inject(ModalService);
  private readonly loading = inject(LoadingService);
  private readonly translate = inject(TranslateService);

  openDiscountPopup(): Observable<void> {
    return this.modals.show('white', { childComponent: ResidentDiscountComponent }).pipe(
      map(({ selected }) => selected),
      filter((option) => option !== ''),
      switchMap((option) => this.searchDiscount(option)),
    );
  }

  /** Until the new prices are there, and when they can't be had, all stays as it is. */
  private searchDiscount(option: DiscountOptionCode): Observable<void> {
    const residencia = residenceOfOption(option);
    return this.loading.during(this.crossings.find({ residencia })).pipe(
      map((days) => {
        const name = residentDiscountName(option, this.bookings.isVeldrun);
        this.searches.setNameResidentDiscount(this.translate.instant(name));
        this.searches.updateNextTripPlanning({ residencia });
        this.choice.showAnew(days);
      }),
    );
  }
}
