import {
  Component,
  computed,
  CUSTOM_ELEMENTS_SCHEMA,
  DestroyRef,
  inject,
  signal,
  type Type,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';
import { NavController } from '@ionic/angular/nav-controller';
import { defineCustomElement as defineSegment } from '@ionic/core/components/ion-segment.js';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { finalize, first, switchMap, take } from 'rxjs';
import { NewReservationPersService } from '../../../booking/bookings/new-reservation-pers.service';
import { VehicleKind, VehicleTypeCode } from '../../../booking/codes/vehicle-codes';
import { isVehicleOffered } from '../../../booking/rules/party';
import {
  NewBookingSearchService,
  type SearchVehicle,
} from '../../../booking/search/new-booking-search.service';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { BookingSessionService } from '../../../booking/session/booking-session.service';
import { CaravanDetailsComponent } from '../../../booking-view/vehicles/caravan-details.component';
import { CarDetailsComponent } from '../../../booking-view/vehicles/car-details.component';
import {
  kindCards,
  noVehicleCard,
  savedVehicleCard,
  type VehicleCard,
} from '../../../booking-view/vehicles/vehicle-card';
import { VehicleCardsComponent } from '../../../booking-view/vehicles/vehicle-cards.component';
import { VehicleCountComponent } from '../../../booking-view/vehicles/vehicle-count.component';
import type { VehicleDetails } from '../../../booking-view/vehicles/vehicle-details';
import { SavedDataService } from '../../../core/club/saved-data.service';
import { UserDataPersService } from '../../../core/member/user-data-pers.service';
import { PopMessageService } from '../../../core/messages/pop-message.service';
import { optional } from '../../../core/utilities/streams';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { HeaderComponent } from '../../../ui-kit/header/header.component';
import { PlaceholderComponent } from '../../../ui-kit/placeholder/placeholder.component';
import { backToHub } from '../back-to-hub';
import { CargoNoticeComponent } from './cargo-notice.component';

type Section = 'savedCars' | 'anotherVehicle';

defineSegment();

/** Which vehicle travels, if any. Nothing is written before the traveller confirms. */
@Component({
  selector: 'app-travel-with-vehicles',
  imports: [
    HeaderComponent,
    IonContent,
    IonSegmentButton,
    PlaceholderComponent,
    TranslatePipe,
    VehicleCardsComponent,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: './travel-with-vehicles.page.html',
})
export class TravelWithVehiclesPage {
  private readonly search = inject(NewBookingSearchService);
  private readonly session = inject(BookingSessionService);
  private readonly savedData = inject(SavedDataService);
  private readonly modals = inject(ModalService);
  private readonly popMessage = inject(PopMessageService);
  private readonly navigation = inject(NavController);
  private readonly translate = inject(TranslateService);
  private readonly destroyed = inject(DestroyRef);

  private readonly isPartnerTrip = inject(NewReservationPersService).isVeldrun;
  private readonly searched = inject(NextTripPersService).nextTripPlanningActual;

  private readonly vehicleBefore = this.search.vehicle;
  protected readonly vehicle = signal(this.vehicleBefore);

  protected readonly noVehicle = [noVehicleCard];
  private readonly kinds = kindCards(this.isPartnerTrip).filter((card) => this.isOffered(card));
  protected readonly savedVehicles = computed(() =>
    (this.savedData.vehicles() ?? []).map((saved) => {
      const card = savedVehicleCard(saved);
      return { ...card, isRefused: !this.isOffered(card) };
    }),
  );

  private readonly members = inject(UserDataPersService);
  /** Their place is kept meanwhile: what the traveller is about to tap mustn't move. */
  protected readonly isLoading = signal(this.members.isLogged && !this.savedData.vehicles());
  protected readonly hasSections = computed(
    () => this.isLoading() || this.savedVehicles().length > 0,
  );
  protected readonly openedSection = signal<Section | null>(null);
  private readonly isAnother = computed(() => {
    const { kind, saved } = this.vehicle();
    return kind !== VehicleKind.noVehicle && !saved;
  });
  /** The one that holds the chosen vehicle, until the traveller opens the other. */
  protected readonly section = computed<Section>(
    () => this.openedSection() ?? (this.isAnother() ? 'anotherVehicle' : 'savedCars'),
  );
  private readonly showsSaved = computed(
    () => this.hasSections() && this.section() === 'savedCars',
  );
  protected readonly cards = computed(() =>
    this.showsSaved() ? this.savedVehicles() : this.kinds,
  );
  /** Not a vehicle that is out of sight. */
  protected readonly canConfirm = computed(() => !(this.showsSaved() && this.isAnother()));

  constructor() {
    // A link may open the page while the start still signs the member in.
    this.members.userData$
      .pipe(
        first(({ customerId }) => customerId !== ''),
        switchMap(() => this.savedData.loadVehicles()),
        optional('saved vehicles'),
        takeUntilDestroyed(),
        finalize(() => this.isLoading.set(false)),
      )
      .subscribe();
  }

  protected choose(vehicle: SearchVehicle): void {
    switch (vehicle.kind) {
      case VehicleKind.noVehicle:
        return this.vehicle.set(vehicle);
      case VehicleKind.car:
        return this.askDetails(CarDetailsComponent, this.withDetailsBefore(vehicle));
      case VehicleKind.caravan:
        return this.askDetails(CaravanDetailsComponent, vehicle);
      case VehicleKind.eCar:
      case VehicleKind.e_motor:
        return this.explainElectric(() => this.askDetails(VehicleCountComponent, vehicle));
      default:
        return this.askDetails(VehicleCountComponent, vehicle);
    }
  }

  protected confirm(): Promise<void> {
    if (this.vehicle() !== this.vehicleBefore) {
      this.session.changeSearch();
      this.search.chooseVehicle(this.vehicle());
    }
    return backToHub(this.navigation);
  }

  private askDetails(childComponent: Type<VehicleDetails>, vehicle: SearchVehicle): void {
    this.modals
      .show('white', { childComponent, parameters: { vehicle }, cssClass: 'modal-100' })
      .subscribe((answer) => {
        if (!answer) return;
        this.vehicle.set(answer);
        if (this.mayCarryCargo(answer)) {
          this.modals.show('white', { childComponent: CargoNoticeComponent });
        }
      });
  }

  /** A car that is opened again can be changed; any other car starts anew. */
  private withDetailsBefore(car: SearchVehicle): SearchVehicle {
    const before = this.vehicle();
    const isAgain =
      before.kind === car.kind && (!car.saved || car.saved.dataId === before.saved?.dataId);
    return isAgain ? before : car;
  }

  private explainElectric(andThen: () => void): void {
    this.popMessage.close$.pipe(take(1), takeUntilDestroyed(this.destroyed)).subscribe(andThen);
    const [title, introduction, ...kinds] = ['ELECTRIC', 'P1', 'P2', 'P3', 'P4'].map((text) =>
      this.translate.instant(`VEHICLE.ECAR_MODAL.${text}`),
    );
    const list = kinds.map((kind) => `<li>${kind}</li>`).join('');
    this.popMessage.open(introduction, title, `<ul>${list}</ul>`);
  }

  private mayCarryCargo({ kind, code }: SearchVehicle): boolean {
    const isCaravan = kind === VehicleKind.caravan && !this.isPartnerTrip;
    return isCaravan || code === VehicleTypeCode.f1 || code === VehicleTypeCode.x1;
  }

  private isOffered({ vehicle }: VehicleCard): boolean {
    const { codigoOrigen, codigoDestino } = this.searched;
    return isVehicleOffered(vehicle.kind, codigoOrigen, codigoDestino, this.isPartnerTrip);
  }
}
