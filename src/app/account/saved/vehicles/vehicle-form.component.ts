/*
 * Edits one vehicle, either a new one or the one passed in as item. The form's type and
 * registration and the car from CarSearch come together in record, which is null while something
 * is missing and so keeps the save button off. On save, SavedItemForm.write gets the full record
 * for adding and the differing parts for changing. staysWhatItIs decides both whether the stored
 * code is kept and which parts differ.
 */
import { Component, computed, inject, type OnInit } from '@angular/core';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { CarSearch } from '../../../booking/cars/car-search';
import { VehicleKind } from '../../../booking/codes/vehicle-codes';
import { vehicleKindOfCode, VehicleKinds } from '../../../booking/codes/vehicle-kinds';
import { CarFieldsComponent } from '../../../booking-view/vehicles/car-fields.component';
import { CustomerDataForm, type SavedVehicle } from '../../../core/club/customer-data';
import { entriesOf } from '../../../core/utilities/form-utils';
import { FieldComponent } from '../../../ui-kit/field/field.component';
import { SelectComponent } from '../../../ui-kit/field/select.component';
import { SavedItemForm } from '../saved-item-form';
import { SavedItemComponent } from '../saved-item.component';

/** What a member's own vehicle can be. */
const kinds: readonly VehicleKind[] = [
  VehicleKind.car,
  VehicleKind.caravan,
  VehicleKind.motor,
  VehicleKind.moped,
];

/** Adds a vehicle of the member, or changes or removes it. */
@Component({
  selector: 'app-add-vehicle-modal',
  imports: [
    CarFieldsComponent,
    FieldComponent,
    ReactiveFormsModule,
    SavedItemComponent,
    SelectComponent,
    TranslatePipe,
  ],
  providers: [CarSearch],
  template: `
    <app-saved-item [of]="this" [isOff]="!record()">
      <form id="saved-item" [formGroup]="form" (ngSubmit)="save()">
        <section class="card group">
          <app-field
            [label]="texts + 'TYPE' | translate"
            [messages]="{ required: 'IMPROVE_EXPERIENCE.PARKING.TEXTS.TEXT_14' }"
          >
            <app-select formControlName="type" selectId="type" [options]="kinds" />
          </app-field>
          @if (isCar()) {
            <app-car-fields modelLabel="VEHICLE.CAR_SECTION.MODEL_SIMPLE" />
          }
          <app-field
            [label]="'MANAGE_VEHICLES.REGISTRATION' | translate"
            [messages]="{ required: 'IMPROVE_EXPERIENCE.PARKING.TEXTS.TEXT_12' }"
          >
            <input
              id="registration"
              formControlName="vehicleRegistration"
              autocapitalize="characters"
              autocomplete="off"
              spellcheck="false"
            />
          </app-field>
        </section>
      </form>
    </app-saved-item>
  `,
  styleUrl: '../saved-form.scss',
})
export class VehicleFormComponent extends SavedItemForm<SavedVehicle> implements OnInit {
  /**
   * The component provides CarSearch itself, so each form has its own instance and a car picked in
   * one doesn't turn up in the next.
   */
  private readonly search = inject(CarSearch);

  protected readonly kind = CustomerDataForm.vehicle;
  readonly texts = 'COMMON.MODALS.MODAL_EDIT_VEHICLE.';
  /**
   * Inside the filter, kinds is the constant above, not this field. The constant decides which
   * kinds are offered, VehicleKinds in what order.
   */
  protected readonly kinds = VehicleKinds.filter(({ kind }) => kinds.includes(kind)).map(
    ({ kind, name }) => ({ value: kind, text: name }),
  );

  protected readonly form = inject(NonNullableFormBuilder).group({
    type: ['', Validators.required],
    vehicleRegistration: [
      '',
      [Validators.required, Validators.minLength(3), Validators.maxLength(30)],
    ],
  });
  private readonly entries = entriesOf(this.form);
  protected readonly isCar = computed(() => this.entries().type === VehicleKind.car);

  private readonly staysWhatItIs = computed(() => {
    const known = this.item()?.data;
    // The saved code goes through kindOf just as in ngOnInit. A saved e_motor is thus compared as
    // motor and counts as unchanged.
    if (!known || kindOf(known.vehicle_type) !== this.entries().type) return false;
    const car = this.isCar() ? this.search.car() : null;
    // For kinds other than a car the same kind is enough. A car that isn't chosen yet also gives
    // true, but record is null then, so nothing is saved on the strength of it.
    return !car || (car.make === known.brand && car.model === known.model);
  });

  /** What the club is to keep, once all of it is told. */
  protected readonly record = computed<SavedVehicle | null>(() => {
    const { type, vehicleRegistration } = this.entries();
    // The validators count spaces at the ends, this check doesn't: "AB " passes minLength(3) but
    // has length 2 here, so record stays null.
    const registration = vehicleRegistration.trim();
    const car = this.isCar() ? this.search.car() : null;
    // A registration of 3 to 30 characters is needed for each kind, a chosen car only when the
    // type is car.
    if (!type || registration.length < 3 || registration.length > 30 || (this.isCar() && !car))
      return null;
    return {
      brand: car?.make ?? '',
      model: car?.model ?? '',
      registration_number: registration,
      extra_height: '',
      trailer: '',
      trailer_registration_number: '',
      vehicle_length: '0',
      // With another code the same vehicle would be priced differently.
      vehicle_type: this.staysWhatItIs()
        ? this.item()!.data.vehicle_type
        : (car?.type ?? VehicleKinds.find(({ kind }) => kind === type)?.code ?? ''),
    };
  });

  ngOnInit(): void {
    const vehicle = this.item()?.data;
    if (!vehicle) return;
    const { brand: make, model, vehicle_type: code, registration_number } = vehicle;
    // The search is started for other kinds too, but its car is read only while isCar() is true.
    this.search.start({ make, model, type: code });
    // setValue throws if a control is left out, so both are given. The type is the folded kind,
    // because the select offers only the kinds of the constant.
    this.form.setValue({ type: kindOf(code), vehicleRegistration: registration_number });
  }

  protected save(): void {
    const record = this.record();
    if (!record) return;
    const { registration_number, ...vehicle } = record;
    // Spreading false adds nothing. If only the registration was corrected, the second argument is
    // just { registration_number }. If the type or the car differs, all the other fields go
    // together, so that make, model and code stay consistent. For a new vehicle, write uses the
    // full record instead.
    this.write(record, {
      ...(!this.staysWhatItIs() && vehicle),
      ...(registration_number !== this.item()?.data.registration_number && { registration_number }),
    });
  }
}

/** Electric ones are saved by their make, or as a motorcycle. */
function kindOf(code: string): VehicleKind {
  const { kind } = vehicleKindOfCode(code);
  if (kind === VehicleKind.e_motor) return VehicleKind.motor;
  // A kind that the form doesn't offer falls back to car.
  return kinds.includes(kind) ? kind : VehicleKind.car;
}
