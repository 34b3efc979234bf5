/*
 * Collects type, number plate and, for a car, make and model of the vehicle that gets a card. The
 * form holds type and plate, CarSearch holds make and model, and the computed vehicle joins them,
 * or is null while something is missing. Choosing a saved vehicle fills both sources at once.
 * Going on stores the result in the holder service, from which the constructor fills the page
 * again when the member comes back.
 */
import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { CarSearch } from '../../../booking/cars/car-search';
import { VehicleIconKind, VehicleKind } from '../../../booking/codes/vehicle-codes';
import { vehicleKindOfCard, vehicleKindOfCode } from '../../../booking/codes/vehicle-kinds';
import { CarFieldsComponent } from '../../../booking-view/vehicles/car-fields.component';
import type { SavedVehicle } from '../../../core/club/customer-data';
import { SavedDataService } from '../../../core/club/saved-data.service';
import type { VehicleCardData } from '../../../core/quayline/wizard-data';
import { SaveVehicleService } from '../../../core/quayline/wizard-holders';
import { entriesOf } from '../../../core/utilities/form-utils';
import { optional } from '../../../core/utilities/streams';
import { notBlank } from '../../../core/validators/required';
import { FieldComponent } from '../../../ui-kit/field/field.component';
import { SelectComponent } from '../../../ui-kit/field/select.component';
import { FillListComponent } from '../../../ui-kit/fill-list/fill-list.component';
import { HeaderService } from '../../shell/header.service';
import { CardWizard } from '../wizard/card-wizard';

/**
 * Turned into strings because the form keeps the type as a string and isCar compares strictly.
 */
const CAR = String(VehicleIconKind.car);
const MOTORCYCLE = String(VehicleIconKind.motocycle);
const MOPED = String(VehicleIconKind.moped);

/** Which of them a vehicle of the club is. No card is made for a caravan. */
const cardTypes: Partial<Record<VehicleKind, string>> = {
  [VehicleKind.car]: CAR,
  [VehicleKind.eCar]: CAR,
  [VehicleKind.motor]: MOTORCYCLE,
  [VehicleKind.e_motor]: MOTORCYCLE,
  [VehicleKind.moped]: MOPED,
};
/**
 * Undefined for kinds that the table leaves out, which is how the list of saved vehicles drops
 * them. An electric car and a car both give CAR.
 */
const cardTypeOf = (code: string) => cardTypes[vehicleKindOfCode(code).kind];

/** Which vehicle a new card is for: typed, or one that the club keeps for the member. */
@Component({
  selector: 'corvenna-add-vehicle',
  imports: [
    CarFieldsComponent,
    FieldComponent,
    FillListComponent,
    IonContent,
    ReactiveFormsModule,
    SelectComponent,
    TranslatePipe,
  ],
  providers: [CarSearch],
  template: `
    <ion-content>
      <div class="page">
        <h2 class="question">{{ texts + 'TITLE' | translate }}</h2>
        <p class="quiet">{{ texts + 'DESCRIPTION' | translate }}</p>
        @if (saved().length) {
          <app-fill-list
            icon="corvenna-car"
            [heading]="texts + 'AUTO_COMPLETE' | translate"
            [entries]="names()"
            (chosen)="fill(saved()[$event])"
          />
        }
        <form id="vehicle" class="card group" [formGroup]="form" (ngSubmit)="goOn()">
          <app-field
            [label]="texts + 'LABEL.TYPE' | translate"
            [messages]="{ required: texts + 'ERROR_FORM.TYPE' }"
          >
            <app-select formControlName="vehicleType" selectId="vehicle-type" [options]="types" />
          </app-field>
          @if (isCar()) {
            <app-car-fields modelLabel="NEW_CARD_VEHICLE.LABEL.MODEL" takesAny />
          }
          <app-field
            [label]="texts + 'LABEL.LICENCE' | translate"
            [messages]="{ required: texts + 'ERROR_FORM.LICENCE' }"
          >
            <input
              formControlName="carLicense"
              autocapitalize="characters"
              autocomplete="off"
              spellcheck="false"
            />
          </app-field>
        </form>
      </div>
    </ion-content>
    <footer class="foot">
      <button class="button" form="vehicle" [disabled]="!vehicle()">
        {{ 'COMMON.BUTTONS.CONTINUE' | translate }}
      </button>
    </footer>
  `,
})
export class AddVehiclePage {
  private readonly wizard = inject(CardWizard);
  private readonly holder = inject(SaveVehicleService);
  /**
   * Provided by this component, so a new page starts with a new search and the constructor has to
   * fill it again.
   */
  private readonly search = inject(CarSearch);
  private readonly translate = inject(TranslateService);
  private readonly savedData = inject(SavedDataService);

