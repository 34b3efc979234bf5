import { Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ChangeSessionService } from '../../../booking/session/change-session.service';
import { AccommodationNotAvailableComponent } from '../../../booking-view/change-notices/accommodation-not-available.component';
import { ChangePageComponent } from '../../../booking-view/change-page/change-page.component';
import { LoadingService } from '../../../core/messages/loading.service';
import { CounterComponent } from '../../../ui-kit/counter/counter.component';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { InPlaceDirective } from '../../../ui-kit/in-place/in-place.directive';
import { RenderPricePipe } from '../../../ui-kit/price/render-price.pipe';
import {
  AddedPassengersService,
  type FoundPlaces,
  type Places,
  totalOf,
} from './added-passengers.service';

const texts = 'CHANGE_DATA_ADD_PASSENGER.';
const MOST_PEOPLE = 18;

const kinds = [
  { key: 'adultos', name: `${texts}TEXT_3`, age: '', added: `${texts}ADULTS` },
  { key: 'menores', name: `${texts}TEXT_5`, age: `${texts}TEXT_4`, added: `${texts}MINORS` },
  { key: 'bebes', name: `${texts}TEXT_7`, age: `${texts}TEXT_6`, added: `${texts}BABYS` },
] as const;

const countOf = ({ adultos, menores, bebes }: Places) => adultos + menores + bebes;

/** More people for a stored booking. Their data are asked for, and their price paid, in the checkout. */
@Component({
  selector: 'app-change-data-add-passengers',
  imports: [
    ChangePageComponent,
    CounterComponent,
    IconComponent,
    InPlaceDirective,
    RenderPricePipe,
    TranslatePipe,
  ],
  templateUrl: './change-data-add-passengers.page.html',
  styleUrl: './change-data-add-passengers.page.scss',
})
export class ChangeDataAddPassengersPage {
  private readonly passengers = inject(AddedPassengersService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalService);
  private readonly navigation = inject(NavController);
  private readonly translate = inject(TranslateService);

  protected readonly texts = texts;
  protected readonly kinds = kinds;

  private readonly minimum = this.passengers.booked;
  /** Booked and added. */
  protected readonly places = signal(this.minimum);
  protected readonly added = computed<Places>(() => {
    const { adultos, menores, bebes } = this.places();
    return {
      adultos: adultos - this.minimum.adultos,
      menores: menores - this.minimum.menores,
      bebes: bebes - this.minimum.bebes,
    };
  });
  protected readonly hasAdded = computed(() => countOf(this.added()) > 0);
  protected readonly canAdd = computed(() => countOf(this.places()) < MOST_PEOPLE);

  /** Of one more of each kind. */
  protected readonly prices = signal<Places | null>(null);
  /** For all of them. */
  protected readonly found = signal<FoundPlaces | null>(null);
  protected readonly price = computed(() => {
    const found = this.found();
    return found ? totalOf(this.added(), found) : undefined;
  });

  constructor() {
    // A link may lead here from another change.
    inject(ChangeSessionService).leave();
    this.loading
      .during(this.passengers.findPrices())
      .pipe(takeUntilDestroyed())
      .subscribe((found) => this.prices.set(found && found.prices));
  }

  protected change(key: keyof Places, by: 1 | -1): void {
    this.places.update((places) => ({ ...places, [key]: places[key] + by }));
  }

  protected searchAvailability(): void {
    const message = this.translate.instant('CHECKOUT.PAYMENT.TEXT.LOADING_9');
    this.loading.during(this.passengers.find(this.added()), message).subscribe((found) => {
      this.found.set(found);
      if (found) return;
      this.modals.show('white', {
        childComponent: AccommodationNotAvailableComponent,
        parameters: {
          notPlaning: true,
          heading: 'CHANGE_RESERVATION_PASSENGER.TITLES.TITLE_2',
          icon: 'corvenna-passenger',
        },
      });
    });
  }

  protected goToCheckout(): void {
    const added = this.added();
    const found = this.found();
    if (!found) return;
    const passenger = `${countOf(added)} ${this.translate.instant('NEXT_TRIP.PASSENGER')}`;
    this.passengers.join(added, found, passenger);
    void this.navigation.navigateForward('/finalize-reservation');
  }

  protected readonly close = () => {
    void this.navigation.navigateBack('/change-data-passenger');
    return true;
  };
}
