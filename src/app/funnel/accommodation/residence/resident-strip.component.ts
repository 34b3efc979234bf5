import { Component, computed, DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { NewReservationPersService } from '../../../booking/bookings/new-reservation-pers.service';
import { DiscountOptionCode } from '../../../booking/codes/residence-codes';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { residentDiscountName, residentOption } from '../../../booking/rules/residence';
import { isInternationalRoute } from '../../../booking/rules/routes';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { CrossingSearchService } from '../results/crossing-search.service';
import { ResidentFaresService } from './resident-fares.service';

/** Whether the prices are those of residents, and the way to get them. */
@Component({
  selector: 'app-resident-strip',
  imports: [IconComponent, TranslatePipe],
  template: `
    @if (!isInternational()) {
      <button
        type="button"
        id="is-resident"
        class="pill"
        [disabled]="!canChoose()"
        (click)="openDiscountPopup()"
      >
        {{ name() | translate }}
        @if (!change().isModification) {
          <corvenna-icon name="corvenna-more" />
        }
      </button>
    }
  `,
  styles: `
    :host:empty {
      display: none;
    }
  `,
})
export class ResidentStripComponent {
  private readonly searches = inject(NextTripPersService);
  private readonly fares = inject(ResidentFaresService);
  private readonly crossings = inject(CrossingSearchService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly isPartnerTrip = inject(NewReservationPersService).isVeldrun;
  protected readonly change = inject(ReservationPersService).getModifyinbReservation;
  private readonly search = this.searches.planning;

  protected readonly isInternational = computed(() =>
    isInternationalRoute(this.search().codigoOrigen, this.search().codigoDestino),
  );
  /** A stored booking keeps the residence it was made with. */
  protected readonly canChoose = computed(
    () => !this.change().isModification && this.crossings.days() !== undefined,
  );
  protected readonly name = computed(() => {
    const { residencia, codigoOrigen, codigoDestino } = this.search();
    const option = residentOption(residencia, codigoOrigen, codigoDestino);
    const isAsked =
      !this.change().isModification &&
      option === DiscountOptionCode.none &&
      !this.searches.getNameResidentDiscount();
    return isAsked
      ? 'PACK_SELECTION.SELECTION_DISCOUNT.TITLE'
      : residentDiscountName(option, this.isPartnerTrip);
  });

  protected openDiscountPopup(): void {
    this.fares.openDiscountPopup().pipe(takeUntilDestroyed(this.destroyRef)).subscribe();
  }
}
