import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { defer, firstValueFrom, forkJoin, type Observable, switchMap, tap } from 'rxjs';
import { ConsultReservationService } from '../../../booking/bookings/consult-reservation.service';
import { NavigateReserDataService } from '../../../booking/bookings/navigate-reser-data.service';
import type { CheckinStatus } from '../../../booking/check-in/check-in';
import { CheckinStoreService } from '../../../booking/check-in/checkin-store.service';
import { checkinAction, legCheckin } from '../../../booking/check-in/leg-check-in';
import type { TripLeg } from '../../../booking/codes/trip-codes';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { ChangeSessionService } from '../../../booking/session/change-session.service';
import { CheckinService } from '../../../booking-view/check-in/checkin.service';
import { LegCheckinComponent } from '../../../booking-view/check-in/leg-check-in.component';
import { afterPause } from '../../../core/device/pause.service';
import { loggable } from '../../../core/errors/loggable';
import { LoadingService } from '../../../core/messages/loading.service';
import { optional } from '../../../core/utilities/streams';
import { GeneralErrorService } from '../../../ui-kit/errors/general-error.service';
import { HeaderComponent } from '../../../ui-kit/header/header.component';
import { HeaderButton } from '../../../ui-kit/header/header-options';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { LoadFailureComponent } from '../../../ui-kit/warning/load-failure.component';
import { CheckinSummaryService } from './checkin-summary.service';

/**
 * Which legs of a booking can be checked in now, and the button that does it. It stands at once as it was
 * told last; meanwhile it is asked for again, and its booking put into the stores.
 */
@Component({
  selector: 'corvenna-checkin-summary',
  imports: [
    HeaderComponent,
    IconComponent,
    IonContent,
    LegCheckinComponent,
    LoadFailureComponent,
    TranslatePipe,
  ],
  templateUrl: './checkin-summary.page.html',
})
export class CheckinSummaryPage implements ViewWillEnter {
  private readonly store = inject(CheckinStoreService);
  private readonly checkin = inject(CheckinService);
  private readonly places = inject(CheckinSummaryService);
  private readonly bookings = inject(ConsultReservationService);
  private readonly changes = inject(ChangeSessionService);
  private readonly reservations = inject(ReservationPersService);
  private readonly loading = inject(LoadingService);
  private readonly generalError = inject(GeneralErrorService);
  private readonly origin = inject(NavigateReserDataService);
  private readonly navigation = inject(NavController);
  private readonly destroyed = inject(DestroyRef);

  /** Only what the stores hold can be checked in. */
  protected readonly isOpened = signal(false);
  protected readonly hasFailed = signal(false);
  protected readonly status = computed(() => this.store.checkinStatus);
  protected readonly booking = computed(() =>
    this.isOpened()
      ? (this.reservations.reservationChangeActual ?? undefined)
      : this.bookings.lastSeen(this.status()!.localizador),
  );

  protected readonly groups = computed(() => {
    const status = this.status();
    if (!status) return [];
    const legs = (['ida', 'vuelta'] as const).filter((leg) => legCheckin(status, leg).route);
    const isOpen = (leg: TripLeg) => legCheckin(status, leg).isAvailable;
    return [
      { title: 'CHECKIN.TRIPS_NO_AVAILABLES', legs: legs.filter((leg) => !isOpen(leg)) },
      { title: 'CHECKIN.TRIPS_AVAILABLES', legs: legs.filter(isOpen) },
    ].filter((group) => group.legs.length > 0);
  });

  /** Text of the button; without one there is nothing to be done. */
  protected readonly action = computed(() => {
    const status = this.status();
    return status && checkinAction(status);
  });

  constructor() {
    this.load();
    afterPause()
      .pipe(switchMap(() => this.latestStatus().pipe(optional('the state of the check-in'))))
      .subscribe();
  }

  ionViewWillEnter(): void {
    // A place was taken by somebody else: the traveller chooses again.
    if ((history.state as { openWeb?: boolean } | null)?.openWeb) void this.onMakeCheckin();
  }

  protected load(): void {
    this.hasFailed.set(false);
    forkJoin([this.latestStatus(), this.changes.open(this.status()!.localizador)])
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe({
        next: () => this.isOpened.set(true),
        error: (error: unknown) => {
          console.warn('Without the latest state of the check-in:', loggable(error));
          this.hasFailed.set(true);
        },
      });
  }

  protected async onMakeCheckin(): Promise<void> {
    const status = this.status();
    if (!status) return;
    try {
      // An earlier try may have ended for one of the legs only.
      const places$ = this.latestStatus().pipe(
        switchMap((latest) => this.places.choosePlaces(latest)),
      );
      const places = await firstValueFrom(this.loading.during(places$), {
        defaultValue: undefined,
      });
      if (!places?.length) return;
      this.store.setDataWeb(places);
      void this.navigation.navigateForward('/checkin/extras');
    } catch (error) {
      console.warn('Without places for the travellers:', loggable(error));
      await this.generalError.show();
    }
  }

  private latestStatus(): Observable<CheckinStatus> {
    return defer(() => this.checkin.getCheckinStatus(this.status()!.localizador)).pipe(
      tap((latest) => this.store.setCheckinStatus(latest)),
    );
  }

  protected goToBoardCard(leg: TripLeg): void {
    this.checkin.goToBoardingCardOf(leg, this.status()!.localizador);
  }

  protected onButtonPressed(button: HeaderButton): void {
    if (button !== HeaderButton.back) return;
    void this.navigation.navigateRoot(this.store.lastPreviousUrl ?? '/tabs/bookings', {
      animationDirection: 'back',
      state: this.origin.visitOf(this.status()?.localizador),
    });
  }
}