  protected readonly texts = 'NEW_CARD_VEHICLE.';
  protected readonly types = [CAR, MOTORCYCLE, MOPED].map((type) => ({
    value: type,
    text: vehicleKindOfCard(type).name,
  }));

  /**
   * The plate may not be blank or longer than 30 characters. The length is counted before the
   * spaces around it are cut off.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    vehicleType: ['', Validators.required],
    carLicense: ['', [notBlank, Validators.maxLength(30)]],
  });
  private readonly entries = entriesOf(this.form);
  protected readonly isCar = computed(() => this.entries().vehicleType === CAR);

  /** Once all of it is told. */
  protected readonly vehicle = computed<VehicleCardData | null>(() => {
    // The validity of a control is no signal: reading the entries is what makes this run again
    // after typing. A plate typed as ' AB12 ' is kept as 'AB12'. Mark and model are named as
    // undefined, so that a motorcycle or moped carries no car data.
    const { vehicleType } = this.entries();
    const carLicense = this.entries().carLicense.trim();
    if (!vehicleType || this.form.controls.carLicense.invalid) return null;
    const vehicle = { vehicleType, carLicense, mark: undefined, model: undefined };
    return this.isCar() ? this.withCar(vehicle) : vehicle;
  });

  /**
   * Empty until the vehicles have loaded, which also keeps the fill list hidden.
   */
  protected readonly saved = computed(() =>
    (this.savedData.vehicles() ?? [])
      .map(({ data }) => data)
      .filter((saved) => cardTypeOf(saved.vehicle_type)),
  );
  /**
   * Must keep the order and length of saved(): the fill list answers with an index, and the
   * template uses it to pick from saved().
   */
  protected readonly names = computed(() =>
    this.saved().map(({ brand, model, vehicle_type, registration_number }) => {
      const car = [brand, model].filter(Boolean).join(' ');
      // Without brand and model the translated name of the kind stands before the plate.
      const name = car || this.translate.instant(vehicleKindOfCode(vehicle_type).name);
      return `${name} · ${registration_number}`;
    }),
  );

  constructor() {
    inject(HeaderService).setTitle(`${this.texts}HEADER_TITLE`);
    this.savedData.load().pipe(optional('saved vehicles'), takeUntilDestroyed()).subscribe();
    // A car from the catalogue was stored with the catalogue's type instead of CAR, so the mark is
    // what tells that it was a car. The select gets CAR back, while the stored type goes to the
    // search. With nothing stored all four are empty and the form starts blank.
    const { vehicleType = '', carLicense = '', mark = '', model = '' } = this.holder.data ?? {};
    const isCar = !!mark;
    if (isCar) this.search.start({ make: mark, model, type: vehicleType });
    this.form.setValue({ vehicleType: isCar ? CAR : vehicleType, carLicense });
  }

  protected fill(vehicle: SavedVehicle): void {
    // The assertion on the card type holds because saved() keeps only vehicles that have one. The
    // search is started for motorcycles and mopeds too, which doesn't change the result, as
    // withCar is asked only for cars.
    const { brand: make, model, vehicle_type: type, registration_number: carLicense } = vehicle;
    this.search.start({ make, model, type });
    this.form.setValue({ vehicleType: cardTypeOf(type)!, carLicense });
  }

  protected goOn(): void {
    const vehicle = this.vehicle();
    // The holder must never get null, so a submit without a complete vehicle ends here.
    if (!vehicle) return;
    this.holder.set(vehicle);
    this.wizard.goOn();
  }

  /** Cars that the catalogue doesn't know board too, as a car of any type. */
  private withCar(vehicle: VehicleCardData): VehicleCardData | null {
    // A catalogue match wins over the typed text, and its type replaces CAR.
    const car = this.search.car();
    if (car) return { ...vehicle, vehicleType: car.type, mark: car.make, model: car.model };
    const [mark, model] = [this.search.make().trim(), this.search.model().trim()];
    // While models are still loading the answer is null, even with both texts typed, and the
    // button stays disabled. Afterwards a typed make and model are enough and the type stays CAR;
    // if either is blank after trimming, there is no vehicle yet.
    const isKnown = mark && model && !this.search.areModelsLoading();
    return isKnown ? { ...vehicle, mark, model } : null;
  }
}
