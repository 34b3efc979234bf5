import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { throwIfEmpty } from 'rxjs';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { AccommodationNotAvailableComponent } from '../../../booking-view/change-notices/accommodation-not-available.component';
import { ChangePageComponent } from '../../../booking-view/change-page/change-page.component';
import { LiferayService } from '../../../core/content/liferay.service';
import { loggable } from '../../../core/errors/loggable';
import { LoadingService } from '../../../core/messages/loading.service';
import { optional } from '../../../core/utilities/streams';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { LoadFailureComponent } from '../../../ui-kit/warning/load-failure.component';
import {
  ChangeAccommodationService,
  type ChosenAccommodations,
  type LegAccommodations,
  type SoldAccommodation,
} from './change-accommodation.service';
import { LegAccommodationsComponent } from './leg-accommodations.component';

/** Other seats or cabins on the crossings of a stored booking. */
@Component({
  selector: 'corvenna-change-data-accommodation',
  imports: [ChangePageComponent, LegAccommodationsComponent, LoadFailureComponent, TranslatePipe],
  template: `
    <app-change-page
      [heading]="texts + 'HEADER' | translate"
      [price]="total()"
      [isReady]="isChanged()"
      [change]="change"
      [terms]="terms()"
    >
      <div>
        <h2 class="question">{{ texts + 'TITLE' | translate }}</h2>
        @if (hasFreePlanningPrice()) {
          <p class="quiet">{{ texts + 'RESCHEDULED' | translate }}</p>
        }
      </div>
      @if (hasFailed()) {
        <app-load-failure heading="COMMON.MESSAGE_ERRORS.ERROR_1" (retried)="load()" />
      }
      @for (one of legs(); track one.leg) {
        <app-leg-accommodations
          [accommodations]="one"
          [passengers]="passengers"
          [chosen]="chosen()[one.leg] ?? one.booked"
          [priceWithoutOffer]="accommodations.priceWithoutOffer(one, legs(), chosen())"
          (chosenChange)="choose(one, $event)"
        />
      }
    </app-change-page>
  `,
})
export class ChangeDataAccommodationPage {
  protected readonly accommodations = inject(ChangeAccommodationService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalService);
  private readonly destroyRef = inject(DestroyRef);

  protected readonly texts = 'CHANGE_DATA_ACCOMMODATION.';
  protected readonly passengers =
    inject(ReservationPersService).reservationTripActual.ida.checkout.passengers.length;
  protected readonly hasFailed = signal(false);
  protected readonly legs = signal<readonly LegAccommodations[]>([]);
  protected readonly chosen = signal<ChosenAccommodations>({});

  protected readonly hasFreePlanningPrice = computed(() =>
    this.legs().some(({ offers }) => offers.some(({ isFree }) => isFree)),
  );
  protected readonly total = computed(() =>
    this.legs().length ? this.accommodations.getTotal(this.legs(), this.chosen()) : undefined,
  );
  protected readonly isChanged = computed(
    () => this.total() !== undefined && Object.values(this.chosen()).some(Boolean),
  );
  protected readonly terms = computed(() => ({ retarificar: (this.total() ?? 0) > 0 }));
  protected readonly change = () => this.accommodations.update(this.legs(), this.chosen());

  constructor() {
    const contents = inject(LiferayService);
    contents
      .getAccommodationProducts()
      .pipe(optional('the descriptions of accommodations'), takeUntilDestroyed())
      .subscribe((products) => contents.setLrProductsSection(products));
    this.load();
  }

  protected load(): void {
    this.hasFailed.set(false);
    this.loading
      .during(this.accommodations.getInfoTravel())
      // Whoever doesn't want to wait can try again, too.
      .pipe(throwIfEmpty(), takeUntilDestroyed(this.destroyRef))
      .subscribe({
        next: (legs) => {
          this.legs.set(legs);
          if (!legs.length) this.tellNotAvailable();
        },
        error: (error: unknown) => {
          console.warn('Without the accommodations on sale:', loggable(error));
          this.hasFailed.set(true);
        },
      });
  }

  protected choose({ leg, booked }: LegAccommodations, one: SoldAccommodation): void {
    this.chosen.update((chosen) => ({ ...chosen, [leg]: one === booked ? undefined : one }));
  }

  private tellNotAvailable(): void {
    this.modals.show('white', {
      childComponent: AccommodationNotAvailableComponent,
      parameters: { heading: this.texts + 'HEADER', icon: 'corvenna-seat' },
    });
  }
}
