import { Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { PortCode } from '../../booking/codes/port-codes';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { ChangeSessionService } from '../../booking/session/change-session.service';
import { backAndClose } from '../../ui-kit/header/header-options';
import { HeaderComponent } from '../../ui-kit/header/header.component';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { OptionCardComponent } from '../hub/option-card.component';
import { PortAlternativesService } from './port-alternatives.service';

const texts = 'CHANGE_MY_TRIP.';

/** How the crossing of a stored booking can change. */
@Component({
  selector: 'app-change-my-trip',
  imports: [HeaderComponent, IconComponent, IonContent, OptionCardComponent, TranslatePipe],
  template: `
    <app-header
      [heading]="texts + 'TITLE' | translate"
      [options]="headerOptions"
      (buttonPressed)="close()"
    />
    <ion-content>
      <main class="page">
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
        <div class="notice">
          <corvenna-icon name="corvenna-info" />
          <p>
            <strong>{{ texts + 'PROMO_1' | translate }}</strong>
            {{ texts + 'PROMO_2' | translate }}
          </p>
        </div>
      </main>
    </ion-content>
  `,
})
export class ChangeMyTripPage implements ViewWillEnter {
  private readonly changes = inject(ChangeSessionService);
  private readonly navigation = inject(NavController);
  private readonly search = toSignal(inject(NextTripPersService).nextTripPlanning$, {
    requireSync: true,
  });

  protected readonly texts = texts;
  protected readonly headerOptions = backAndClose;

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
