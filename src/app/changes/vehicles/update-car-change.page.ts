import { Component, computed, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CarSearch } from '../../booking/cars/car-search';
import type { BookedCrossings } from '../../booking/planning/booked-crossings.service';
import { NextTripPersService } from '../../booking/search/next-trip-pers.service';
import { bookedVehicle, isSameSize } from './form/described-vehicle';
import { VehicleDraft } from './form/vehicle-draft';
import { VehicleFormComponent } from './form/vehicle-form.component';
import { HoldCheckComponent } from './hold-check.component';
import { VehiclePage } from './vehicle-page';

/** Another vehicle in the place of the booked one. */
@Component({
  selector: 'app-update-car-change',
  imports: [HoldCheckComponent, TranslatePipe, VehicleFormComponent],
  providers: [CarSearch, VehicleDraft],
  template: `
    <app-hold-check
      [heading]="'MANAGE_VEHICLES.CARD2' | translate"
      [question]="'UPDATE_CAR_CHANGE.MAINTEXT' | translate"
      [advice]="'UPDATE_CAR_CHANGE.TEXT' | translate"
      [isComplete]="isComplete()"
      [needsRoom]="needsRoom()"
      [criteria]="criteria()"
      [priceOf]="priceOfChange"
      [summary]="summary()"
      [change]="change"
    >
      <app-vehicle-form [canChoose]="booked !== undefined" />
    </app-hold-check>
  `,
})
export class UpdateCarChangePage extends VehiclePage {
  protected readonly booked = this.vehicles.booked.length
    ? bookedVehicle(inject(NextTripPersService).nextTripPlanningActual, this.vehicles.booked)
    : undefined;

  protected readonly needsRoom = computed(
    () => !this.booked || !isSameSize(this.draft.vehicle(), this.booked),
  );

  constructor() {
    super();
    if (this.booked) this.draft.start(this.booked);
  }

  /** Nobody gets money back for a smaller vehicle. */
  protected readonly priceOfChange = (found: BookedCrossings) => Math.max(0, this.priceOf(found));
}
