import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CarSearch } from '../../booking/cars/car-search';
import { VehicleDraft } from './form/vehicle-draft';
import { VehicleFormComponent } from './form/vehicle-form.component';
import { HoldCheckComponent } from './hold-check.component';
import { VehiclePage } from './vehicle-page';

/** A vehicle for a booking without one. Booked bicycles and the like give way to it. */
@Component({
  selector: 'app-update-car-add',
  imports: [HoldCheckComponent, TranslatePipe, VehicleFormComponent],
  providers: [CarSearch, VehicleDraft],
  template: `
    <app-hold-check
      [heading]="'MANAGE_VEHICLES.CARD3' | translate"
      [question]="'ADD_CAR.MAINTEXT' | translate"
      [advice]="'ADD_CAR.TEXT' | translate"
      [warning]="vehicles.booked.length ? ('ADD_CAR.REPLACES' | translate) : ''"
      [isComplete]="isComplete()"
      [criteria]="criteria()"
      [priceOf]="priceOf"
      [summary]="summary()"
      [change]="change"
      (modified)="draft.chooseKind(draft.vehicle().kind)"
    >
      <app-vehicle-form />
    </app-hold-check>
  `,
})
export class UpdateCarAddPage extends VehiclePage {}
