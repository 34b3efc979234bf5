import { Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import type { ViewWillEnter } from '@ionic/angular';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { PortCode } from '../../booking/codes/port-codes';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { ChangeSessionService } from '../../booking/session/change-session.service';
import { ChangeMenuComponent } from '../hub/change-menu.component';
import { OptionCardComponent } from '../hub/option-card.component';
import { PortAlternativesService } from './port-alternatives.service';

const texts = 'CHANGE_MY_TRIP.';

/** How the crossing of a stored booking can change. */
@Component({
  selector: 'app-change-my-trip',
  imports: [ChangeMenuComponent, OptionCardComponent, TranslatePipe],
  template: `
    <app-change-menu
      [heading]="texts + 'TITLE'"
      [noticeStart]="texts + 'PROMO_1'"
      [notice]="texts + 'PROMO_2'"
      (left)="close()"
    >
      @if (!isPalNadorTravel()) {
        <app-option-card
          icon="corvenna-calendar"
          [title]="texts + 'CARDS.TITLE_1' | translate"
          [subtitle]="texts + 'CARDS.SUBTITLE_1' | translate"
          [id]="'change-date'"
          (click)="goToChangeMyTripDates()"
        />
      }
      <app-option-card
        icon="corvenna-clock"
        [title]="texts + 'CARDS.TITLE_2' | translate"
        [subtitle]="texts + 'CARDS.SUBTITLE_1' | translate"
        [id]="'change-hour'"
        (click)="goToChangeMyTripHour()"
      />
      @if (hasOtherPorts()) {
        <app-option-card
          icon="corvenna-location"
          [title]="texts + 'CARDS.TITLE_6' | translate"
          [subtitle]="texts + 'CARDS.SUBTITLE_1' | translate"
          [id]="'change-route'"
          (click)="goToChangeMyTripRoute()"
        />
      }
    </app-change-menu>
  `,
})
export class ChangeMyTripPage implements ViewWillEnter {
  private readonly changes = inject(ChangeSessionService);
  private readonly navigation = inject(NavController);
  private readonly search = toSignal(inject(NextTripPersService).nextTripPlanning$, {
    requireSync: true,
  });

  protected readonly texts = texts;

  protected readonly isPalNadorTravel = computed(() => {
    const { codigoOrigen, codigoDestino } = this.search();
    const ends: readonly string[] = [codigoOrigen, codigoDestino];
    return ends.includes(PortCode.palma) && ends.includes(PortCode.nador);
  });
  protected readonly hasOtherPorts = signal(false);

  constructor() {
    inject(PortAlternativesService)
      .load()
      .pipe(takeUntilDestroyed())
      .subscribe(({ origins, destinations }) =>
        this.hasOtherPorts.set(origins.length > 1 || destinations.length > 1),
      );
  }

  ionViewWillEnter(): void {
    this.changes.leave();
  }

  protected goToChangeMyTripDates(): void {
    this.changes.begin('dates');
    void this.navigation.navigateRoot('/change-my-trip-dates');
  }

  protected goToChangeMyTripHour(): void {
    this.changes.begin('hour');
    void this.navigation.navigateRoot('/change-my-trip-hour');
  }

  protected goToChangeMyTripRoute(): void {
    this.changes.begin('route');
    void this.navigation.navigateRoot('/change-my-trip-route');
  }

  protected close(): void {
    void this.navigation.navigateBack('/change-reservation');
  }
}
