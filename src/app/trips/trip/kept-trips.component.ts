/*
 * Offers the boarding passes kept on the phone, one card for each trip, under a heading that comes
 * with the first. Each change of `visits` reads the kept passes again, and `trips` leaves out what
 * the page already shows by way of `others`. Without trips nothing is rendered, and the `:empty`
 * style takes the host out of the layout. A tap loads the check-in service and passes it the
 * locator.
 */
import { Component, computed, inject, injectAsync, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { switchMap } from 'rxjs';
import type { TripOutline } from '../../booking/bookings/trip-outline';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { AboutPipe } from '../../ui-kit/spoken/about.pipe';
import { KeptBoardingPassesService } from '../../booking/check-in/kept-boarding-passes.service';
import { TripOutlineComponent } from './trip-outline.component';

/** The trips whose boarding passes the phone keeps, as long as the company has told of none. */
@Component({
  selector: 'app-kept-trips',
  imports: [AboutPipe, IconComponent, TranslatePipe, TripOutlineComponent],
  template: `
    @for (trip of trips(); track trip.locator) {
      @if ($first) {
        <h2>{{ 'CHECKIN.BOARDING_CARDS' | translate }}</h2>
      }
      <div class="card">
        <app-trip-outline [trip]="trip" [isWhole]="true" />
        <p class="strong">{{ trip.locator }}</p>
        @let board = 'NEXT_TRIP_PAGE.TEXTS.TEXT_4' | translate;
        <button
          type="button"
          class="button"
          [attr.aria-label]="board | about: trip.locator"
          (click)="openBoardingCards(trip)"
        >
          <corvenna-icon name="corvenna-ship-service-qr" />
          {{ board }}
        </button>
      </div>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 12px;

      &:empty {
        display: none;
      }
    }

    .card {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 10px;
      padding: 16px;
    }
  `,
})
export class KeptTripsComponent {
  private readonly kept = inject(KeptBoardingPassesService);
  /** It brings much along, for which the first page needn't wait. */
  private readonly checkin = injectAsync(() =>
    import('../../booking-view/check-in/checkin.service').then((m) => m.CheckinService),
  );

  /** Each visit of the page has them looked up anew. */
  readonly visits = input.required<number>();
  /** Trips that the page shows already. */
  readonly others = input<readonly TripOutline[]>([]);
  /**
   * Handed on as the origin when the passes are opened, and used for nothing else here.
   */
  readonly isFromBookings = input(false);

  /**
   * Empty until the first answer. On a later visit the former list stays until the new one is
   * there, and `switchMap` drops an answer that a newer visit has overtaken.
   */
  private readonly all = toSignal(
    toObservable(this.visits).pipe(switchMap(() => this.kept.all())),
    { initialValue: [] },
  );
  /**
   * Compared by locator, as the same trip may come as another object: with A and B kept and B in
   * `others`, only A remains. It follows both lists, so a trip goes as soon as `others` names it.
   */
  protected readonly trips = computed(() => {
    const others = this.others().map(({ locator }) => locator);
    return this.all()
      .map(({ trip }) => trip)
      .filter(({ locator }) => !others.includes(locator));
  });

  protected async openBoardingCards({ locator }: TripOutline): Promise<void> {
    // The first tap waits here for the service's code to load.
    const checkin = await this.checkin();
    checkin.goToBoardingCard({
      reservationId: locator,
      origin: this.isFromBookings() ? 'bookings' : undefined,
    });
  }
}
