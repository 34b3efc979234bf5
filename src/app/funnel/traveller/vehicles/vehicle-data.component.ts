import { Component, inject, input, type OnInit, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormArray, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { finalize } from 'rxjs';
import { VehicleTypeCode } from '../../../booking/codes/vehicle-codes';
import type { CheckoutVehicle } from '../../../booking/reservation/reservation';
import { RepricingService } from '../../../booking/reservation/repricing.service';
import { ReservationPersService } from '../../../booking/reservation/reservation-pers.service';
import { isPartnerTrip } from '../../../booking/rules/routes';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { vehicleLabel } from '../../../booking-view/vehicles/vehicle-label';
import type { SavedVehicle } from '../../../core/club/customer-data';
import { LoadingService } from '../../../core/messages/loading.service';
import { FormUtils } from '../../../core/utilities/form-utils';
import { ModalService } from '../../../ui-kit/dialog/modal.service';
import { FieldComponent } from '../../../ui-kit/field/field.component';
import { IconComponent } from '../../../ui-kit/icon/icon.component';
import { MarkedPipe } from '../../../ui-kit/punctuation/marked.pipe';
import { StepCardComponent } from '../../../ui-kit/step-card/step-card.component';
import { checkoutList } from '../checkout-list';
import { notSoldSo } from '../notices';
import { allowsAuthorizedCard } from './authorized-card';
import { AuthorizedCardInfoComponent } from './authorized-card-info.component';
import { SavedVehiclesComponent } from './saved-vehicles.component';
import { type VehicleForm, vehicleForm } from './vehicle-form';
import { vehicleName } from './vehicle-name';

/** Names of vehicles without a number plate: there is nothing to ask about them. */
const unregistered: Readonly<Record<string, string | undefined>> = {
  [VehicleTypeCode.b1]: 'VEHICLE.BIKE',
  [VehicleTypeCode.pe]: 'VEHICLE.E_BIKE',
};

/** The vehicles that come along, with their trailers. All of a search are of one kind. */
@Component({
  selector: 'app-vehicle-data',
  imports: [
    FieldComponent,
    IconComponent,
    MarkedPipe,
    ReactiveFormsModule,
    SavedVehiclesComponent,
    StepCardComponent,
    TranslatePipe,
  ],
  templateUrl: './vehicle-data.component.html',
  styleUrl: './vehicle-data.component.scss',
})
export class VehicleDataComponent implements OnInit {
  private readonly searches = inject(NextTripPersService);
  private readonly reservations = inject(ReservationPersService);
  private readonly repricing = inject(RepricingService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalService);
  private readonly translate = inject(TranslateService);

  /** The pet has its section before this one. */
  readonly isPets = input.required<boolean>();
  readonly isVehiclesReady = output<true>();

  private readonly search = this.searches.nextTripPlanningActual;
  private readonly count = this.searches.nextTripActualVehicle.counter ?? 0;
  private readonly type = this.search.vehiculo;
  private readonly isPartnerTrip = isPartnerTrip(
    this.search.codigoOrigen,
    this.search.codigoDestino,
  );
  protected readonly isElectric = this.type === VehicleTypeCode.t0;
  protected readonly hasTrailer = this.search.remolque !== '';
  protected readonly isShown = this.count > 0 && !unregistered[this.type];
  protected readonly allowsCard = allowsAuthorizedCard(this.reservations.reservationTripActual.ida);

  protected readonly vehicles = checkoutList('vehicles');
  protected readonly isSaved = signal(false);
  protected readonly forms: readonly VehicleForm[] = Array.from(
    { length: this.isShown ? this.count : 0 },
    (_, index) => vehicleForm(this.vehicles.items()[index], this.isElectric, this.hasTrailer),
  );
  private readonly form = new FormArray([...this.forms]);
  protected readonly isInvalid = toSignal(FormUtils.disabled$(this.form));

  constructor() {
    this.vehicles.keepDraft(() =>
      this.form.dirty && !this.isSaved() ? this.described() : undefined,
    );
  }

  ngOnInit(): void {
    if (!this.isShown) {
      this.addUnregistered();
      return;
    }
    this.startWithCard();
    const isComplete = this.vehicles.items().length >= this.count && this.form.valid;
    if (!isComplete) {
      const { vehicleRegistration } = this.forms[0].controls;
      if (!vehicleRegistration.value) this.fillIn(this.searches.getAutocompleteVehicle()?.data);
      return;
    }
    this.isSaved.set(true);
    this.isVehiclesReady.emit(true);
  }

  protected labelOf(name: string | null): string {
    return vehicleLabel(name ?? '', this.type, this.isPartnerTrip, (key) =>
      this.translate.instant(key),
    );
  }

  protected nameOf(index: number): string {
    return vehicleName(this.search, index + 1, this.translate);
  }

  protected onSubmit(): void {
    if (this.form.invalid) return;
    this.vehicles.save(this.described());
    this.isSaved.set(true);
    this.isVehiclesReady.emit(true);
  }

  protected fillIn(vehicle: SavedVehicle | undefined): void {
    if (!vehicle?.registration_number) return;
    this.forms[0].controls.vehicleRegistration.setValue(vehicle.registration_number);
  }

  /** Only the first vehicle's card is priced; every card is booked with its vehicle. */
  protected toggleCard(index: number): void {
    const { authorizedCard } = this.forms[index].controls;
    if (index === 0) this.priceWithCard(authorizedCard.value);
  }

  protected explainCard(): void {
    this.modals.show('white', { childComponent: AuthorizedCardInfoComponent });
  }

  /** A crossing that was chosen anew has its fares without the card; else they may hold one that is gone. */
  private startWithCard(): void {
    if (!this.allowsCard) {
      for (const { controls } of this.forms) controls.authorizedCard.setValue(false);
      if (this.vehicles.items().some(({ authorizedCard }) => authorizedCard)) {
        this.vehicles.save(this.described());
      }
    }
    const hasCard = this.forms[0].controls.authorizedCard.value;
    if (!this.repricing.isPricedFor(hasCard)) this.priceWithCard(hasCard);
  }

  private priceWithCard(hasParkingCard: boolean): void {
    this.loading
      .during(this.repricing.reprice({ hasParkingCard }))
      .pipe(
        // If the new prices can't be had, the tick goes back.
        finalize(() => {
          this.forms[0].controls.authorizedCard.setValue(this.repricing.hasParkingCard);
          if (this.isSaved()) this.vehicles.save(this.described());
        }),
      )
      .subscribe((isSold) => {
        if (!isSold) this.modals.show('white', notSoldSo);
      });
  }

  private described(): readonly CheckoutVehicle[] {
    return this.forms.map((form, index) => ({
      typeVehicle: { nameVehicle: this.nameOf(index), codeVehicle: this.type },
      ...form.getRawValue(),
    }));
  }

  private addUnregistered(): void {
    const name = unregistered[this.type];
    if (!name || !this.count) return;
    const vehicle: CheckoutVehicle = {
      typeVehicle: { nameVehicle: this.translate.instant(name), codeVehicle: this.type },
      ...{ vehicleRegistration: '', trailerRegistration: '', carBrand: '', trailerBrand: '' },
    };
    this.vehicles.save(new Array<CheckoutVehicle>(this.count).fill(vehicle));
  }
}
