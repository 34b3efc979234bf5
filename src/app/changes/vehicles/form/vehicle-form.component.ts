import { Component, computed, inject, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { VehicleHeightCode, VehicleTypeCode } from '../../../booking/codes/vehicle-codes';
import { vehicleKindOfCode } from '../../../booking/codes/vehicle-kinds';
import { maxVehicles } from '../../../booking/rules/party';
import { carriesElectricVehicles } from '../../../booking/rules/routes';
import { NextTripPersService } from '../../../booking/search/next-trip-pers.service';
import { CarFieldsComponent } from '../../../booking-view/vehicles/car-fields.component';
import { OptionalExtraComponent } from '../../../booking-view/vehicles/optional-extra.component';
import { caravanLengths } from '../../../booking-view/vehicles/vehicle-sizes';
import { CounterComponent } from '../../../ui-kit/counter/counter.component';
import { FieldComponent } from '../../../ui-kit/field/field.component';
import { LongestDirective } from '../../../ui-kit/field/longest.directive';
import { SelectComponent } from '../../../ui-kit/field/select.component';
import { RadioListComponent } from '../../../ui-kit/radio-list/radio-list.component';
import { isRegistered, isTwoWheeler, noTrailer } from './described-vehicle';
import { RegistrationFieldsComponent } from './registration-fields.component';
import { TrailerFieldsComponent } from './trailer-fields.component';
import { VehicleDraft } from './vehicle-draft';

const kinds = [
  { value: VehicleTypeCode.t1, text: 'VEHICLE.CAR' },
  { value: VehicleTypeCode.t0, text: 'VEHICLE.E_CAR' },
  { value: VehicleTypeCode.x1, text: 'VEHICLE.CARAVAN' },
  { value: VehicleTypeCode.m1, text: 'VEHICLE.MOTORCYCLE' },
  { value: VehicleTypeCode.v1, text: 'VEHICLE.MOPED' },
  { value: VehicleTypeCode.b1, text: 'VEHICLE.BIKE' },
  { value: VehicleTypeCode.pe, text: 'VEHICLE.E_BIKE' },
];

const heights = [
  { value: VehicleHeightCode.codeS, text: 'MANAGE_VEHICLES.SMALLER_THAN_1M', id: 'than-1m' },
  { value: VehicleHeightCode.codeY, text: 'MANAGE_VEHICLES.BIGGER_THAN_1M', id: 'bigger-than-1m' },
];

const lengths = caravanLengths.map((one, index) => ({ ...one, id: `height-${index + 1}` }));

const registrationIds: Readonly<Record<string, string | undefined>> = {
  [VehicleTypeCode.m1]: 'vehicleM-registration',
  [VehicleTypeCode.v1]: 'vehicle-registration2',
};

/** Which vehicle a stored booking takes along: all that the company has to know of it. */
@Component({
  selector: 'app-vehicle-form',
  imports: [
    CarFieldsComponent,
    CounterComponent,
    FieldComponent,
    LongestDirective,
    FormsModule,
    OptionalExtraComponent,
    RadioListComponent,
    RegistrationFieldsComponent,
    SelectComponent,
    TrailerFieldsComponent,
    TranslatePipe,
  ],
  templateUrl: './vehicle-form.component.html',
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 12px;
      padding: 18px 16px;
    }

    .row {
      padding-inline: 0;
    }
  `,
  host: { class: 'card' },
})
export class VehicleFormComponent {
  private readonly booked = inject(NextTripPersService).nextTripPlanningActual;
  protected readonly draft = inject(VehicleDraft);

  /** Nobody can exchange what isn't booked. */
  readonly canChoose = input(true);

  protected readonly heights = heights;
  protected readonly lengths = lengths;
  protected readonly noTrailer = noTrailer;
  protected readonly kinds = kinds.filter(
    ({ value }) =>
      value !== VehicleTypeCode.t0 ||
      carriesElectricVehicles(this.booked.codigoOrigen, this.booked.codigoDestino),
  );

  private readonly kind = computed(() => this.draft.vehicle().kind);
  protected readonly isCounted = computed(() => isTwoWheeler(this.kind()));
  protected readonly isMotorcycle = computed(() => this.kind() === VehicleTypeCode.m1);
  protected readonly hasRegistrations = computed(() => this.kind() && isRegistered(this.kind()));
  protected readonly registrationId = computed(
    () => registrationIds[this.kind()] ?? 'vehicle-registration',
  );
  protected readonly maximum = computed(() =>
    maxVehicles(
      vehicleKindOfCode(this.kind()).kind,
      Number(this.booked.adultos),
      Number(this.booked.menores),
    ),
  );
}
