import { Component, computed, inject, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { isTrailerComplete, noTrailer, trailerFare } from './form/described-vehicle';
import { TrailerFieldsComponent } from './form/trailer-fields.component';
import { HoldCheckComponent } from './hold-check.component';
import { VehicleChangesService } from './vehicle-changes.service';

/** A trailer for the booked vehicle. */
@Component({
  selector: 'app-update-car-add-trailer',
  imports: [HoldCheckComponent, IconComponent, TrailerFieldsComponent, TranslatePipe],
  template: `
    <app-hold-check
      [heading]="'UPDATE_CAR_ADD_TRAILER.TITLE' | translate"
      [question]="'UPDATE_CAR_ADD_TRAILER.MAINTEXT' | translate"
      [advice]="
        (hasVehicle ? 'UPDATE_CAR_ADD_TRAILER.TEXT_1' : 'UPDATE_CAR_ADD_TRAILER.TEXT_2') | translate
      "
      [isComplete]="isComplete()"
      [criteria]="criteria()"
      [priceOf]="priceOf"
      [summary]="'UPDATE_CAR_ADD_TRAILER.TRAILER' | translate"
      [refusal]="{ isCar: true, notPlaning: true }"
      [change]="change"
    >
      <section class="card">
        <h3>
          <corvenna-icon name="corvenna-trailer" />
          {{ 'VEHICLE.CARAVAN_SECTION.TRAILER' | translate }}
        </h3>
        <app-trailer-fields [hasVehicle]="hasVehicle" [(trailer)]="trailer" />
      </section>
    </app-hold-check>
  `,
  styles: `
    section {
      padding: 18px 16px;
    }

    h3 {
      display: flex;
      align-items: center;
      gap: 10px;
    }

    corvenna-icon {
      color: var(--sea);
    }
  `,
})
export class UpdateCarAddTrailerPage {
  private readonly vehicles = inject(VehicleChangesService);

  protected readonly hasVehicle = this.vehicles.booked.length > 0;
  protected readonly trailer = signal(noTrailer);
  protected readonly isComplete = computed(() => isTrailerComplete(this.trailer()));
  protected readonly criteria = computed(() => ({ remolque: this.trailer().type }));
  protected readonly priceOf = trailerFare;

  protected readonly change = () => {
    const { brand: trailerBrand, registration: trailerRegistration } = this.trailer();
    const [first, ...others] = this.vehicles.booked;
    const towing = { ...first, trailerBrand, trailerRegistration };
    this.vehicles.replace([towing, ...others], this.criteria());
  };
}
