import { Component, computed, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe } from '@ngx-translate/core';
import { maxPets } from '../../../booking/rules/party';
import { NewBookingSearchService } from '../../../booking/search/new-booking-search.service';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { BookingSessionService } from '../../../booking/session/booking-session.service';
import { AppConfigurationService } from '../../../core/configuration/app-configuration.service';
import { BrowserService } from '../../../core/device/browser.service';
import { HeaderComponent } from '../../../ui-kit/header/header.component';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { backToHub } from '../back-to-hub';
import { PetsComponent } from './pets.component';

/** How many pets travel, small and large ones. */
@Component({
  selector: 'app-travel-with-pets',
  imports: [HeaderComponent, IconComponent, IonContent, PetsComponent, TranslatePipe],
  template: `
    <app-header [heading]="'HEADER.TITLES.TRAVEL_WITH_PETS' | translate" />
    <ion-content>
      <div class="page">
        <corvenna-pets size="SMALL" weight="LESS_10KG" [canAdd]="canAdd()" [(count)]="small" />
        <corvenna-pets size="BIG" weight="MORE_10KG" [canAdd]="canAdd()" [(count)]="big" />
        <div class="notice">
          <corvenna-icon name="corvenna-info" />
          <div>
            <p>{{ 'PETS.PETS_INFO' | translate }}</p>
            <button type="button" class="button text" (click)="openQuestions()">
              {{ 'PETS.FAQS' | translate }}
            </button>
          </div>
        </div>
      </div>
    </ion-content>
    <footer class="foot">
      <button
        type="button"
        id="confirm"
        class="button"
        [disabled]="isTooMany()"
        (click)="confirm()"
      >
        {{ 'COMMON.CONFIRM' | translate }}
      </button>
    </footer>
  `,
  styles: `
    .button.text {
      inline-size: auto;
      padding-inline: 0;
      text-align: start;
    }
  `,
})
export class TravelWithPetsPage {
  private readonly search = inject(NewBookingSearchService);
  private readonly session = inject(BookingSessionService);
  private readonly navigation = inject(NavController);
  private readonly browser = inject(BrowserService);
  private readonly configuration = inject(AppConfigurationService);
  private readonly searched = inject(NextTripPersService).nextTripPlanningActual;

  protected readonly small = signal(Number(this.searched.mascotasPequenas));
  protected readonly big = signal(Number(this.searched.mascotasGrandes));
  private readonly total = computed(() => this.small() + this.big());
  protected readonly canAdd = computed(() => this.total() < maxPets);
  protected readonly isTooMany = computed(() => this.total() > maxPets);

  protected openQuestions(): void {
    // The help centre has this page in Spanish only.
    const page = 'hc/es/sections/200000000002-Viajar-con-mascota';
    this.browser.open(`${this.configuration.get('helpCenterUrl')}${page}`);
  }

  protected confirm(): Promise<void> {
    this.session.changeSearch();
    this.search.choosePets(this.small(), this.big());
    return backToHub(this.navigation);
  }
}
